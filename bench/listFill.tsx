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
import { type Measurement, median } from './measurement';
import { addFrame, nextFrame, runApp } from './runningApp';

/** From 1,000 appointments to the first rows on the screen: the dashboard's list, in the engine and by hand. */

const hour = 60 * 60 * 1000;
const statuses = ['Programada', 'Confirmada', 'Reprogramada', 'Rechazada', 'Cancelada', 'Concluida'];

const appointments = (round: number): Record<string, UnknownRecord> =>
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

let show: (rows: UnknownRecord[]) => void;

function ByHand() {
  const [rows, setRows] = useState<UnknownRecord[]>([]);
  show = setRows;
  return <FlatList data={rows} renderItem={({ item }) => <Row item={item} />} />;
}

function Row({ item }: { item: UnknownRecord }) {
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

/** From the start until the browser has drawn the tenth row. */
async function time(frame: Element, round: number, start: () => void): Promise<number> {
  const wanted = `Client ${round}.9`;
  const begin = performance.now();
  start();
  while (!frame.textContent?.includes(wanted)) {
    if (performance.now() - begin > 10_000) throw new Error('The rows did not come');
    await new Promise<void>((resolve) => {
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = () => resolve();
      port2.postMessage(undefined);
    });
  }
  frame.getBoundingClientRect();
  return performance.now() - begin;
}

export async function measure(rounds = 24): Promise<Measurement[]> {
  const dashboard = { ...buildOrders.pages![pages.dashboard], initialPage: true, events: [] };
  const definition = { ...buildOrders, pages: { [dashboard.id]: dashboard } };
  // The types that fill a list ask nothing of the device.
  const functionDefinitions = buildFunctionDefinitions({ deviceInfo: { getters: {} } } as Device);
  const app = await runApp(definition, functionDefinitions);
  const handFrame = addFrame();
  const handRoot = createRoot(handFrame);
  handRoot.render(<ByHand />);
  await nextFrame();

  const fillInEngine = (round: number) => {
    const list = buildFunctionRunners([fill], { functions: definition.functions, functionDefinitions });
    void executeProcessesFactory({
      processor: app.processor,
      itemContext: {},
      lastFunctionsOutputs: new Map([[source, appointments(round)]]),
    })(undefined, list);
  };
  const fillByHand = (round: number) =>
    show(Object.values(appointments(round)).sort((a, b) => Number(a['Time cita']) - Number(b['Time cita'])));

  const engine: number[] = [];
  const byHand: number[] = [];
  for (let round = 0; round < rounds; round++) {
    const durations = [
      await time(app.frame, round, () => fillInEngine(round)),
      await time(handFrame, round, () => fillByHand(round)),
    ];
    // The rest of the rows must not run into the next round.
    await new Promise((resolve) => setTimeout(resolve, 400));
    // The first rounds are spent on compiling.
    if (round < rounds / 4) continue;
    engine.push(durations[0]);
    byHand.push(durations[1]);
  }
  app.close();
  handRoot.unmount();
  return [
    {
      name: 'First rows of 1,000 appointments, against a list by hand',
      ratio: median(engine) / median(byHand),
      limit: 1.5,
    },
  ];
}
