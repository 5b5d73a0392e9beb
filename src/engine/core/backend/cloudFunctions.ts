/*
 * Builds a table of functions that reach the backend's callables by name. Each entry is used in
 * two steps: it takes the callable service and returns a function that takes the payload, so the
 * table holds no service and can be built when the module loads. The callable is looked up on the
 * service at each call, and the answer is reduced to its `data`.
 */
import type { CallableFunctionsService } from '../../../platform/contracts';

/**
 * The answer is unknown on purpose of the type: nothing here checks its shape, so the caller has
 * to do that before using it.
 */
type CloudFunction = (service: CallableFunctionsService) => (payload?: unknown) => Promise<unknown>;

/** Resolves to what the callable answers; a failed call rejects. */
export const generateCloudFunctionCall =
  (service: CallableFunctionsService, name: string) =>
  async (payload?: unknown): Promise<unknown> =>
    (await service.httpsCallable(name)(payload)).data;

/**
 * Fixes the name and leaves the service open. The string is what the backend is asked for, while
 * the key in the table is only this program's word for it: `executeAppProcessCloud` asks for
 * "executeAppProcess". Renaming a key is a local change, changing a string calls something else.
 */
const callable =
  (name: string): CloudFunction =>
  (service) =>
    generateCloudFunctionCall(service, name);

/** The callables of the platform's backend. Two are called differently there. */
export const cloudFunctions = {
  verifyUserIsAdmin: callable('verifyUserIsIsAdmin'),
  processAPIRequest: callable('processAPIRequest'),
  verifyUserIsIsDeveloper: callable('verifyUserIsIsDeveloper'),
  fixCompativilityIssues: callable('fixCompativilityIssues'),
  getAppTemplatesToReview: callable('getAppTemplatesToReview'),
  getProjectSubscription: callable('getProjectSubscription'),
  getProjectsSubscriptions: callable('getProjectsSubscriptions'),
  rendererRequestLogAuth: callable('rendererRequestLogAuth'),
  appDeploymentsGetInitialInformation: callable('appDeploymentsGetInitialInformation'),
  appDeploymentsCreateRequest: callable('appDeploymentsCreateRequest'),
  getProductionAppMembers: callable('getProductionAppMembers'),
  saveProductionAppMember: callable('saveProductionAppMember'),
  deleteProductionAppMember: callable('deleteProductionAppMember'),
  rendererSignIn: callable('rendererSignIn'),
  rendererLogIn: callable('rendererLogIn'),
  getFirebaseClientConnection: callable('getFirebaseClientConnection'),
  appDeploymentsUpdateConfig: callable('appDeploymentsUpdateConfig'),
  appDeploymentsGetAllCurrentRequests: callable('appDeploymentsGetAllCurrentRequests'),
  appDeploymentsGetAllErrorRequests: callable('appDeploymentsGetAllErrorRequests'),
  appDeploymentsGetAllDoneRequests: callable('appDeploymentsGetAllDoneRequests'),
  appDeploymentsRemoveCacheRequest: callable('appDeploymentsRemoveCacheRequest'),
  executeAppProcessCloud: callable('executeAppProcess'),
  rendererUpdateCloudMessageToken: callable('rendererUpdateCloudMessageToken'),
  generateCloudMessage: callable('generateCloudMessage'),
  saveCustomerCloudProcess: callable('saveCustomerCloudProcess'),
  saveMemberData: callable('saveMemberData'),
  rendererChangeMyPassword: callable('rendererChangeMyPassword'),
  renderForgetPassword: callable('renderForgetPassword'),
};
