/**
 * How long anything is waited for, in milliseconds. Each is read when a wait
 * begins, so that a test can shorten it.
 */
export const timeLimits = {
  /** The database, the cloud and the file storage: without a connection they keep their answer back. */
  answer: 20_000,
  /** A change that is still unanswered after this is waiting: it goes on, and the user is told so. */
  change: 20_000,
  /** A connection to the database is usually a moment away: after the start, or when the app wakes up. */
  connection: 5000,
  /** After so long away from the front the line to the database may be dead. */
  unwatchedLine: 30_000,
  /** A request to an outside service. */
  request: 30_000,
  position: 15_000,
  /** After this a notification appears without its picture. */
  notificationPicture: 10_000,
  /** After this the loader offers a way out. */
  loader: 20_000,
  /** The pause before the next try of what is tried until it holds. */
  retry: 3000,
  /** The pause before a lost line to the local push service is opened again. */
  reconnect: 2000,
  /** The time that a camera which has only just opened gets before the second try at a photo. */
  cameraStart: 700,
  /** After this the waiting page of the start says that it takes long. */
  quietStart: 4000,

  // What the start can do without
  profileAtStart: 5000,
  membership: 2000,
  fonts: 2000,
  sdkSettings: 1000,
};

export const noAnswer = 'Sin respuesta. Revisa tu conexión a internet.';

const fail = (): never => {
  throw new Error(noAnswer);
};

/** In the place of `atLimit`: for work that one can do without. */
export const goOn = (): undefined => undefined;

/**
 * Runs this after so long in front, and gives a way to call it off. Behind another app Android runs no timer, and
 * upon the return all that are due, before any answer can come. In ten parts, such an absence counts as one at most.
 */
export function afterTimeInFront(milliseconds: number, run: () => void): () => void {
  let parts = 10;
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    timer = setTimeout(() => (--parts > 0 ? wait() : run()), milliseconds / 10);
  };
  wait();
  return () => clearTimeout(timer);
}

/** The result of the work or, where it takes longer, what `atLimit` gives: by default a failure. */
export async function withTimeLimit<Result, Otherwise = never>(
  limit: keyof typeof timeLimits,
  work: Promise<Result>,
  atLimit: () => Otherwise = fail,
): Promise<Result | Awaited<Otherwise>> {
  let callOff = () => {};
  const end = new Promise<void>((resolve) => {
    callOff = afterTimeInFront(timeLimits[limit], resolve);
  });
  try {
    return await Promise.race([work, end.then(atLimit)]);
  } finally {
    callOff();
  }
}
