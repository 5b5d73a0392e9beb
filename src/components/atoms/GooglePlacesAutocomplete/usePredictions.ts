/*
 * Turns typed text into place proposals, with one search per pause in typing. Each new text first
 * cancels the search before it, then either resets to nothing or starts a timer that calls
 * findPlaces.
 */
import { useEffect, useRef, useState } from 'react';
import { findPlaces, type PlacePrediction, type PlaceQuery, PlaceServiceRefusal } from './placeSearch';

/** Fewer letters would find places everywhere. */
const fewestLetters = 2;
const pauseMilliseconds = 250;

type Search = { predictions: PlacePrediction[]; state: 'idle' | 'found' | 'failed' | 'refused' };
const nothing: Search = { predictions: [], state: 'idle' };

/** The places for the text typed last. Earlier answers that come late are dropped. */
export function usePredictions(text: string, query: PlaceQuery): Search {
  const [search, setSearch] = useState(nothing);
  const latestQuery = useRef(query);
  // Read only when the timer fires, so a new query object neither restarts the pause nor goes out
  // stale.
  latestQuery.current = query;

  useEffect(() => {
    if (text.trim().length < fewestLetters) {
      setSearch(nothing);
      return;
    }
    let isOutdated = false;
    const timer = setTimeout(() => {
      findPlaces(text, latestQuery.current).then(
        (predictions) => !isOutdated && setSearch({ predictions, state: 'found' }),
        (error) => {
          const state = error instanceof PlaceServiceRefusal ? 'refused' : 'failed';
          if (!isOutdated) setSearch({ predictions: [], state });
        },
      );
    }, pauseMilliseconds);
    // Clearing the timer stops a search that hasn't been sent; the flag silences one already under
    // way.
    return () => {
      isOutdated = true;
      clearTimeout(timer);
    };
  }, [text]);
  return search;
}
