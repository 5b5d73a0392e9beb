import { useEffect, useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import type { Processor } from '../core/processor/processorTypes';
import { selectApplicationBuildOrders, selectApplicationId, selectProjectId } from '../core/store/selectors';
import { AppBooter } from './AppBooter';
import type { Boot } from './boot';
import { buildBootProcessor } from './bootProcessor';
import { ClientAppSplashScreen } from './ClientAppSplashScreen';

const retryAfter = 3000;

/** Brings the processor up, and a new one whenever another app takes the store over. */
export function ProcessorAppBooter({ boot }: { boot: Boot }) {
  const projectId = useSelector(selectProjectId);
  const appId = useSelector(selectApplicationId);
  const buildOrders = useSelector(selectApplicationBuildOrders);
  const bootProcessor = useMemo(() => buildBootProcessor(boot), [boot]);
  const [processor, setProcessor] = useState<Processor>();
  const [failures, setFailures] = useState(0);

  useEffect(() => {
    if (!projectId || !appId) return;
    let isOver = false;
    let booted: Processor | undefined;
    let retry: ReturnType<typeof setTimeout> | undefined;
    bootProcessor(appId).then(
      (ready) => {
        booted = ready;
        if (isOver) ready.destroy();
        else setProcessor(ready);
      },
      (error: unknown) => {
        if (isOver) return;
        console.error('The app could not start', error);
        void boot.splashScreen.hide();
        if (failures === 0) boot.alert('No se pudo iniciar la aplicación', 'Seguiremos intentándolo.');
        retry = setTimeout(() => setFailures(failures + 1), retryAfter);
      },
    );
    return () => {
      isOver = true;
      clearTimeout(retry);
      booted?.destroy();
      setProcessor(undefined);
    };
  }, [boot, bootProcessor, projectId, appId, failures]);

  if (!processor || !projectId || !appId || !buildOrders) return <ClientAppSplashScreen />;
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
