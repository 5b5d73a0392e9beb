/**
 * Callers that ask while an answer is still awaited get that same answer: two
 * steps that want the position must not make the system ask the user twice.
 */
export function shareRequest<Options, Result>(request: (options: Options) => Promise<Result>) {
  let running: Promise<Result> | undefined;
  return (options: Options): Promise<Result> => {
    running ??= request(options).finally(() => {
      running = undefined;
    });
    return running;
  };
}
