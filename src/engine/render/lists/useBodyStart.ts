import { useState } from 'react';
import type { ScrollView, View } from 'react-native';

/** Tells where something stands, seen from the window's upper edge. */
export type MeasureTop = (report: (top: number) => void) => void;

/** What stands just before the start stays in view: a title, or the end of another row. */
const lead = 40;
/** So near the top, the top itself is the better start. */
const nearTop = 100;
/** The body reports its own movements too, a moment later. */
const reportMilliseconds = 300;

/** Lets a scrolling body begin at a row in its middle, such as the next appointment of a month. */
export function buildBodyStart() {
  const wishes = new Set<MeasureTop>();
  let movedAt = 0;
  let hasUserScrolled = false;
  const start = {
    box: { current: null as ScrollView | null },
    /** Stands before everything else in the body. */
    top: { current: null as View | null },

    /** Of several wishes the uppermost counts. */
    startAt(wish: MeasureTop) {
      wishes.add(wish);
      void start.goThere();
      return () => {
        wishes.delete(wish);
      };
    },

    async goThere() {
      if (hasUserScrolled || wishes.size === 0) return;
      const measureBody: MeasureTop = (report) => start.top.current?.measureInWindow((_x, y) => report(y));
      const [body, ...rows] = await Promise.all(
        [measureBody, ...wishes].map((measure) => new Promise<number>(measure)),
      );
      const distance = Math.min(...rows) - body - lead;
      movedAt = Date.now();
      start.box.current?.scrollTo({ y: distance > nearTop ? distance : 0, animated: false });
    },

    /** Once the user scrolls, nothing moves by itself. */
    noticeScroll() {
      if (Date.now() - movedAt > reportMilliseconds) hasUserScrolled = true;
    },
  };
  return start;
}

export const useBodyStart = () => useState(buildBodyStart)[0];
