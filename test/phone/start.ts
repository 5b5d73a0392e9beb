import { expect, inject, onTestFinished, vi } from 'vitest';
import { password } from '../../local-backend/demo';
import { peerOf } from '../../local-backend/peer';
import { startBackend } from '../../local-backend/server';
import { dataRoot } from '../../src/settings';
import { type BundleOptions, getBundle } from './bundle';
import { Device, type DeviceOptions } from './device/device';
import type { Play } from './modules/play';
import { Phone } from './phone';

/** The phone of this run. */
export const os = inject('os');

export const smallScreen = { width: 360, height: 640 };

export interface PhoneOptions extends DeviceOptions {
  /** One of the demo accounts. */
  signedInAs?: string;
  bundle?: BundleOptions;
  modules?: Play;
  /** Faults that the test brings about on purpose, such as the warning about a refused write. */
  expectedFaults?: RegExp[];
}

/** Starts the app on a new phone, with a backend of its own. When the test ends, the phone must have met no fault. */
export async function startPhone({
  signedInAs,
  modules,
  expectedFaults = [],
  ...options
}: PhoneOptions = {}) {
  const bundle = await getBundle(options.bundle);
  const { url, stop } = await startBackend({ port: 0 });
  const device = new Device(os, options);
  const reportRejection = (reason: unknown) =>
    device.faults.add(`Unhandled rejection: ${(reason as Error)?.stack ?? reason}`);
  process.on('unhandledRejection', reportRejection);
  const phone = new Phone({ device, bundle, backendUrl: url, modules });

  // The backend and the other apps live in the phone's time, so that what happens later has the later stamp.
  const now = vi.spyOn(Date, 'now').mockImplementation(() => phone.app.clock.now);

  onTestFinished(async () => {
    now.mockRestore();
    phone.close();
    await stop();
    process.off('unhandledRejection', reportRejection);
    const faults = [...device.faults].filter(
      (fault) => !expectedFaults.some((expected) => expected.test(fault)),
    );
    expect(faults, 'what went wrong on the phone').toEqual([]);
  });

  await phone.settle();
  if (signedInAs) await signIn(phone, signedInAs);

  /** What the database holds below the app's data. */
  const read = async (path: string) => {
    const headers = { Authorization: 'Bearer owner' };
    return (await fetch(`${url}/${dataRoot}/${path}.json`, { headers })).json();
  };
  return { phone, peer: peerOf(url), read, backendUrl: url };
}

/** From the welcome page on. */
export async function signIn(phone: Phone, email: string): Promise<void> {
  await phone.tap('Inicio sesión');
  await phone.type('Correo electrónico', email);
  await phone.type('Contraseña', password);
  await phone.tap('Entrar');
}
