import './signInOutages';
import { deleteApp, type FirebaseOptions, initializeApp } from 'firebase/app';
import {
  beforeAuthStateChanged,
  connectAuthEmulator,
  createUserWithEmailAndPassword,
  FacebookAuthProvider,
  GoogleAuthProvider,
  initializeAuth,
  onAuthStateChanged,
  type Persistence,
  sendEmailVerification,
  sendPasswordResetEmail,
  signInWithCredential,
  signInWithCustomToken,
  signInWithEmailAndPassword,
  signOut,
  type User,
  type UserCredential,
  updatePassword,
} from 'firebase/auth';
import * as database from 'firebase/database';
import { connectFunctionsEmulator, getFunctions, httpsCallable } from 'firebase/functions';
import * as storage from 'firebase/storage';
import type {
  AuthService,
  AuthUser,
  DatabaseQuery,
  DatabaseReference,
  FirebaseServices,
  MessagingService,
  StorageReference,
} from '../contracts';
import { timeLimits } from '../timeLimits';
import { withReadableAnswers } from './readableAnswers';

interface Connection {
  /** Several connections of one program need names of their own. */
  name?: string;
  /** The settings of a Firebase project. Without them the local backend stands in for all its services. */
  project?: FirebaseOptions;
  backendUrl: string;
  /** Where the session outlives a restart; without it it lasts as long as the program. */
  persistence?: Persistence | Persistence[];
  messaging?: MessagingService;
  /** The content behind a file address of the device. */
  readFile?: (uri: string) => Promise<Blob>;
}

/** The official client behind the small contract that the engine uses. Runs on phones, in browsers and in Node. */
export function connectFirebase({
  name,
  project,
  backendUrl,
  persistence,
  messaging = noMessaging,
  readFile = fetchFile,
}: Connection): FirebaseServices & { connectAnew(): void; close(): Promise<void> } {
  const app = initializeApp(project ?? localProject, name);
  const auth = initializeAuth(app, { persistence });
  // Of the mails that the service sends.
  auth.languageCode = 'es';
  const realtimeDatabase = database.getDatabase(app);
  const files = storage.getStorage(app);
  const functions = getFunctions(app);

  if (!project) {
    const { hostname, port } = new URL(backendUrl);
    connectAuthEmulator(auth, backendUrl, { disableWarnings: true });
    // After a lost connection the client would go on with long polling, which the local backend doesn't speak.
    database.forceWebSockets();
    database.connectDatabaseEmulator(realtimeDatabase, hostname, Number(port));
    storage.connectStorageEmulator(files, hostname, Number(port));
    connectFunctionsEmulator(functions, hostname, Number(port));
  }

  /** The address that the latest sign-in names. */
  let latestEmail: string | undefined;
  const signedIn = async (credential: Promise<UserCredential>, email?: string) => {
    latestEmail = email?.toLowerCase();
    return authUser((await credential).user);
  };
  // The answer to a sign-in that was given up would put its person in the place of the next one's.
  beforeAuthStateChanged(auth, (user) => {
    const isLatest = !latestEmail || user?.email?.toLowerCase() === latestEmail;
    if (user && auth.currentUser && !isLatest) throw new Error('A later sign-in was quicker');
  });
  const authService: AuthService = {
    get currentUser() {
      return auth.currentUser && authUser(auth.currentUser);
    },
    onAuthStateChanged: (listener) => onAuthStateChanged(auth, (user) => listener(user && authUser(user))),
    signInWithEmailAndPassword: (email, password) =>
      signedIn(signInWithEmailAndPassword(auth, email, password), email),
    createUserWithEmailAndPassword: (email, password) =>
      signedIn(createUserWithEmailAndPassword(auth, email, password), email),
    signInWithCustomToken: (token) => signedIn(signInWithCustomToken(auth, token)),
    signInWithGoogleIdToken: (idToken) =>
      signedIn(signInWithCredential(auth, GoogleAuthProvider.credential(idToken))),
    signInWithFacebookAccessToken: (accessToken) =>
      signedIn(signInWithCredential(auth, FacebookAuthProvider.credential(accessToken))),
    sendPasswordResetEmail: (email) => sendPasswordResetEmail(auth, email),
    signOut: () => signOut(auth),
  };

  return {
    auth: () => authService,
    database: () => ({
      ref: (path) => databaseReference(database.ref(withReadableAnswers(realtimeDatabase), path)),
      whenConnected: () => whenConnected(realtimeDatabase),
    }),
    messaging: () => messaging,
    functions: () => ({ httpsCallable: (callable) => httpsCallable(functions, callable) }),
    storage: () => {
      // Without a connection the client would try for ten minutes, and the user would wait as long for an answer.
      files.maxUploadRetryTime = timeLimits.answer;
      files.maxOperationRetryTime = timeLimits.answer;
      return { ref: (path) => storageReference(storage.ref(files, path), readFile) };
    },
    // Live reads go on by themselves, and writes without an answer are sent again.
    connectAnew: () => {
      database.goOffline(realtimeDatabase);
      database.goOnline(realtimeDatabase);
    },
    close: () => deleteApp(app),
  };
}

