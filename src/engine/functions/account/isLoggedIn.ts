import type { FunctionType } from '../contract';
import { userRecord } from './userRecord';

/** Whoever is still being registered as a member isn't: if that fails, they are signed out. */
export const isLoggedIn: FunctionType<never, 'isLoggedIn' | 'isNotLoggedIn'> = ({ report, processor }) => {
  const { firebase, getSession } = processor.root;
  const user = firebase.auth().currentUser;
  return user && getSession().phase !== 'signingIn'
    ? report('isLoggedIn', userRecord(user))
    : report('isNotLoggedIn');
};
