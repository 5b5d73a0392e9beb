import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { loadFonts } from '../../components/atoms/fonts';
import { afterTimeInFront, goOn, timeLimits, withTimeLimit } from '../../platform/timeLimits';
import type { Processor } from '../core/processor/processorTypes';
import { selectApplicationBuildOrders, selectApplicationId, selectProjectId } from '../core/store/selectors';
import { AppBooter } from './AppBooter';
import type { Boot } from './boot';
import { buildBootProcessor } from './bootProcessor';
import { ClientAppSplashScreen } from './ClientAppSplashScreen';

let running: { app: string; processor: Promise<Processor> } | undefined;

/**
 * Android draws the running app anew when the letter size, the language or the fold changes. Its
 * processor stays, and with it the open pages' values, the drafts and whatever is on its way.
 */
function bringUp(boot: Boot, projectId: string, appId: string): Promise<Processor> {
  const app = `${projectId}/${appId}`;
  if (running?.app === app) return running.processor;
  running?.processor.then((former) => former.destroy(), goOn);
  const started = { app, processor: buildBootProcessor(boot)(appId) };
  running = started;
  started.processor.catch(() => {
    if (running === started) running = undefined;
  });
  return started.processor;
}

/** Brings the processor up, and a new one whenever another app takes the store over. */
export function ProcessorAppBooter({ boot }: { boot: Boot }) {
  const projectId = useSelector(selectProjectId);
  const appId = useSelector(selectApplicationId);
  const buildOrders = useSelector(selectApplicationBuildOrders);
  const [processor, setProcessor] = useState<Processor>();
  const [failures, setFailures] = useState(0);
  const hasFonts = useFonts();
  const isSlow = useIsSlow(boot, !processor);

  useEffect(() => {
    if (!projectId || !appId) return;
    let isOver = false;
    let booted: Processor | undefined;
    let retry: ReturnType<typeof setTimeout> | undefined;
    bringUp(boot, projectId, appId).then(
      (ready) => {
        if (isOver) return;
        booted = ready;
        setProcessor(ready);
      },
      (error: unknown) => {
        if (isOver) return;
        console.error('The app could not start', error);
        void boot.splashScreen.hide();
        if (failures === 0) boot.alert('No se pudo iniciar la aplicación', 'Seguiremos intentándolo.');
        retry = setTimeout(() => setFailures(failures + 1), timeLimits.retry);
      },
    );
    return () => {
      isOver = true;
      clearTimeout(retry);
      // The pages start it again when they are drawn.
      booted?.root.cleanListeners();
      setProcessor(undefined);
    };
  }, [boot, projectId, appId, failures]);

  if (!hasFonts) return null;
  if (!processor || !projectId || !appId || !buildOrders) return <ClientAppSplashScreen isSlow={isSlow} />;
  return (
    <AppBooter
      boot={boot}
      appId={appId}
      projectId={projectId}
      processor={processor}
      buildOrders={buildOrders}
    />
  );
}

/** Android draws a text anew only when it changes, so the font comes before the first one. */
function useFonts(): boolean {
  const [hasFonts, setHasFonts] = useState(false);
  useEffect(() => {
    void withTimeLimit('fonts', loadFonts(), goOn).then(() => setHasFonts(true));
  }, []);
  return hasFonts;
}

/** The sign-in service may take half a minute to give up. The launch splash then makes way for a word on it. */
function useIsSlow({ splashScreen }: Boot, isWaiting: boolean): boolean {
  const [isSlow, setIsSlow] = useState(false);
  useEffect(() => {
    if (!isWaiting) return;
    return afterTimeInFront(timeLimits.quietStart, () => {
      setIsSlow(true);
      void splashScreen.hide();
    });
  }, [splashScreen, isWaiting]);
  return isSlow;
}
