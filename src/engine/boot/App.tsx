import { useEffect } from 'react';
import { Provider } from 'react-redux';
import { AppFont } from '../../components/atoms/useGlobalFontFamily';
import { ScreenEdgesProvider } from '../../components/screen/ScreenEdges';
import { MessageHost } from '../render/overlays/MessageHost';
import type { Boot } from './boot';
import { ProcessorAppBooter } from './ProcessorAppBooter';
import { PreviewerAppContext } from './previewer/PreviewerAppContext';

/** The root component. Messages stand above everything, also while the app is still starting. */
export function App({ boot }: { boot: Boot }) {
  // Takes the presses that come before there is any page to go back from.
  useEffect(() => boot.backButton.onPress(() => true), [boot]);

  return (
    <ScreenEdgesProvider>
      <Provider store={boot.store}>
        <AppFont>
          <PreviewerAppContext boot={boot}>
            <ProcessorAppBooter boot={boot} />
          </PreviewerAppContext>
          <MessageHost />
        </AppFont>
      </Provider>
    </ScreenEdgesProvider>
  );
}
