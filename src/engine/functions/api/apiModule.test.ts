// biome-ignore-all lint/suspicious/noTemplateCurlyInString: definitions write shared inputs like this
import http from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { callStep } from '../../../../test/engine/steps';
import { buildMemoryStore } from '../../../../test/memoryStore';
import type { ApiDefinition, ApiModuleDefinition } from '../../core/model';
import { apiModule } from './apiModule';

/** Answers with the customer, or refuses it; keeps what it was sent. */
let requests: { line: string; key?: string; type?: string; body: string }[] = [];
/**
 * Each request is noted before it is answered, so refused ones can be checked too. An address
 * containing "unknown" gets a 404, any other the same customer.
 */
const server = http.createServer(async (request, response) => {
  let body = '';
  for await (const part of request) body += part;
  const { authorization: key, 'content-type': type } = request.headers;
  requests.push({ line: `${request.method} ${request.url}`, key, type, body });
  response.statusCode = request.url?.includes('unknown') ? 404 : 200;
  response.end(JSON.stringify(response.statusCode === 404 ? { error: 'No such customer' } : { id: 'cus_1' }));
});
// Port 0 lets the system pick a free port, which `call` reads from the server once it is
// listening.
beforeAll(() => new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve)));
afterAll(() => new Promise((resolve) => server.close(resolve)));

/**
 * The map lies under the store, so tests can set and read stored values without going through the
 * module.
 */
const stored = new Map<string, string>();
const store = buildMemoryStore(stored);
// Runs before each test because one of them writes new base inputs, which would otherwise reach
// the next.
beforeEach(() => {
  requests = [];
  stored.set('customBaseInputs:app_1', '{"API_KEY":"sk_stored"}');
});

const field = (value: string) => ({ type: 'field' as const, value });
/**
 * The output paths start at `data` because the answer's body is wrapped together with its status.
 */
const customer: ApiModuleDefinition = {
  name: 'Retrieve a customer',
  endPoint: 'customers',
  requestType: 'GET',
  inputFields: { customerId: { required: true } },
  outputFields: { id: { path: 'data.id' }, name: { path: 'data.name' } },
  requestDefinition: { concatParams: [field('customerId')] },
};
/**
 * The keys of `requestBody` are just labels. `path` decides where a value goes: "card.number" is
 * sent as "card[number]" in a form.
 */
const card: ApiModuleDefinition = {
  name: 'Create a card',
  endPoint: 'tokens',
  requestType: 'POST',
  inputFields: { number: { required: true }, zip: { required: false } },
  requestDefinition: {
    shouldQueryStringRequestBody: true,
    requestBody: {
      cardnumber: { path: 'card.number', ...field('number') },
      cardzip: { path: 'card.zip', ...field('zip') },
      limit: { type: 'value', value: '100' },
    },
  },
};

/**
 * Calls a module as a step would. `module` is the copy held by the step, while `moduleId` points
 * to one in the API's catalogue. "payments" is the one API that can be found.
 */
const call = (module: Partial<ApiModuleDefinition>, inputs = {}, moduleId?: string, apiId = 'payments') => {
  const { port } = server.address() as AddressInfo;
  // Plain text in single quotes: the module fills in the key when it sends the request, here as
  // "Bearer sk_stored".
  const header = { path: 'Authorization', type: 'value' as const, value: 'Bearer ${API_KEY}' };
  const api: ApiDefinition = {
    baseInputValues: { API_KEY: 'sk_default' },
    definition: {
      configInputs: { API_KEY: { required: true } },
      baseDefinition: {
        baseURL: `http://127.0.0.1:${port}/v1`,
        requestDefinition: { httpHeaders: { Authorization: header } },
      },
      modulesCategories: { tokens: { modules: {} }, customers: { modules: { customer } } },
    },
  };
  return callStep(apiModule(store), inputs, {
    moduleDefinition: { name: 'Own copy', ...module, moduleId, apiId },
    root: { getAPIInformationById: (id) => (id === 'payments' ? api : undefined) },
  });
};

test('the newest module, the key of this device, and the outputs by name', async () => {
  // The step's own copy has no address or request type, so the request can succeed only with the
  // catalogue's definition of "customer".
  const { outcomes } = await call({}, { customerId: 'cus_1' }, 'customer');
  // The answer holds no name. `toEqual` treats a missing key and an undefined one alike.
  expect(outcomes).toEqual([['success', { id: 'cus_1' }]]);
  expect(requests).toMatchObject([{ line: 'GET /v1/customers/cus_1', key: 'Bearer sk_stored' }]);
});

test('what users type is sent as it stands, in the form that the API reads', async () => {
  // The "&" would split the field in two if it weren't encoded, and "${API_KEY}" must not be
  // filled in as it is in the header, or a typed text could draw out the key.
  const { outcomes } = await call(card, { number: '42&x=${API_KEY}', zip: '' });
  // Without outputs of its own, the module hands on the whole answer.
  expect(outcomes).toEqual([['success', { data: { id: 'cus_1' }, status: 200 }]]);
  const [{ type, body }] = requests;
  expect(type).toBe('application/x-www-form-urlencoded');
  // Parsing the body decodes it again, so the typed text is compared character by character.
  expect([...new URLSearchParams(body)]).toEqual([
    ['card[number]', '42&x=${API_KEY}'],
    ['limit', '100'],
  ]);
});

test('a number in the path of a parameter makes a list', async () => {
  const requestBody = { plan: { path: 'items.0.plan', ...field('number') } };
  // This `requestDefinition` replaces the card's whole one, including its wish for a form, so the
  // body is sent as JSON.
  await call({ ...card, requestDefinition: { requestBody } }, { number: 'gold' });
  expect(JSON.parse(requests[0].body)).toEqual({ items: [{ plan: 'gold' }] });
});

// Encoding turns "../accounts?x" into one harmless path segment. It leaves ".." as it is, which
// would lead from "/v1/customers/" up to "/v1/", so no request may go out at all.
test.each<[string, string | undefined, string[]]>([
  ['is encoded', '../accounts?x', ['GET /v1/customers/..%2Faccounts%3Fx']],
  ['can’t lead upwards', '..', []],
  ['can’t be left out', undefined, []],
])('an input in the address %s', async (_, customerId, lines) => {
  await call(customer, { customerId });
  expect(requests.map(({ line }) => line)).toEqual(lines);
});

test('an answer can bring new values for all later calls', async () => {
  // LAST takes the status, 200, and stays a number. API_KEY points to an output that the answer
  // doesn't have, so the stored key must survive.
  await call(
    { ...customer, baseInputsUpdater: { LAST: { outputValue: 'status' }, API_KEY: { outputValue: 'none' } } },
    {
      customerId: 'cus_1',
    },
  );
  expect(JSON.parse(stored.get('customBaseInputs:app_1')!)).toEqual({ API_KEY: 'sk_stored', LAST: 200 });
});

const noType = 'Request type should be defined on module Own copy';
// The value differs with the cause: the API's own error body, nothing for an unknown API, or a
// message naming the module.
test.each([
  ['the API refuses', () => call(customer, { customerId: 'unknown' }), { error: 'No such customer' }],
  ['the API is not in the catalogue', () => call(customer, {}, undefined, 'search'), undefined],
  ['the module has no request type', () => call({ requestType: null }), noType],
])('`error` when %s', async (_, run, value) => {
  expect((await run()).outcomes).toEqual([['error', value]]);
});
