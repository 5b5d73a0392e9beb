/*
 * Reads an app's SDK settings from the database once and, where payments are enabled, puts their
 * key into paymentAccess for the payment steps. A failed read rejects, and the caller has to deal
 * with it.
 */
import type { DatabaseService } from '../../../platform/contracts';
import { getValueByPathFromUnknown } from '../../core/values';
import { paymentAccess } from './payments';

const paymentsSdk = 'sdk_pUdd8bdCkXAEiQY5MrCi88';

const getExternalSdksReference = (database: DatabaseService) => ({
  getPerAppSdkSettings: async (appId: string): Promise<unknown> =>
    (await database.ref('perAppSdkSettings').child(appId).once('value')).val(),
});

/** Starts the outside SDKs that the app's settings enable; payments are the only one so far. */
export async function bootPerAppSdks(database: DatabaseService, appId: string): Promise<void> {
  const settings = await getExternalSdksReference(database).getPerAppSdkSettings(appId);
  const payments = getValueByPathFromUnknown(settings, [paymentsSdk]);
  if (getValueByPathFromUnknown(payments, ['enabled'])) boot(payments);
}

function boot(settings: unknown): void {
  const key = getValueByPathFromUnknown(settings, ['sdkKey']);
  // A missing, empty or non-text key leaves the token as it was.
  if (typeof key === 'string' && key) paymentAccess.token = key;
}
