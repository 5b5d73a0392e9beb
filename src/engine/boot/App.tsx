import { useEffect } from 'react';
import { Provider } from 'react-redux';
import { ScreenEdgesProvider } from '../../components/screen/ScreenEdges';
import { getRenderConfig } from '../../settings';
import { MessageHost } from '../render/overlays/MessageHost';
import { AppFont } from '../render/style/AppFont';
import type { Boot } from './boot';
import { GraphqlProvider } from './GraphqlProvider';
import { ProcessorAppBooter } from './ProcessorAppBooter';
import { NavigationContainer } from './previewer/NavigationContainer';
import { PreviewerAppContext } from './previewer/PreviewerAppContext';

/** The root component. Messages stand above everything, also while the app is still starting. */
export function App({ boot }: { boot: Boot }) {
  // Takes the presses that come before there is any page to go back from.
  useEffect(() => boot.backButton.onPress(() => true), [boot]);

  useEffect(() => {
    if (getRenderConfig().isRenderer) void boot.splashScreen.hide();
  }, [boot]);

  return (
    <ScreenEdgesProvider>
      <NavigationContainer>
        <GraphqlProvider client={boot.graphqlClient}>
          <Provider store={boot.store}>
            <AppFont>
              <PreviewerAppContext boot={boot}>
                <ProcessorAppBooter boot={boot} />
              </PreviewerAppContext>
              <MessageHost />
            </AppFont>
          </Provider>
        </GraphqlProvider>
      </NavigationContainer>
    </ScreenEdgesProvider>
  );
}
