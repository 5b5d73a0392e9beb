/** Lasts until its person signs out. What began before they signed in is part of it. */
export interface Session {
  uid?: string;
}

/** Gives the function that tells the present session. Whoever asks first after a sign-out ends the one before. */
export function buildSessions(getUid: () => string | undefined, onEnd: () => void): () => Session {
  let session: Session = {};
  return () => {
    const uid = getUid();
    session.uid ??= uid;
    if (session.uid !== uid) {
      session = { uid };
      onEnd();
    }
    return session;
  };
}
