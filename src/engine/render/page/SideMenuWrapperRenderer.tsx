/*
 * Draws the side menu inside two nested transitions: the outer one fades the backdrop, the inner
 * one slides the menu. Both follow the transition in the side menu's context, which close changes
 * to start the way out. A full-size press area lies beneath the menu's controls and catches
 * presses beside them.
 */
import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import { executeTransition } from '../../functions/navigation/executeTransition';
import { ControlRenderer } from '../ControlRenderer';
import { PageShellContext, RenderContext } from '../contexts';
import { TransitionRenderer } from './TransitionRenderer';

/** The open side menu, over a page that allows it. A press beside its controls closes it. */
export function SideMenuWrapperRenderer() {
  const { Render, functions } = useContext(RenderContext);
  const { sideMenu, sideMenuContext } = useContext(PageShellContext);
  const { transition, speed } = sideMenuContext ?? {};
  const { root } = functions.processor;

  // Starts the slide out, waits for its duration, and only then reports the menu closed. Without a
  // transition or a speed it closes at once.
  const close = async () => {
    root.isSideMenuOpened = false;
    if (transition && speed) {
      root.setTransitionSideMenu({ type: 'SlideRightOut', speed });
      await executeTransition(speed);
    }
    root.setIsSideMenuOpened(false);
  };

  // Any transition other than SlideRight, such as SlideRightOut, fades the backdrop away.
  const fade = transition === 'SlideRight' ? 'FadeIn' : 'FadeOut';
  return (
    <TransitionRenderer
      transition={transition ? { type: fade, speed: 'Regular' } : undefined}
      style={styles.backdrop}
    >
      <TransitionRenderer
        transition={transition && speed ? { type: transition, speed } : undefined}
        style={styles.menu}
      >
        <Render.TouchableOpacity style={styles.pressArea} accessibilityLabel="Cerrar menú" onPress={close} />
        <ControlRenderer control={sideMenu} />
      </TransitionRenderer>
    </TransitionRenderer>
  );
}

const styles = StyleSheet.create({
  backdrop: { width: '100%', height: '100%', position: 'absolute', backgroundColor: '#1a2b3459' },
  menu: { width: '100%', height: '100%' },
  pressArea: { width: '100%', height: '100%', position: 'absolute', top: 0 },
});
