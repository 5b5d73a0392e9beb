import { useState } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { Text, View } from 'react-native';
import type { ControlRecord, PageRecord } from '../src/engine/core/model';
import { buildAppUpdateControlByIdAction } from '../src/engine/core/store/actions';
import { type Measurement, median } from './measurement';
import { addFrame, nextFrame, runApp } from './runningApp';

/** From a changed text to the screen that shows it: a page of 130 texts, in the engine and by hand. */

const texts = Array.from({ length: 130 }, (_, index) => `text-${index}`);
const target = texts[64];

const page: PageRecord = {
  id: 'page',
  tag: 'page',
  initialPage: true,
  controls: texts.map((id): ControlRecord => ({ id, tag: 'text', text: id, style: {} })),
};

let setText: (text: string) => void;

function ByHand() {
  const [text, set] = useState('');
  setText = set;
  return (
    <View>
      {texts.map((id) => (
        <View key={id}>
          <Text>{id === target ? text : id}</Text>
        </View>
      ))}
    </View>
  );
}

export async function measure(rounds = 200): Promise<Measurement[]> {
  const app = await runApp({ pages: { page } });
  const handFrame = addFrame();
  const handRoot = createRoot(handFrame);
  flushSync(() => handRoot.render(<ByHand />));

  const time = (change: () => void) => {
    const start = performance.now();
    flushSync(change);
    document.body.getBoundingClientRect();
    return performance.now() - start;
  };
  const engine: number[] = [];
  const byHand: number[] = [];
  for (let round = 0; round < rounds; round++) {
    const text = `changed ${round}`;
    const action = buildAppUpdateControlByIdAction({ control: { id: target }, dataToUpdate: { text } });
    const durations = [time(() => void app.store.dispatch(action)), time(() => setText(text))];
    if (![app.frame, handFrame].every((frame) => frame.textContent?.includes(text))) {
      throw new Error('The changed text is not on the screen');
    }
    // The first rounds are spent on compiling.
    if (round < rounds / 4) continue;
    engine.push(durations[0]);
    byHand.push(durations[1]);
    if (round % 20 === 0) await nextFrame();
  }
  app.close();
  handRoot.unmount();
  return [
    {
      name: 'A changed text on the screen, against the same screen by hand',
      ratio: median(engine) / median(byHand),
      limit: 1.5,
    },
  ];
}
