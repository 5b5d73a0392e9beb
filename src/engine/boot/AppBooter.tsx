/*
 * Ties a ready processor to the device and draws the app with it. Effects renew the membership and
 * subscribe to locale changes, push messages, the back button and the return to the front; the
 * splash screen stands until the membership step is through, unless the processor already has a
 * current page. Everything the controls need then goes down through RenderContext.
 */
import { useEffect, useMemo, useState } from 'react';
import { Animated } from 'react-native';
import { imageStaticSourcesByFileName } from '../../assets/images';
import { Render } from '../../components/atoms';
import type { BuildOrders } from '../core/model';
import type { Processor } from '../core/processor/processorTypes';
import { GenerateControlEventsFactory } from '../functions/events';
import { ApplicationRunner } from '../render/ApplicationRunner';
import { RenderContext, type RenderContextValue } from '../render/contexts';
import { pressBack } from './backButton';
import type { Boot } from './boot';
import { ClientAppSplashScreen } from './ClientAppSplashScreen';
import { enterAsMember } from './enterAsMember';
import { followPushMessages } from './push/pushMessages';
import { useDimentions } from './useDimentions';

interface Props {
  boot: Boot;
  appId: string;
  projectId: string;
  processor: Processor;
  buildOrders: BuildOrders;
}

/** Runs the app once its processor stands: renews the membership, then shows the first page. */
export function AppBooter({ boot, appId, projectId, processor, buildOrders }: Props) {
  // Drawn anew, the app has its pages already.
  const [hasLoadedClientAppAuth, setHasLoadedClientAppAuth] = useState(
    () => processor.root.routing.getCurrentPageId() !== undefined,
  );
  // The function itself is passed, so React calls it for the first render only.
  const [locale, setLocale] = useState(boot.locale.getDeviceLocale);

  useEffect(() => {
    void enterAsMember({ ...boot, appId, projectId, processor }).then(() => {
      // Set before the launch splash is told to hide, so that the pages are already on their way
      // when it goes.
      setHasLoadedClientAppAuth(true);
      return boot.splashScreen.hide();
    });
  }, [boot, appId, projectId, processor]);

  // The event only says that something changed, so the locale is read again. If it is the same
  // string, the context value stays as it is.
  useEffect(() => boot.locale.onChange(() => setLocale(boot.locale.getDeviceLocale())), [boot]);

  // What the call returns goes to React as the cleanup, so another app or processor ends the old
  // subscription before the new one starts.
  useEffect(
    () =>
      followPushMessages({
        ...boot,
        processor,
        target: { appId, projectId, pushProcesses: boot.pushProcesses },
        messaging: boot.firebase.messaging(),
      }),
    [boot, appId, projectId, processor],
  );

  useEffect(
    () =>
      boot.backButton.onPress(() => {
        // The press counts as handled whether or not there was anything to close.
        pressBack(processor.root, boot.store);
        return true;
      }),
    [boot, processor],
  );

  useEffect(() => boot.appState.onActive(processor.root.runIntervals), [boot, processor]);

  // Stands before the early return, because React needs the same hooks in the same order on each
  // render.
  const value = useRenderContext(boot, processor, buildOrders.functions, locale);
  if (!hasLoadedClientAppAuth) return <ClientAppSplashScreen />;
  return (
    <RenderContext.Provider value={value}>
      <ApplicationRunner buildOrders={buildOrders} />
    </RenderContext.Provider>
  );
}

/** A new value draws every control again, so it changes only with what it is made of. */
function useRenderContext(
  { functionDefinitions }: Boot,
  processor: Processor,
  functions: BuildOrders['functions'],
  locale: string,
): RenderContextValue {
  // A new size makes a new context value and so reaches all controls that read it.
  const dimentions = useDimentions();
  return useMemo(
    () => ({
      imageStaticSourcesByFileName,
      locale,
      Animated,
      Render,
      dimentions,
      functions: {
        processor,
        generateControlEvents: GenerateControlEventsFactory(functionDefinitions)({
          processor,
          functions,
          enabledFunctions: true,
        }),
      },
    }),
    [functionDefinitions, processor, functions, locale, dimentions],
  );
}
