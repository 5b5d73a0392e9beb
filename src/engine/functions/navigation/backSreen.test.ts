/*
 * Runs backSreen through callStep on a stubbed root and looks whether goBack was reached. Each row
 * pairs the control that started the run with the page now open; a control of a page that is no
 * longer open must not go back.
 */
import { expect, test } from 'vitest';
import { callStep } from '../../../../test/engine/callStep';
import type { FlattedControl } from '../../core/model';
import type { Routing } from '../../core/processor/processorTypes';
import { backSreen } from './backSreen';

const page = { context: { type: 'isPage', id: 'form' } } as FlattedControl;
const button = { context: { type: 'pageControl', pageId: 'form' } } as FlattedControl;
/**
 * It carries no pageId, so its row expects to go back although home is open.
 */
const menuEntry = { context: { type: 'pageSideMenuControl' } } as FlattedControl;

test.each([
  { what: 'a button of the open page', started: button, open: 'form', goesBack: true },
  { what: 'the open page itself', started: page, open: 'form', goesBack: true },
  { what: 'a page that the user has left meanwhile', started: button, open: 'home', goesBack: false },
  { what: 'the side menu', started: menuEntry, open: 'home', goesBack: true },
  { what: 'a push message', started: undefined, open: 'home', goesBack: true },
])('started by $what', async ({ started, open, goesBack }) => {
  let hasGoneBack = false;
  await callStep(
    backSreen,
    {},
    {
      controlCallerId: started && 'control',
      root: {
        // Answers the same for any id, so the row alone decides what started the run.
        getControlInfoById: () => started,
        routing: {
          getCurrentPageId: () => open,
          goBack: () => {
            hasGoneBack = true;
          },
        } as Partial<Routing> as Routing,
      },
    },
  );
  expect(hasGoneBack).toBe(goesBack);
});
