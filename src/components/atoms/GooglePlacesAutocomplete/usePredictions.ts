import { useEffect, useRef, useState } from 'react';
import { findPlaces, type PlacePrediction, type PlaceQuery } from './placeSearch';

const pauseMilliseconds = 250;

type Search = { predictions: PlacePrediction[]; state: 'idle' | 'found' | 'failed' };
const nothing: Search = { predictions: [], state: 'idle' };

/** The places for the text typed last. Earlier answers that come late are dropped. */
export function usePredictions(text: string, minLength: number, query: PlaceQuery): Search {
  const [search, setSearch] = useState(nothing);
  const latestQuery = useRef(query);
  latestQuery.current = query;

  useEffect(() => {
    if (text.trim().length < minLength) {
      setSearch(nothing);
      return;
    }
    let isOutdated = false;
    const timer = setTimeout(() => {
      findPlaces(text, latestQuery.current).then(
        (predictions) => !isOutdated && setSearch({ predictions, state: 'found' }),
        () => !isOutdated && setSearch({ predictions: [], state: 'failed' }),
      );
    }, pauseMilliseconds);
    return () => {
      isOutdated = true;
      clearTimeout(timer);
    };
  }, [text, minLength]);
  return search;
}
