/*
 * Gathers what is known of the signed-in user and watches it for changes. Stored records are read
 * field by field, checked, and merged in a fixed order: the app's member record, the platform's
 * account, then the sign-in profile. One failed read or wrongly typed field rejects the whole
 * profile. The watcher hands over no values, only the news that something changed, so a caller has
 * to read the profile again.
 */
import type { AuthUser, DatabaseReference, FirebaseServices } from '../../../platform/contracts';
import { withTimeLimit } from '../../../platform/timeLimits';
import type { UnknownRecord } from '../model';
import type { ProcessorUserInfo, RootProcessor } from '../processor/processorTypes';
import { valueIsNullOrUndef, valueIsNumber, valueIsRecord, valueIsString } from '../values';

const profileFields = ['displayName', 'phoneNumber', 'photoURL', 'email'] as const;

/**
 * The user as plain data. What the account itself lacks comes from the services
 * that the user signed in with.
 */
export function flatAppUser({
  uid,
  emailVerified,
  displayName,
  phoneNumber,
  photoURL,
  email,
  providerData,
}: AuthUser) {
  const user = { uid, emailVerified, displayName, phoneNumber, photoURL, email };
  for (const provider of providerData ?? []) {
    // The first provider with a non-empty value wins, and an empty text counts as missing. The
    // fallback to the field itself keeps a null as null where the provider has nothing, instead of
    // turning it into undefined.
    for (const field of profileFields) user[field] ||= provider?.[field] || user[field];
  }
  return user;
}

/** What is stored of a user below the reference. */
export async function readProcessorUserInfo(reference: DatabaseReference): Promise<ProcessorUserInfo> {
  // The results come back in the order of the field names, so both lists have to change together.
  const [name, email, phone, photoURL, customData] = await Promise.all(
    ['name', 'email', 'phone', 'photoURL', 'customData'].map(async (field) =>
      (await reference.child(field).once('value')).val(),
    ),
  );
  return ensureCorrectProcessorUserInfo({ name, email, phone, photoURL, customData });
}

const valueIsOptionalText = (value: unknown) => valueIsNullOrUndef(value) || valueIsString(value);

export function ensureCorrectProcessorUserInfo(info: UnknownRecord): ProcessorUserInfo {
  const { name, email, phone, photoURL, customData } = info;
  // A missing name has to be null, while the other fields may also be undefined. Numbers pass for
  // the phone alone.
  const checks: [boolean, string][] = [
    [name === null || valueIsString(name), 'The name should always be an string or null'],
    [valueIsOptionalText(email), 'The email should always be an string or null'],
    [
      valueIsOptionalText(phone) || valueIsNumber(phone),
      'The phone should always be an string, number or null',
    ],
    [valueIsOptionalText(photoURL), 'The photo url should always be an string or null'],
    [
      valueIsNullOrUndef(customData) || valueIsRecord(customData),
      'The custom data should always be a record or null',
    ],
  ];
  // Only the first failed check in the order of the list is reported.
  const failure = checks.find(([isValid]) => !isValid);
  if (failure) throw new Error(`When extracting user info from firebase ref, ${failure[1]}`);
  return { name, email, phone, photoURL, customData: customData ?? undefined } as ProcessorUserInfo;
}

const memberPath = (app: { appId: string; projectId: string }, uid: string) =>
  `projects/${app.projectId}/apps/${app.appId}/members/${uid}`;

/** The profile of the signed-in user: what the app stores of them comes first, then what the platform does. */
export async function readUserInfo(
  { auth, database }: Pick<FirebaseServices, 'auth' | 'database'>,
  app: { appId: string; projectId: string },
): Promise<ProcessorUserInfo> {
  const user = auth().currentUser;
  if (!user) return { name: null, phone: null, photoURL: null, email: null };
  const read = (path: string) => withTimeLimit('answer', readProcessorUserInfo(database().ref(path)));
  const member = await read(memberPath(app, user.uid));
  const account = await read(`users/${user.uid}`);
  const profile = flatAppUser(user);
  // An empty text falls through like null: a member name of '' and an account name of 'Ana' give
  // 'Ana'. The custom data has no such fallback and comes from the member record alone.
  return {
    name: member.name || account.name || profile.displayName || null,
    phone: member.phone || account.phone || profile.phoneNumber || null,
    photoURL: member.photoURL || account.photoURL || profile.photoURL || null,
    email: member.email || account.email || profile.email || null,
    customData: member.customData,
  };
}

/**
 * Reports each later change of what another device or an administrator may change. Gives the end of it, or
 * nothing where nobody is signed in.
 */
export function followOwnRecord(
  { firebase: { auth, database }, getAppId, getProjectId }: RootProcessor,
  onChange: () => void,
  onRefusal: () => void,
): (() => void) | undefined {
  // The path is fixed here, so the listeners do not follow a later change of user; the caller has
  // to end them and start again.
  const [uid, appId, projectId] = [auth().currentUser?.uid, getAppId(), getProjectId()];
  if (!uid || !appId || !projectId) return undefined;
  const ends = ['name', 'phone', 'photoURL', 'customData'].map((field) => {
    const reference = database().ref(`${memberPath({ appId, projectId }, uid)}/${field}`);
    // A listener first receives the value that is already stored, which is no change. Each field
    // has its own flag, because the first values arrive separately.
    let isKnown = false;
    const listener = reference.on(
      'value',
      () => {
        if (isKnown) onChange();
        isKnown = true;
      },
      onRefusal,
    );
    // Passes the same callback that was registered, so other listeners on this path stay.
    return () => reference.off('value', listener);
  });
  return () => {
    for (const end of ends) end();
  };
}
