/*
 * Draws a whole page as layers: its controls at the bottom, then its sheet, then the side menu.
 * Focus governs what reaches beyond the page, namely the status bar and the first load. The sheet
 * and the menu each need two things, an entry in the page's record and an open state in the
 * shell's context.
 */
import { useContext, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import type { PageRecord } from '../../core/model';
import { ControlRenderer } from '../ControlRenderer';
import { PageFocusContext, PageShellContext, RenderContext } from '../contexts';
import { useEvents, useOnLoad } from '../events';
import { BottomMenuSheetWrapperRenderer } from '../page/BottomMenuSheetWrapperRenderer';
import { Layer } from '../page/Layer';
import { PageRendererWrapper } from '../page/PageRendererWrapper';
import { SideMenuWrapperRenderer } from '../page/SideMenuWrapperRenderer';
import { getStatusBarStyle } from '../page/statusBarStyle';
import { useOnBackPress } from '../page/useOnBackPress';
import type { RendererProps } from '../RendererProps';

/** By route. A page that is drawn anew keeps what was typed, and its first load would empty it. */
const loadedRoutes = new Set<string>();

/** Tag "page": the page's controls, with its sheet and the app's side menu over them. */
export function PageRenderer({ control, style }: RendererProps) {
  const page = control as PageRecord;
  const { Render, functions } = useContext(RenderContext);
  const { sideMenu, sideMenuContext, bottomMenuContext } = useContext(PageShellContext);
  const { isFocused } = useContext(PageFocusContext);

  const handlers = useEvents(page);
  useOnLoad(page, handlers, isFocused);
  const { root } = functions.processor;
  // The first load runs once for each route key, not for each mount, because the set of keys
  // outlives the component. The same page opened on another route has another key and loads again.
  // Without a route nothing is noted, so a later run of the effect can still do the load.
  useEffect(() => {
    if (!isFocused || !handlers.onFirstLoad) return;
    // The search goes from the end, so of several routes to the same page the latest one counts.
    const route = root.getRoutingState()?.findLast(({ pageId }) => pageId === page.id);
    if (!route || loadedRoutes.has(route.key)) return;
    // Noted before the handler is called, so a new run of the effect caused by that handler finds
    // the key and stops.
    loadedRoutes.add(route.key);
    handlers.onFirstLoad();
  }, [isFocused, handlers, root, page.id]);
  useOnBackPress(handlers, functions.listenerBackHandler);

  const { background } = style;
  // A missing or transparent background becomes white, so the page covers what lies beneath it.
  const ground = background && background !== 'transparent' ? background : 'white';
  const isSheetOpen = Boolean(page.bottomMenuSheet?.active && bottomMenuContext?.isOpened);
  const isMenuOpen = Boolean(page.sideMenu && sideMenu && sideMenuContext?.isOpened);

  return (
    <Render.View style={[styles.page, { backgroundColor: ground }]}>
      {isFocused && (
        <Render.StatusBar
          hidden={Boolean(page.statusBarHidden)}
          barStyle={getStatusBarStyle(page.statusBarStyle)}
          backgroundColor={style.statusBarColor}
        />
      )}
      <Render.RotationLock rotation={page.rotation} />
      <Layer name="page">
        <PageRendererWrapper control={page} style={style} />
      </Layer>
      {isSheetOpen && (
        <Layer name="sheet">
          <BottomMenuSheetWrapperRenderer page={page}>
            <ControlRenderer control={page.bottomMenuSheet} />
          </BottomMenuSheetWrapperRenderer>
        </Layer>
      )}
      {isMenuOpen && (
        <Layer name="sideMenu">
          <SideMenuWrapperRenderer />
        </Layer>
      )}
    </Render.View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, width: '100%' } });
