import type { ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { Animated, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Provider } from 'react-redux';
import { Render } from '../src/components/atoms';
import type { ControlRecord, StyleRecord } from '../src/engine/core/model';
import type { Processor } from '../src/engine/core/processor/processorTypes';
import { ControlRenderer } from '../src/engine/render/ControlRenderer';
import { RenderContext, type RenderContextValue } from '../src/engine/render/contexts';
import { AppFont } from '../src/engine/render/style/AppFont';
import { WithStyleFormaterContext } from '../src/engine/render/style/StyleFormater';
import { type Measurement, timeInTurns } from './measurement';
import { addFrame, nextFrame } from './runningApp';

/** One appointment in the list of a page: 13 controls. */
const row = (index: number): ControlRecord => {
  // The index keeps ids unique across the rows: `card-3` is the card of the fourth.
  const id = (part: string) => `${part}-${index}`;
  const box = (
    part: string,
    containerType: 'wrapper' | 'inner',
    width: number,
    controls: ControlRecord[],
  ) => ({
    id: id(part),
    tag: 'View',
    containerType,
    controls,
    style: {
      width: { unit: '%', value: width },
      alignItems: 'center',
      justifyContent: 'center',
    } as StyleRecord,
  });
  const text = (part: string, value: string): ControlRecord => ({
    id: id(part),
    tag: 'text',
    text: value,
    style: { width: { unit: '%', value: 95 }, fontSize: { type: 'custom', value: 12 }, textAlign: 'left' },
  });
  return {
    ...box('row', 'wrapper', 100, [
      box('left', 'inner', 11, [text('number', String(index))]),
      box('right', 'inner', 89, [
        box('card', 'wrapper', 96, [
          box('stripe', 'inner', 4, []),
          box('client', 'inner', 71, [
            text('name', 'Ana García'),
            text('place', 'Puebla'),
            text('status', 'Confirmada'),
          ]),
          box('time', 'inner', 25, [text('day', 'LUNES 12'), text('hour', '9:00')]),
        ]),
      ]),
    ]),
    events: [{ id: id('press'), type: 'onPress', process: ['open'] }],
  };
};

/**
 * Ten rows of 13 controls make the 130 in the measurement's name. The list around them is one
 * more.
 */
const page: ControlRecord = {
  id: 'list',
  tag: 'View',
  containerType: 'inner',
  style: { width: { unit: '%', value: 100 } },
  controls: Array.from({ length: 10 }, (_, index) => row(index)),
};

const open = () => {};
const context: RenderContextValue = {
  Render,
  Animated,
  imageStaticSourcesByFileName: {},
  dimentions: {
    window: { width: 390, height: 844 },
    screen: { width: 390, height: 844 },
    statusBarHeight: 0,
  },
  functions: {
    processor: { root: { platformOS: 'web' } } as Processor,
    // Gives the same handler whatever the control's events say, so working out real events takes
    // no part in the time.
    generateControlEvents: () => ({ onPress: open }),
  },
};

/** The fonts are read from the store. */
const store = {
  getState: () => ({ appState: { buildOrders: { fontFamily: 'Arial' } } }),
  // The state stays as it is, so no listener is ever called and there is nothing to unsubscribe.
  subscribe: () => () => {},
  dispatch: () => undefined,
};

/** What stands around every page of the running app. */
const App = ({ value = context, children }: { value?: RenderContextValue; children?: ReactNode }) => (
  <Provider store={store as never}>
    <AppFont>
      <RenderContext value={value}>
        <WithStyleFormaterContext>{children}</WithStyleFormaterContext>
      </RenderContext>
    </AppFont>
  </Provider>
);

/** The same page as somebody would write it by hand. */
const ByHand = () => (
  <View style={styles.list}>
    {page.controls!.map(({ id }, index) => (
      <TouchableOpacity key={id} accessibilityRole="button" style={styles.row} onPress={open} testID={id}>
        <View style={[styles.cell, styles.left]}>
          <Text style={styles.text}>{index}</Text>
        </View>
        <View style={[styles.cell, styles.right]}>
          <View style={styles.card}>
            <View style={[styles.cell, styles.stripe]} />
            <View style={[styles.cell, styles.client]}>
              <Text style={styles.text}>Ana García</Text>
              <Text style={styles.text}>Puebla</Text>
              <Text style={styles.text}>Confirmada</Text>
            </View>
            <View style={[styles.cell, styles.time]}>
              <Text style={styles.text}>LUNES 12</Text>
              <Text style={styles.text}>9:00</Text>
            </View>
          </View>
        </View>
      </TouchableOpacity>
    ))}
  </View>
);

/**
 * Repeats the sizes in `row`: 11 and 89 percent across the row, then 4, 71 and 25 across the card.
 * A change there has to be made here too, or the two pages no longer match.
 */
const styles = StyleSheet.create({
  list: { width: '100%' },
  row: { flexDirection: 'row', width: '100%', alignItems: 'center', justifyContent: 'center' },
  card: { flexDirection: 'row', width: '96%', alignItems: 'center', justifyContent: 'center' },
  cell: { alignItems: 'center', justifyContent: 'center' },
  left: { width: '11%' },
  right: { width: '89%' },
  stripe: { width: '4%' },
  client: { width: '71%' },
  time: { width: '25%' },
  text: { width: '95%', fontSize: 12, textAlign: 'left', fontFamily: 'Arial' },
});

/**
 * One frame and one root serve the whole module, so a drawing has to be finished before the next
 * begins.
 */
const frame = addFrame();
const root = createRoot(frame);

async function closePage(): Promise<void> {
  // Takes the page away but leaves the providers mounted, so the next timing covers a full mount
  // of the page and nothing around it.
  flushSync(() => root.render(<App />));
  await nextFrame();
}

/** Opens a page in the running app. */
function time(page: ReactNode): number {
  // `page` is the element passed in here, not the record above. `flushSync` puts it into the
  // document before returning, and reading the frame's box adds the layout to the time.
  const start = performance.now();
  flushSync(() => root.render(<App>{page}</App>));
  frame.getBoundingClientRect();
  return performance.now() - start;
}

export async function measure(rounds = 300): Promise<Measurement[]> {
  const times = await timeInTurns([() => time(<ControlRenderer control={page} />), () => time(<ByHand />)], {
    rounds,
    rest: closePage,
  });
  return [
    {
      name: 'Drawing a page of 130 controls, against the same page by hand',
      ...times,
      limit: 1.8,
    },
    {
      name: 'Controls redrawn by one changed text, against those on its way',
      values: countRedrawn(),
      unit: 'controls',
      limit: 1,
    },
  ];
}

/** Changes one text as the store does: every record from it up to the page is a new one. */
function countRedrawn(): [drawn: number, onTheWay: number] {
  let drawn = 0;
  // Both draws get this same object. A new context value would redraw everything that reads the
  // context, and those controls would be counted as if the text had caused it.
  const counting: RenderContextValue = {
    ...context,
    wrappers: {
      renderControlWrapper: ({ children }) => {
        drawn += 1;
        return children;
      },
    },
  };
  const way: string[] = [];
  const change = (control: ControlRecord): ControlRecord => {
    way.push(control.id);
    if (control.tag === 'text') return { ...control, text: 'Ana Garcí' };
    // Follows the first child down: `list`, `row-0`, `left-0`, `number-0`. That path has to end in
    // a text, since a box with no children would pass `undefined` on.
    const [first, ...others] = control.controls!;
    // The siblings stay the very same objects, so a renderer that compares records can pass over
    // them.
    return { ...control, controls: [change(first), ...others] };
  };
  const draw = (control: ControlRecord) =>
    flushSync(() =>
      root.render(
        <App value={counting}>
          <ControlRenderer control={control} />
        </App>,
      ),
    );
  draw(page);
  // The first draw mounts all the controls and would drown the few that the change concerns.
  drawn = 0;
  draw(change(page));
  // The way is 4 controls long. Drawing just those gives 4 / 4 = 1, which is the limit, while
  // drawing all 131 would give 32.75.
  return [drawn, way.length];
}
