/*
 * Puts the engine on a page without the rest of the app. `runApp` builds the store first, then the
 * processor on the store's dispatch and state, then the context that holds the processor, and
 * mounts the screen last. The caller gets all it needs to dispatch, run steps and look at the
 * result, and has to call `close` when done.
 */
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { Animated } from 'react-native';
import { Provider, useSelector } from 'react-redux';
import { Render } from '../src/components/atoms';
import type { BuildOrders } from '../src/engine/core/model';
import { buildQuorvexProcessor } from '../src/engine/core/processor/processor';
import { selectApplicationBuildOrders } from '../src/engine/core/store/selectors';
import { createAppStore } from '../src/engine/core/store/store';
import type { FunctionDefinitions } from '../src/engine/functions/contract';
import { evaluateVarFactoryWithProcessor } from '../src/engine/functions/entryVars';
import { GenerateControlEventsFactory } from '../src/engine/functions/events';
import { ApplicationRunner } from '../src/engine/render/ApplicationRunner';
import { RenderContext, type RenderContextValue } from '../src/engine/render/contexts';
import { AppFont } from '../src/engine/render/style/AppFont';
import { connectFirebase } from '../src/platform/firebase/connectFirebase';

/**
 * Gives each app its own Firebase name, `bench 1`, `bench 2` and so on, since one page may open
 * many.
 */
let count = 0;
const size = { width: 390, height: 844 };

/** The engine as it runs in the app, with a definition of the caller's and nobody signed in. */
export async function runApp(buildOrders: BuildOrders, functionDefinitions: FunctionDefinitions = {}) {
  const store = createAppStore({
    appId: 'app',
    projectId: 'project',
    buildOrders,
    storage: { get: async () => null, set: async () => {}, remove: async () => {} },
  });
  const processor = await buildQuorvexProcessor({
    alert: () => {},
    dispatch: store.dispatch,
    // Reads the store at each call, so a step sees the state of that moment and not the one the
    // processor was built with.
    getApplicationState: () => store.getState().appState,
    isInDevelopment: false,
    firebase: connectFirebase({ name: `bench ${++count}`, backendUrl: 'http://127.0.0.1:9' }),
    platformOS: 'web',
    getLanguageLocale: () => 'es-MX',
    buildEvaluator: evaluateVarFactoryWithProcessor(functionDefinitions),
  });
  const context: RenderContextValue = {
    Render,
    Animated,
    imageStaticSourcesByFileName: {},
    locale: 'es-MX',
    dimentions: { window: size, screen: size, statusBarHeight: 0 },
    functions: {
      processor,
      generateControlEvents: GenerateControlEventsFactory(functionDefinitions)({
        processor,
        functions: buildOrders.functions,
        enabledFunctions: true,
      }),
    },
  };
  // Takes the definition from the store and not from the argument, so that dispatched changes
  // reach the screen. It is created once per run: a component made anew in each render would lose
  // its whole tree every time.
  const Screen = () => <ApplicationRunner buildOrders={useSelector(selectApplicationBuildOrders)!} />;
  const frame = addFrame();
  const root = createRoot(frame);
  // The screen is in the frame by the time `runApp` returns, so callers can measure at once.
  flushSync(() =>
    root.render(
      <Provider store={store}>
        <AppFont>
          <RenderContext value={context}>
            <Screen />
          </RenderContext>
        </AppFont>
      </Provider>,
    ),
  );
  const close = () => {
    root.unmount();
    // Unmounting only empties the frame. Without this line, every app that was opened and closed
    // would leave a blank one in the body.
    frame.remove();
  };
  return { store, processor, frame, close };
}

/** A phone's screen on the page. */
export function addFrame(): HTMLElement {
  const frame = document.createElement('div');
  // The fixed height and `overflow:hidden` keep a long list from growing the frame, and
  // `position:relative` ties absolutely placed children to it.
  frame.style.cssText = `position:relative;display:flex;width:${size.width}px;height:${size.height}px;overflow:hidden`;
  return document.body.appendChild(frame);
}

/** Waits for the browser to have drawn. */
export const nextFrame = () =>
  new Promise<void>((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
