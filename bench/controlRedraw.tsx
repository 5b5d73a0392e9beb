/*
 * Mounts the same 130 texts twice, through the engine's store and renderer and as plain
 * components, then times both in alternating rounds. Each round changes the middle text 20 times
 * and brings every change as far as layout before the next. Both screens stay mounted for the
 * whole run, so only the change is measured and not the opening of a page.
 */
import { useState } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { Text, View } from 'react-native';
import type { ControlRecord, PageRecord } from '../src/engine/core/model';
import { buildAppUpdateControlByIdAction } from '../src/engine/core/store/actions';
import { type Measurement, timeInTurns } from './measurement';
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

/**
 * Set while `ChangingText` renders, so `ByHand` has to be rendered before the first timed round.
 */
let setText: (text: string) => void;

/** Only this one is drawn again. */
function ChangingText() {
  const [text, set] = useState(target);
  setText = set;
  return <Text>{text}</Text>;
}

const ByHand = () => (
  <View>
    {texts.map((id) => (
      <View key={id}>{id === target ? <ChangingText /> : <Text>{id}</Text>}</View>
    ))}
  </View>
);

/** One change takes less than the browser's clock can tell. */
const changesPerRound = 20;

export async function measure(rounds = 200): Promise<Measurement[]> {
  const app = await runApp({ pages: { page } });
  const handFrame = addFrame();
  const handRoot = createRoot(handFrame);
  flushSync(() => handRoot.render(<ByHand />));

  const time = (frame: Element, round: number, change: (text: string) => void) => {
    const start = performance.now();
    for (let count = 1; count <= changesPerRound; count++) {
      flushSync(() => change(`changed ${round}.${count}`));
      // Reading the box makes the browser lay out now. Otherwise the 20 changes would share one
      // layout, after the clock has stopped.
      frame.getBoundingClientRect();
    }
    const duration = performance.now() - start;
    // Round 3 has to end with `changed 3.20`. A side that lost its updates would otherwise pass
    // for a fast one.
    if (!frame.textContent?.includes(`changed ${round}.${changesPerRound}`)) {
      throw new Error('The changed text is not on the screen');
    }
    return duration / changesPerRound;
  };
  const changeInEngine = (text: string) =>
    app.store.dispatch(buildAppUpdateControlByIdAction({ control: { id: target }, dataToUpdate: { text } }));

  const times = await timeInTurns(
    [(round) => time(app.frame, round, changeInEngine), (round) => time(handFrame, round, setText)],
    { rounds, rest: nextFrame },
  );
  app.close();
  handRoot.unmount();
  return [
    {
      name: 'A changed text on the screen, against a screen by hand that redraws only that text',
      ...times,
      limit: 1.6,
    },
  ];
}
