import type { FunctionType } from '../contract';

/**
 * Runs the outcome named by the key of the first case whose value is the given
 * one: a case can be called "Recarga" and stand for "Porcentaje".
 */
const switchCase: FunctionType<'case' | 'value', string> = async ({
  entryVars: { case: cases, value },
  report,
}) => {
  if (typeof cases !== 'object') return undefined;
  const match = Object.entries(cases ?? {}).find(([, caseValue]) => caseValue === value);
  if (!match) return report('onDefault');
  await report(match[0], value);
  return value;
};

export { switchCase as switch };
