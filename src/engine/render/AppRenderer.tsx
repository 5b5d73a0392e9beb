import { useContext, useLayoutEffect, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { PressShield } from '../../components/screen/PressShield';
import type { BuildOrders, MenuContext, Route } from '../core/model';
import { findInitialPageId } from '../core/processor/routing';
import { selectTopLayer } from '../core/store/layers';
import { PageShellContext, RenderContext } from './contexts';
import { type OverlayContexts, OverlayLayer } from './overlays/OverlayLayer';
import { PageBooter } from './page/PageBooter';
import { RenderPagesByRouting } from './page/RenderPagesByRouting';
import { WithStyleFormaterContext } from './style/StyleFormater';

interface Props extends OverlayContexts {
  buildOrders: BuildOrders;
  routeStack?: Route[];
  sideMenuContext?: MenuContext;
  bottomMenuContext?: MenuContext;
}

const noInitialPage = 'Application has not initial page';

/** The widest that a page gets. They are laid out for phones; a wider window shows them in its middle. */
const pageWidth = 480;

/** The open pages of the app, and over them the dialogs that steps have opened. */
export function AppRenderer({
  buildOrders,
  routeStack,
  sideMenuContext,
  bottomMenuContext,
  ...overlays
}: Props) {
  const { Render, dimentions, functions } = useContext(RenderContext);
  const { pages, menus, palette, fontSize } = buildOrders;
  const initialPageId = useMemo(() => findInitialPageId(pages), [pages]);
  const topLayer = useSelector(selectTopLayer);

  const routing = functions.processor.root.routing;
  const isEmpty = !routeStack?.length;
  useLayoutEffect(() => {
    if (initialPageId && isEmpty) routing.boot(initialPageId);
  }, [initialPageId, isEmpty, routing]);

  const sideMenu = menus?.sideMenu;
  const shell = useMemo(
    () => ({ sideMenu, sideMenuContext, bottomMenuContext }),
    [sideMenu, sideMenuContext, bottomMenuContext],
  );

  if (!initialPageId) {
    return (
      <Render.View style={styles.message}>
        <Render.Text style={styles.messageText}>{noInitialPage}</Render.Text>
      </Render.View>
    );
  }

  const { width, height } = dimentions.window;
  const topKey = routeStack?.at(-1)?.key;
  // Whoever waits for a loader to go waits for the page below it, and knows where to press.
  const shieldKey = `${topKey} ${topLayer === 'loader' ? 'page' : topLayer}`;
  return (
    <WithStyleFormaterContext fontSize={fontSize} shadeBases={palette?.shadeBases}>
      <PageShellContext value={shell}>
        <Render.View style={[styles.content, { width, height }]}>
          <Render.View style={[styles.pages, width > pageWidth && styles.column]}>
            <RenderPagesByRouting
              routeStack={routeStack}
              rendererPage={({ key, pageId, transition }) =>
                pages?.[pageId] && (
                  <PageBooter key={key} pageId={pageId} transition={transition} isFocused={key === topKey} />
                )
              }
            />
            <PressShield key={shieldKey} />
          </Render.View>
          <OverlayLayer {...overlays} loadingLottieSrc={buildOrders.configurations?.loadingLottieSrc} />
        </Render.View>
      </PageShellContext>
    </WithStyleFormaterContext>
  );
}

const styles = StyleSheet.create({
  // The window may count bars of the system in which nothing of the app is seen.
  content: { position: 'relative', backgroundColor: 'transparent', maxHeight: '100%', alignItems: 'center' },
  pages: { width: '100%', height: '100%', overflow: 'hidden' },
  column: { maxWidth: pageWidth, boxShadow: '0px 0px 32px rgba(16, 24, 40, 0.12)' },
  message: {
    display: 'flex',
    flex: 1,
    width: '100%',
    backgroundColor: '#83a6df',
    alignItems: 'center',
    justifyContent: 'center',
  },
  messageText: { color: 'rgb(0, 36, 119)', fontSize: 15, textAlign: 'center', fontWeight: 'bold' },
});