const localProject = {
  apiKey: 'local',
  projectId: 'demo-tarvelio',
  storageBucket: 'demo-tarvelio.appspot.com',
};

const fetchFile = async (uri: string) => (await fetch(uri)).blob();

/**
 * Turned into JSON it gives the profile alone: the client's own user object
 * would add the session's refresh token.
 */
const authUser = (user: User): AuthUser => ({
  uid: user.uid,
  get email() {
    return user.email;
  },
  get displayName() {
    return user.displayName;
  },
  get phoneNumber() {
    return user.phoneNumber;
  },
  get photoURL() {
    return user.photoURL;
  },
  get emailVerified() {
    return user.emailVerified;
  },
  get providerData() {
    return user.providerData;
  },
  getIdToken: () => user.getIdToken(),
  updatePassword: (password) => updatePassword(user, password),
  sendEmailVerification: () => sendEmailVerification(user),
});

async function whenConnected(client: database.Database): Promise<void> {
  let stop = () => {};
  await new Promise<void>((resolve) => {
    // Not while it is connected: it would no longer pause between its tries where the line drops again and again.
    stop = database.onValue(database.ref(client, '.info/connected'), (state) =>
      state.val() ? resolve() : database.goOnline(client),
    );
  });
  stop();
}

function databaseQuery(query: database.Query): DatabaseQuery {
  const narrowed = (constraint: database.QueryConstraint) => databaseQuery(database.query(query, constraint));
  return {
    on(_event, listener, onError) {
      database.onValue(query, listener, onError);
      return listener;
    },
    off: (event, listener) => database.off(query, event, listener),
    once: () =>
      new Promise((resolve, reject) => {
        database.onValue(query, resolve, reject, { onlyOnce: true });
      }),
    orderByChild: (path) => narrowed(database.orderByChild(path)),
    orderByKey: () => narrowed(database.orderByKey()),
    equalTo: (value) => narrowed(database.equalTo(value)),
    startAt: (value) => narrowed(database.startAt(value)),
    endAt: (value) => narrowed(database.endAt(value)),
    limitToFirst: (count) => narrowed(database.limitToFirst(count)),
    limitToLast: (count) => narrowed(database.limitToLast(count)),
  };
}

const databaseReference = (reference: database.DatabaseReference): DatabaseReference => ({
  ...databaseQuery(reference),
  child: (path) => databaseReference(database.child(reference, path)),
  // The client throws at once on a value that it can't store; callers await one kind of failure only.
  set: async (value) => database.set(reference, value),
  update: async (values) => database.update(reference, values),
  remove: async () => database.remove(reference),
});

const storageReference = (
  reference: storage.StorageReference,
  readFile: (uri: string) => Promise<Blob>,
): StorageReference => ({
  child: (path) => storageReference(storage.ref(reference, path), readFile),
  putFile: async (uri, options) => {
    await storage.uploadBytes(reference, await readFile(uri), options);
  },
  getDownloadURL: () => storage.getDownloadURL(reference),
});

/** For builds without Cloud Messaging: the user has refused nothing, but there is no token, and nothing arrives. */
export const noMessaging: MessagingService = {
  requestPermission: async () => true,
  hasPermission: async () => true,
  registerDevice: async () => {},
  getToken: async () => '',
  deleteToken: async () => {},
  onMessage: () => () => {},
  setBackgroundMessageHandler: () => {},
};
