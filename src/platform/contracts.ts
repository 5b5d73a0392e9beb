/**
 * What the engine needs of the device and of the services outside. Each
 * facility has one file below, `x.ts` for the phone and `x.web.ts` for the
 * browser; both end in `satisfies` their contract. Callers import `./x`, never
 * a variant by name.
 *
 * A facility that a platform lacks rejects. It never reports success for nothing.
 */

import type { ComponentType } from 'react';

// Firebase, in the small form that the engine uses

export interface AuthUser {
  uid: string;
  email: string | null;
  displayName: string | null;
  phoneNumber: string | null;
  photoURL: string | null;
  emailVerified: boolean;
  providerData: ({
    providerId: string;
    uid: string;
    displayName: string | null;
    email: string | null;
    phoneNumber: string | null;
    photoURL: string | null;
  } | null)[];
  getIdToken(): Promise<string>;
  updatePassword(password: string): Promise<void>;
  sendEmailVerification(): Promise<void>;
}

/** Failures carry Firebase's own `code`, such as "auth/user-not-found". */
export interface AuthService {
  readonly currentUser: AuthUser | null;
  /** Reports the current state once, then every sign-in and sign-out. */
  onAuthStateChanged(listener: (user: AuthUser | null) => void): () => void;
  signInWithEmailAndPassword(email: string, password: string): Promise<AuthUser>;
  createUserWithEmailAndPassword(email: string, password: string): Promise<AuthUser>;
  signInWithCustomToken(token: string): Promise<AuthUser>;
  signInWithGoogleIdToken(idToken: string): Promise<AuthUser>;
  signInWithFacebookAccessToken(accessToken: string): Promise<AuthUser>;
  sendPasswordResetEmail(email: string): Promise<void>;
  signOut(): Promise<void>;
}

export interface DatabaseSnapshot {
  val(): unknown;
  exists(): boolean;
}

export type DatabaseListener = (snapshot: DatabaseSnapshot) => void;

export interface DatabaseQuery {
  on(event: 'value', listener: DatabaseListener, onError?: (error: Error) => void): DatabaseListener;
  off(event: 'value', listener: DatabaseListener): void;
  once(event: 'value'): Promise<DatabaseSnapshot>;
  orderByChild(path: string): DatabaseQuery;
  orderByKey(): DatabaseQuery;
  equalTo(value: string | number | boolean | null): DatabaseQuery;
  startAt(value: string | number | boolean | null): DatabaseQuery;
  endAt(value: string | number | boolean | null): DatabaseQuery;
  limitToFirst(count: number): DatabaseQuery;
  limitToLast(count: number): DatabaseQuery;
}

export interface DatabaseReference extends DatabaseQuery {
  child(path: string): DatabaseReference;
  /** Resolve once the server has taken the write; a refused one rejects. */
  set(value: unknown): Promise<void>;
  update(values: Record<string, unknown>): Promise<void>;
  remove(): Promise<void>;
}

export interface DatabaseService {
  ref(path?: string): DatabaseReference;
  /** Resolves as soon as the client is connected. One that pauses between its attempts tries at once. */
  whenConnected(): Promise<void>;
}

export interface StorageReference {
  child(path: string): StorageReference;
  /** `uri` is a file address of the device (or a blob or data address in the browser). */
  putFile(uri: string, options?: { contentType?: string }): Promise<void>;
  getDownloadURL(): Promise<string>;
}

export interface StorageService {
  ref(path?: string): StorageReference;
}

export interface CallableFunctionsService {
  /** Resolves to {data}: the callable's answer. */
  httpsCallable(name: string): (payload?: unknown) => Promise<{ data: unknown }>;
}

/** `data.notificationParams` is JSON text written by whoever sent the message. */
export interface PushMessage {
  data?: Record<string, string>;
}

export interface MessagingService {
  /** Asks the user where needed; resolves to whether messages may be shown. */
  requestPermission(): Promise<boolean>;
  /** Tells the same without asking. */
  hasPermission(): Promise<boolean>;
  /** Registers the device with its system's push service; iPhones give no token before that. */
  registerDevice(): Promise<void>;
  /** Empty in a build that gets no messages. */
  getToken(): Promise<string>;
  deleteToken(): Promise<void>;
  onMessage(listener: (message: PushMessage) => void): () => void;
  /** Messages that arrive while the app is in the background or closed. */
  setBackgroundMessageHandler(handler: (message: PushMessage) => Promise<void>): void;
}

export interface FirebaseServices {
  auth(): AuthService;
  database(): DatabaseService;
  messaging(): MessagingService;
  functions(): CallableFunctionsService;
  storage(): StorageService;
}

// Storage on the device

export interface KeyValueStore {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}

export type LocalDataListener = (value: unknown) => void;

// The rest of the device

export interface Links {
  /** Rejects when no app can open the address. */
  open(url: string): Promise<void>;
  openSettings(): Promise<void>;
}

