import type { FunctionType } from '../contract';
import { userRecord } from './userRecord';

export const isLoggedIn: FunctionType<never, 'isLoggedIn' | 'isNotLoggedIn'> = ({ report, processor }) => {
  const user = processor.root.firebase.auth().currentUser;
  return user ? report('isLoggedIn', userRecord(user)) : report('isNotLoggedIn');
};
