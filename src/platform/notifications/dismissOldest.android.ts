import { dismissNotificationAsync, getPresentedNotificationsAsync } from 'expo-notifications';

/** Android drops an app's next ones without a word once some 50 lie there, on some phones 25. */
const most = 20;

/** Makes room for the next notifications. The list holds those too that other libraries have shown. */
export async function dismissOldest(): Promise<void> {
  try {
    const newestFirst = (await getPresentedNotificationsAsync()).sort((a, b) => b.date - a.date);
    const surplus = newestFirst.slice(most);
    await Promise.all(surplus.map(({ request }) => dismissNotificationAsync(request.identifier)));
  } catch {
    // The next message makes room for both.
  }
}
