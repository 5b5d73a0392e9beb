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
import { type Measurement, median } from './measurement';
import { addFrame } from './runningApp';

/** One appointment in the list of a page: 13 controls. */
const row = (index: number): ControlRecord => {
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
    generateControlEvents: () => ({ onPress: open }),
  },
};

/** The fonts are read from the store. */
const store = {
  getState: () => ({ appState: { buildOrders: { fontFamily: 'Arial' } } }),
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
          <HandText text={String(index)} />
        </View>
        <View style={[styles.cell, styles.right]}>
          <View style={styles.card}>
            <View style={[styles.cell, styles.stripe]} />
            <View style={[styles.cell, styles.client]}>
              <HandText text="Ana García" />
              <HandText text="Puebla" />
              <HandText text="Confirmada" />
            </View>
            <View style={[styles.cell, styles.time]}>
              <HandText text="LUNES 12" />
              <HandText text="9:00" />
            </View>
          </View>
        </View>
      </TouchableOpacity>
    ))}
  </View>
);

const HandText = ({ text }: { text: string }) => (
  <View style={styles.textBox}>
    <Text style={styles.text}>{text}</Text>
  </View>
);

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
  textBox: { width: '95%' },
  text: { fontSize: 12, textAlign: 'left', fontFamily: 'Arial' },
});

const frame = addFrame();
const root = createRoot(frame);

/** Opens a page in the running app. */
function time(page: ReactNode): number {
  flushSync(() => root.render(<App />));
  const start = performance.now();
  flushSync(() => root.render(<App>{page}</App>));
  frame.getBoundingClientRect();
  return performance.now() - start;
}

/**
 * Runs in a browser. Each round compares the two ways with each other, and they take turns at
 * going first: whoever does pays for what the browser has put off, above all on a busy machine.
 */
export async function measure(rounds = 300): Promise<Measurement[]> {
  const ratios: number[] = [];
  for (let round = 0; round < rounds + 20; round += 1) {
    const drawEngine = () => time(<ControlRenderer control={page} />);
    const drawByHand = () => time(<ByHand />);
    const [engine, byHand] =
      round % 2 === 0 ? [drawEngine(), drawByHand()] : [drawByHand(), drawEngine()].reverse();
    // The first rounds are spent on compiling.
    if (round >= 20) ratios.push(engine / byHand);
    await new Promise((resolve) => setTimeout(resolve));
  }
  return [
    {
      name: 'Drawing a page of 130 controls, against the same page by hand',
      ratio: median(ratios),
      limit: 1.2,
    },
    {
      name: 'Controls redrawn by one changed text, against those on its way',
      ratio: countRedrawn(),
      limit: 1,
    },
  ];
}

/** Changes one text as the store does: every record from it up to the page is a new one. */
function countRedrawn(): number {
  let drawn = 0;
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
    const [first, ...others] = control.controls!;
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
  drawn = 0;
  draw(change(page));
  return drawn / way.length;
}
