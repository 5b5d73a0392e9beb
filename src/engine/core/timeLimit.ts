async function waitWithLimit<Result>(
  milliseconds: number,
  work: Promise<Result>,
  atLimit: () => Result,
): Promise<Result> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<void>((resolve) => {
    timer = setTimeout(resolve, milliseconds);
  });
  try {
    return await Promise.race([work, limit.then(atLimit)]);
  } finally {
    clearTimeout(timer);
  }
}

/** Waits for the work, but not longer than this. What comes later has no effect on the wait. */
export const waitAtMost = (milliseconds: number, work: Promise<unknown>): Promise<unknown> =>
  waitWithLimit(milliseconds, work, () => undefined);

export const noAnswer = 'Sin respuesta. Revisa tu conexión a internet.';

/** Work that takes longer counts as failed. */
export const withTimeLimit = <Result>(
  milliseconds: number,
  work: Promise<Result>,
  message = noAnswer,
): Promise<Result> =>
  waitWithLimit(milliseconds, work, () => {
    throw new Error(message);
  });