export interface Clipboard {
  copy(text: string): Promise<void>;
}

export interface Position {
  latitude: number;
  longitude: number;
}

export interface Location {
  /** One fix; asks for permission first, with the given words where the platform shows them. */
  getPosition(options: {
    accuracy?: 'low' | 'balanced' | 'high';
    title?: string;
    message?: string;
  }): Promise<Position>;
}

export type FileKind = 'allFiles' | 'audio' | 'images' | 'pdf' | 'plainText';

export interface Files {
  /** A picker that the user closes rejects with the code "cancelled". */
  pickImages(options: { multiple: boolean }): Promise<string[]>;
  pickDocuments(options: { type: FileKind; multiple: boolean }): Promise<string[]>;
  /** Whether a picker is open. Some are apps of their own, and this one is in the background then. */
  isPicking(): boolean;
  getInfo(uri: string): Promise<{ uri: string; bytes: number; contentType?: string }>;
  /** Saves the address among the user's downloads; resolves to where it lies. */
  download(url: string, file: { name: string; contentType?: string }): Promise<string>;
  /** Scaled down until it just fills the box, proportions kept, never cropped. */
  resizeImage(options: { uri: string; width: number; height: number }): Promise<{ uri: string }>;
  /** The permission that the platform still asks for before files are read; true where it asks for none. */
  requestAccess(words: { title: string; message: string }): Promise<boolean>;
}

export interface Printer {
  printPdf(url: string): Promise<void>;
}

export interface ShownNotification {
  title: string;
  body: string;
  largeIconUrl?: string;
  bigPictureUrl?: string;
  vibrate: boolean;
  /** Comes back when the notification is opened. */
  data: Record<string, unknown>;
}

export interface Notifications {
  createChannel(channel: { id: string; name: string; sound: string }): Promise<void>;
  requestPermission(): Promise<void>;
  show(notification: ShownNotification): Promise<void>;
  /** Gives the data of `show` or, for one that the system has shown by itself, those of the push message. */
  onOpened(listener: (data: Record<string, unknown>) => void): () => void;
  cancelAll(): Promise<void>;
}

export interface DeviceInfo {
  /** Keys: "getBuildId", "getBatteryLevel", "getBrand", "getBuildNumber", "getCarrier", "getDeviceId", "getUniqueId". */
  readonly getters: Record<string, { status: () => boolean; function: () => unknown | Promise<unknown> }>;
}

export interface Network {
  /** "other": a cable, a VPN, or a platform that doesn't tell. */
  getConnection(): Promise<'offline' | 'wifi' | 'data' | 'other'>;
}

export interface Locale {
  /** Such as "es-MX", or "es" where the locale has no country. */
  getDeviceLocale(): string;
  onChange(listener: () => void): () => void;
}

export interface AppState {
  /** Called at each change to the foreground. */
  onActive(listener: () => void): () => void;
}

export interface BackButton {
  /** Latest added first; true takes the press. In the browser: its back button and the Escape key. */
  onPress(handler: () => boolean): () => void;
}

export interface SplashScreen {
  keep(): void;
  hide(): Promise<void>;
}

export interface Digests {
  md5(text: string): string;
  sha256(text: string): string;
  hmacSha256(key: string, text: string, form: 'base64' | 'hex'): Promise<string>;
}

export interface KeepAwake {
  activate(): Promise<void>;
  deactivate(): Promise<void>;
}

/** Sign-in with an outside account. Failures carry `code`: "cancelled", "inProgress", "playServicesNotAvailable". */
export interface SocialSignIn {
  google(): Promise<{ idToken: string }>;
  facebook(): Promise<{ accessToken: string }>;
  /** Ends the sessions that there are. With `revoke`, Google asks for consent anew the next time. */
  signOut(options?: { revoke: boolean }): Promise<void>;
}

export interface InterstitialEvents {
  onLoaded?(): void;
  onOpened?(): void;
  onClicked?(): void;
  /** Also where no ad can be shown, so that what waits for its end goes on. */
  onClosed?(): void;
}

export interface Ads {
  /** Loads and shows one ad over the whole screen. Gives the means to give it up. */
  showInterstitial(events: InterstitialEvents): () => void;
  /** Only in a build with a unit for banners. */
  Banner?: ComponentType<{ size: string }>;
}

/** Phone services that this app's pages never use. Where one is missing, its calls reject. */
export interface PhoneServices {
  /** Resolves once it listens. Tells of one message, or of why none came. */
  listenForSms(listener: (event: { message: string } | { error: string }) => void): Promise<void>;
  vibrate(pattern: number | number[]): void;
  share(content: { url: string; title?: string; message?: string }): Promise<'shared' | 'dismissed'>;
  dismissKeyboard(): void;
}

/** What a camera reports of a code in view. */
export interface CodeRead {
  type: string;
  data: string;
}
