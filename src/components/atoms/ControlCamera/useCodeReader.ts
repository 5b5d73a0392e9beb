import type { BarcodeScanningResult } from 'expo-camera';
import { useEffect, useRef, useState } from 'react';
import type { CodeRead } from '../../../platform/contracts';
import { prepareCodeReader } from './prepareCodeReader';

/** The camera reports a code many times a second while it is in view. */
const sameCodeMilliseconds = 2000;

/** What the camera reports codes to: nothing while nobody wants them. */
export function useCodeReader(onRead?: (code: CodeRead) => void) {
  const [isReady, setReady] = useState(false);
  const isWanted = Boolean(onRead);
  useEffect(() => {
    if (!isWanted) return;
    prepareCodeReader().then(
      () => setReady(true),
      (error: Error) => console.warn('Codes can not be read', error.message),
    );
  }, [isWanted]);

  const latest = useRef(onRead);
  latest.current = onRead;
  const lastCode = useRef({ data: '', readAt: 0 });
  const read = ({ type, data }: BarcodeScanningResult) => {
    const readAt = Date.now();
    const isSame = lastCode.current.data === data && readAt - lastCode.current.readAt < sameCodeMilliseconds;
    lastCode.current = { data, readAt };
    if (!isSame) latest.current?.({ type, data });
  };
  return isReady && isWanted ? read : undefined;
}
