import { settings } from '../../src/settings';
import type { Store } from '../store';
import type { Path } from '../tree';

/** One of the apps of a project. */
export interface App {
  projectId: string;
  appId: string;
}

/** Where the store keeps an app's members. */
export const membersOf = ({ projectId, appId }: App): Path => [
  'database',
  'projects',
  projectId,
  'apps',
  appId,
  'members',
];

export const isMember = (store: Store, app: App, uid: string): boolean =>
  store.get(...membersOf(app), uid) !== null;

/** As in the database's rules: a member of the administrators' app. */
export const isAdministrator = (store: Store, projectId: string, uid: string): boolean =>
  isMember(store, { projectId, appId: settings.adminAppId }, uid);
