/*
 * Turns a module's description into an HTTP request and its answer into named outputs. Address,
 * headers and parameters are built apart, and each takes its values through `readParam`, which
 * tells users' inputs from literals of the definition. The method then decides where the
 * parameters go: into the address for GET, otherwise into the body as a form or JSON. A missing
 * base address, or an input that can't be part of an address, throws before anything is sent; an
 * answer outside 200 to 299 throws an `ApiError` that keeps it.
 */
import { type HttpAnswer, sendRequest } from '../../core/backend/httpRequest';
import type {
  ApiBaseDefinition,
  ApiField,
  ApiModuleDefinition,
  RequestDefinition,
  RequestParam,
  UnknownRecord,
} from '../../core/model';
import { getValueByPathFromUnknown, setObjectPropByPath, textOf, valueIsObject } from '../../core/values';

interface ApiRequest {
  baseDefinition: ApiBaseDefinition;
  baseInputValues: UnknownRecord;
  baseInputFields?: Record<string, ApiField>;
  inputValues: UnknownRecord;
  module: ApiModuleDefinition;
}

/** An answer with an error status. */
export class ApiError extends Error {
  constructor(readonly response: HttpAnswer) {
    super(`The API answered with status ${response.status}`);
  }
}

/**
 * Sends one request as the module describes it. `response` holds the module's
 * outputs by name; they lie in the whole answer, at paths such as "data.id".
 */
export async function executeRequest(
  request: ApiRequest,
): Promise<{ response: UnknownRecord; rawResponse: HttpAnswer }> {
  const { baseDefinition, module } = request;
  const { requestDefinition = {}, outputFields = {} } = module;
  const method = textOf(module.requestType).toUpperCase();
  // The module's headers come second and replace base headers with exactly the same name.
  const headers = {
    ...buildHeaders(baseDefinition.requestDefinition, request),
    ...buildHeaders(requestDefinition, request),
  };
  const parameters = buildParameters(requestDefinition, request);
  let address = buildAddress(request);
  let body: string | undefined;
  if (Object.keys(parameters).length > 0) {
    if (method === 'GET') {
      address += `?${encodeForm(parameters)}`;
    } else if (requestDefinition.shouldQueryStringRequestBody) {
      headers['Content-Type'] = 'application/x-www-form-urlencoded';
      body = encodeForm(parameters);
    } else {
      headers['Content-Type'] = 'application/json';
      body = JSON.stringify(parameters);
    }
  }

  const rawResponse = await sendRequest(address, { method, headers, body });
  if (rawResponse.status < 200 || rawResponse.status > 299) throw new ApiError(rawResponse);
  // The path "data.id" is read as ["data", "id"] from the whole answer. An output found as
  // undefined is left out; null, 0 and an empty text stay.
  const outputs = Object.entries(outputFields)
    .map(([name, { path }]) => [name, getValueByPathFromUnknown(rawResponse, path.split('.'))])
    .filter(([, value]) => value !== undefined);
  return { response: Object.fromEntries(outputs), rawResponse };
}

/** Inputs are encoded, so that a value such as "../accounts" can't choose another address. */
function buildAddress(request: ApiRequest): string {
  const { baseDefinition, module } = request;
  if (!baseDefinition.baseURL) throw new Error(`The API of module ${module.name} has no address`);
  const segments = (module.requestDefinition?.concatParams ?? []).map((param) => {
    const segment = textOf(readParam(param, request));
    if (param.type === 'value') return segment;
    // Encoding leaves dots alone, and an empty part would address the whole collection.
    if (/^\.{0,2}$/.test(segment)) throw new Error(`Input ${param.value} can't be part of an address`);
    // Slashes are encoded too: "a/b" becomes "a%2Fb" and stays one segment.
    return encodeURIComponent(segment);
  });
  // One closing slash of the base goes, so base "x/", end point "users" and segment "7" give
  // "x/users/7"; an absent end point leaves no double slash.
  return [baseDefinition.baseURL.replace(/\/$/, ''), module.endPoint, ...segments].filter(Boolean).join('/');
}

function buildHeaders({ httpHeaders }: RequestDefinition = {}, request: ApiRequest): Record<string, string> {
  const headers = Object.entries(httpHeaders ?? {}).map(([name, param]) => [
    param.path ?? name,
    textOf(readParam(param, request)),
  ]);
  return Object.fromEntries(headers);
}

function buildParameters(definition: RequestDefinition, request: ApiRequest): UnknownRecord {
  let parameters: UnknownRecord = {};
  for (const [name, param] of Object.entries(definition.requestBody ?? {})) {
    const value = readParam(param, request);
    const isOptional = request.module.inputFields?.[param.value]?.required === false;
    // Only an empty text is dropped, so 0 and false are sent. An empty input that isn't marked as
    // optional is sent as well, unless the definition omits empty ones.
    if (value === '' && (isOptional || definition.shouldOmitEmptyParameters)) continue;
    parameters = setParameter(parameters, (param.path ?? name).split('.'), value) as UnknownRecord;
  }
  return parameters;
}

/** A number among the keys makes a list: "items.0.plan". */
function setParameter(parent: unknown, [key, ...rest]: string[], value: unknown): unknown {
  if (key === undefined) return value;
  // For "items.0.plan" with the value "pro", the calls go down to the value and build upwards: {
  // plan: "pro" }, then a list with that at 0, then an object with the list as `items`. What
  // earlier parameters put at a level is kept.
  const empty = /^\d+$/.test(key) ? [] : {};
  const member = setParameter(getValueByPathFromUnknown(parent, [key]), rest, value);
  return setObjectPropByPath(valueIsObject(parent) ? parent : empty, [key], member);
}

/**
 * An input, or a literal of the definition. Only in a literal do base inputs
 * take their place ("Bearer ${API_KEY}"), never in what users type.
 */
function readParam({ type, value }: Pick<RequestParam, 'type' | 'value'>, request: ApiRequest): unknown {
  const { baseInputFields, baseInputValues, inputValues, module } = request;
  // An input of 0, false or an empty text stands; just null and undefined fall back to the
  // default.
  if (type === 'field') return inputValues[value] ?? module.inputFields?.[value]?.defaultValue ?? '';
  return value.replace(/\$\{([^}]+)\}/g, (_, name: string) =>
    textOf(baseInputValues[name] ?? baseInputFields?.[name]?.defaultValue ?? ''),
  );
}

/** Nested members in brackets: card[number]=…&items[0][plan]=… */
function encodeForm(parameters: UnknownRecord): string {
  // An empty object or list yields no pair at all, as it has no member to name.
  const encode = (name: string, value: unknown): string[] =>
    valueIsObject(value)
      ? Object.entries(value).flatMap(([key, child]) => encode(`${name}[${key}]`, child))
      : [`${encodeURIComponent(name)}=${encodeURIComponent(textOf(value))}`];
  return Object.entries(parameters)
    .flatMap(([name, value]) => encode(name, value))
    .join('&');
}
