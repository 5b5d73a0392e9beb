import { expect, test } from 'vitest';
import { prepareSteps } from '../../../test/engine/steps';
import type { FlattedControl } from '../core/model';
import type { ControlRunContext } from './contract';
import { GenerateControlEventsFactory } from './events';

const button = {
  id: 'button',
  tag: 'button',
  events: [{ id: 'evn_1', type: 'onPress', process: ['say', 'showControl'] }],
};

test.each([
  { where: 'deep inside a list row', parents: { button: 'box', box: 'row' }, said: 'Rosa, pressed' },
  { where: 'on a page', parents: { button: 'box' }, said: 'undefined, pressed' },
])('a press $where knows its row, what was delivered and the control', async ({ parents, said }) => {
  const app = prepareSteps({
    controls: { button },
    root: {
      // `row` is declared further down and needs `app` itself. That works because this function is
      // first called during the press, when both exist.
      getControlRunContext: (id) => (id === 'row' ? row : undefined),
      getControlInfoById: (id) =>
        ({ parentControlId: (parents as Record<string, string>)[id] }) as FlattedControl,
    },
    steps: {
      say: {
        function: 'note',
        entryVars: {
          value: {
            source: 'tagsString',
            joiner: ', ',
            subPath: [{ source: 'listItemData' }, { source: 'eventOutputs' }],
          },
        },
      },
      showControl: { function: 'note', entryVars: { value: { source: 'selfElement' } } },
    },
  });
  const row: ControlRunContext = {
    itemContext: { id: 'row', data: 'Rosa' },
    lastFunctionsOutputs: new Map(),
    processor: app.processor,
  };
  const generateControlEvents = GenerateControlEventsFactory(app.functionDefinitions)({
    ...app,
    enabledFunctions: true,
  });
  // The handler's promise settles after the steps have run, so `seen` is complete when it is
  // compared.
  await generateControlEvents(button).onPress?.('pressed');
  expect(app.seen).toEqual([said, button]);
});
