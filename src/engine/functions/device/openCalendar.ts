import type { FunctionType } from '../contract';
import type { Device } from '../device';

const addresses = {
  ios: 'calshow:',
  android: 'content://com.android.calendar/time/',
  web: undefined,
};

export const openCalendar =
  ({
    links,
    platformOS,
  }: Pick<Device, 'links' | 'platformOS'>): FunctionType<never, 'successProcess' | 'errorProcess'> =>
  async ({ report }) => {
    const address = addresses[platformOS];
    const isOpened =
      address !== undefined &&
      (await links.open(address).then(
        () => true,
        () => false,
      ));
    return report(isOpened ? 'successProcess' : 'errorProcess');
  };
