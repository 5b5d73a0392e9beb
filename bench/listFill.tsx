/*
 * Fills the dashboard's list with the same 1,000 appointments in the engine and in a `FlatList` by
 * hand, and times each from the handing over of the data to the layout of the tenth row. The first
 * series opens both screens anew before every timing, the second leaves the rows in place and
 * replaces them. Between timings `quiet` lets both lists finish, so that neither pays for the
 * other's remaining work.
 */
import { useState } from 'react';
import { createRoot } from 'react-dom/client';
import { FlatList, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { buildOrders } from '../src/app/definition';
import { pages } from '../src/app/definition/names';
import { FontIcon } from '../src/components/atoms/FontIcon';
import { formatDate } from '../src/engine/core/formatDate';
import type { UnknownRecord } from '../src/engine/core/model';
import type { Device } from '../src/engine/functions/device';
import { buildFunctionDefinitions } from '../src/engine/functions/registry';
import { buildFunctionRunners, executeProcessesFactory } from '../src/engine/functions/runner';
import { type Measurement, timeInTurns } from './measurement';
import { addFrame, runApp } from './runningApp';

/** From 1,000 appointments to the first rows on the screen: the dashboard's list, in the engine and by hand. */

const hour = 60 * 60 * 1000;
const statuses = ['Programada', 'Confirmada', 'Reprogramada', 'Rechazada', 'Cancelada', 'Concluida'];

type Appointments = Record<string, UnknownRecord>;

/**
 * The round is part of every name, so the rows of one round can't be taken for those of another.
 * The times rise by an hour with the index, so sorting by time keeps index 9 in the tenth place.
 */
const appointments = (round: number): Appointments =>
  Object.fromEntries(
    Array.from({ length: 1000 }, (_, index) => [
      `appointment-${index}`,
      {
        'Usuario nombre': `Client ${round}.${index}`,
        Status: statuses[index % statuses.length],
        'Time cita': Date.now() + index * hour,
      },
    ]),
  );

/** The step that fills this month's list, and the one whose output it shows. */
const fill = 'func_2JzbSV8mfGRpbzi7njgCa4';
const source = 'func_rhzP69ehxKHKqZvfJKNLf3';

const colors: Record<string, string> = { Programada: '#ebeb11', Confirmada: '#014f55', Rechazada: '#8f2446' };

/**
 * Set whenever `ByHand` renders, so it belongs to the list that was mounted last.
 */
let show: (rows: UnknownRecord[]) => void;

/**
 * Stands outside the component to stay the same function from render to render. A new one each
 * time would be a changed prop for the list.
 */
const renderRow = ({ item }: { item: UnknownRecord }) => <Row item={item} />;

function ByHand() {
  const [rows, setRows] = useState<UnknownRecord[]>([]);
  show = setRows;
  return <FlatList data={rows} renderItem={renderRow} />;
}

function Row({ item }: { item: UnknownRecord }) {
  // `Reprogramada`, `Cancelada` and `Concluida` have no color of their own and get this one.
  const color = colors[String(item.Status)] ?? '#23818a';
  return (
    <TouchableOpacity style={styles.row}>
      <View style={styles.icon}>
        <FontIcon name="check-circle" family="Feather" size={24} color={color} />
      </View>
      <View style={styles.card}>
        <View style={[styles.stripe, { backgroundColor: color }]} />
        <View style={styles.name}>
          <Text style={styles.bold}>{String(item['Usuario nombre'])}</Text>
          <Text>{String(item.Status)}</Text>
        </View>
        <View style={styles.time}>
          <Text style={styles.bold}>{formatDate(item['Time cita'], 'x', 'dddd DD')?.toUpperCase()}</Text>
          <Text style={styles.bold}>{formatDate(item['Time cita'], 'x', 'HH:mm')}</Text>
        </View>
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%', height: 65 },
  icon: { width: '11%', alignItems: 'center' },
  card: { flexDirection: 'row', width: '87%', borderRadius: 8, backgroundColor: 'white' },
  stripe: { width: 12, height: 55 },
  name: { flex: 1, paddingLeft: 6 },
  time: { width: '30%', alignItems: 'center' },
  bold: { fontWeight: 'bold' },
});

/** From the data's arrival until the browser has laid out the tenth row. */
function time(frame: Element, round: number, fillWith: (data: Appointments) => void): Promise<number> {
  // Built before the clock starts, so that making the records counts for neither side.
  const data = appointments(round);
  return new Promise((resolve, reject) => {
    // The callback can read `start`, declared further down, because observers are called only
    // after the running code has finished.
    const observer = new MutationObserver(() => {
      if (!frame.textContent?.includes(`Client ${round}.9`)) return;
      frame.getBoundingClientRect();
      resolve(performance.now() - start);
      observer.disconnect();
    });
    observer.observe(frame, anyChange);
    // Without this, a list that stays empty would leave the run waiting forever. The timer isn't
    // cleared: once the promise is resolved, the late reject has no effect.
    setTimeout(() => reject(new Error('The rows did not come')), 10_000);
    const start = performance.now();
    fillWith(data);
  });
}

const anyChange = { subtree: true, childList: true, characterData: true };

/** Both lists go on after their first rows: waits until neither the page nor the store changes any more. */
async function quiet(store: { getState(): unknown }): Promise<void> {
  const look = () => [store.getState(), document.body.textContent];
  // Nothing equals the empty first `before`, so there is at least one pause. After that it ends as
  // soon as the state object and the page's text are both what they were 200 ms earlier.
  for (let before: unknown[] = []; look().some((now, index) => now !== before[index]); ) {
    before = look();
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
}

export async function measure(rounds = 28): Promise<Measurement[]> {
  // The dashboard is the only page and starts without its own events, so that none of them runs
  // beside the timed fill.
  const dashboard = { ...buildOrders.pages![pages.dashboard], initialPage: true, events: [] };
  const definition = { ...buildOrders, pages: { [dashboard.id]: dashboard } };
  // The types that fill a list ask nothing of the device.
  const functionDefinitions = buildFunctionDefinitions({ deviceInfo: { getters: {} } } as Device);
  // Replaced by `openEmpty`. The functions below read it at each call and so reach the app that is
  // open at that moment.
  let app = await runApp(definition, functionDefinitions);
  const handFrame = addFrame();
  const handRoot = createRoot(handFrame);

  const fillInEngine = (data: Appointments) => {
    const list = buildFunctionRunners([fill], { functions: definition.functions, functionDefinitions });
    // Hands the data over as the output of `source`, as if that step had just run. It isn't
    // awaited, because the clock stops at the rows on the screen and not at the end of the
    // process.
    void executeProcessesFactory({
      processor: app.processor,
      itemContext: {},
      lastFunctionsOutputs: new Map([[source, data]]),
    })(undefined, list);
  };
  // Turning the record into sorted rows is part of the time here too. `FlatList` tells its rows
  // apart by `key`.
  const fillByHand = (data: Appointments) =>
    show(
      Object.entries(data)
        .map(([key, appointment]): UnknownRecord => ({ ...appointment, key }))
        .sort((a, b) => Number(a['Time cita']) - Number(b['Time cita'])),
    );
  const sides: Parameters<typeof timeInTurns>[0] = [
    (round) => time(app.frame, round, fillInEngine),
    (round) => time(handFrame, round, fillByHand),
  ];

  let opened = 0;
  const openEmpty = async () => {
    await quiet(app.store);
    app.close();
    app = await runApp(definition, functionDefinitions);
    // As the dashboard does before its first rows come: the sample must not show as one.
    fillInEngine({});
    // A new key makes React drop the old list with its rows and mount an empty one, which also
    // sets `show` again. The wait below gives that render time to happen.
    handRoot.render(<ByHand key={++opened} />);
    await quiet(app.store);
  };
  const first = await timeInTurns(sides, { rounds, rest: openEmpty });
  await openEmpty();
  // The rows now stay from round to round. Round 0 still meets an empty list, but with 28 rounds
  // `timeInTurns` leaves the first 7 out of the median.
  const again = await timeInTurns(sides, { rounds, rest: () => quiet(app.store) });
  app.close();
  handRoot.unmount();
  return [
    {
      name: 'First rows of 1,000 appointments in an empty list, against a list by hand',
      ...first,
      limit: 3.5,
    },
    // Each redraws the rows that it keeps ready: the toolkit's list keeps many more than the engine's.
    { name: 'The same in a list that already has rows', ...again, limit: 1.7 },
  ];
}
