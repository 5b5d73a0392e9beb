import type { Run } from './runs';

/** Lasts until its person signs out, or the service signs them out. What began before they signed in is part of it. */
export interface Session {
  uid?: string;
  /** The latest run that has signed its person in. The attempts before it are overtaken. */
  openedBy?: Run;
  /** With which the device is registered for its person's push messages. */
  messageToken?: string;
  /** While a step is at it. If the session ends then, it is that step's outcome which tells the user and leads on. */
  phase?: 'signingIn' | 'signingOut';
}

/** Gives the function that tells the present session. Whoever asks first after a sign-out ends the one before. */
export function buildSessions(
  getUid: () => string | undefined,
  onEnd: (ended: Session) => void,
): () => Session {
  let session: Session = {};
  return () => {
    const uid = getUid();
    session.uid ??= uid;
    if (session.uid !== uid) {
      const ended = session;
      session = { uid };
      onEnd(ended);
    }
    return session;
  };
}
