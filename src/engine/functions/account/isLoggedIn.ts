import type { FunctionType } from '../contract';
import { userRecord } from './userRecord';

export const isLoggedIn: FunctionType<never, 'isLoggedIn' | 'isNotLoggedIn'> = ({
  functionId,
  callbacks,
  executeProcesses,
  processor,
}) => {
  const user = processor.root.firebase.auth().currentUser;
  return user
    ? executeProcesses(functionId, callbacks.isLoggedIn, userRecord(user))
    : executeProcesses(undefined, callbacks.isNotLoggedIn);
};
