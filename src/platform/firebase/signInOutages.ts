/**
 * At each start the client asks the sign-in service for the user. It ends the stored session for good upon any
 * failure but that of the network, so also upon a 503 in a bad moment. Accounts, passwords and sessions are refused
 * with 400: an answer above that counts as a failure of the network. The client has no place for this but `fetch`,
 * and Node's takes it once, when it loads. So this file is imported before it.
 */
const { fetch } = globalThis;

/** The local backend has their names in its own addresses. */
const signInServices = /^https?:\/\/([^/]+\/)?(identitytoolkit|securetoken)\.googleapis\.com\//;

globalThis.fetch = async (...request) => {
  const answer = await fetch(...request);
  if (answer.status > 400 && signInServices.test(String(request[0]))) {
    throw new Error(`The sign-in service answered with ${answer.status}`);
  }
  return answer;
};
