/*
 * Turns short descriptions of Stripe requests into the records that the engine's types ask for.
 * Each module is written as ModuleWords, and module() expands it, with param() telling inputs from
 * literal values. categories() groups the modules by id and runs twice while apis is built, for an
 * inner and an outer definition that differ in what retrieving a customer gives back.
 * stripeModule() looks modules up in the outer one.
 */
import type { ApiDefinition, ApiField, ApiModuleDefinition, RequestParam } from '../../engine/core/model';

/** The outside web APIs that steps call by module: one, the Stripe REST API. All that calls it stands in `unused/`. */

const field = (label: string, type: 'string' | 'number' = 'string', required = true): ApiField => ({
  defaultValue: '',
  helpText: '',
  label,
  required,
  type,
});

/**
 * The short form of a module. Names in path and body refer to keys of inputs, but as plain
 * strings, which the compiler doesn't compare: an input such as suscriptionId must be renamed in
 * both places at once.
 */
interface ModuleWords {
  name: string;
  /**
   * One space parts the method from the endpoint. module() splits there and keeps two parts, so a
   * second space would cut the endpoint short.
   */
  request: `${'GET' | 'POST' | 'DELETE'} ${string}`;
  /** Path parts after the address: ":customerId" is an input's value, "sources" the word itself. */
  path?: string[];
  inputs: Record<string, ApiField>;
  /** Place in the body -> input; a text after "=" is sent as it stands. */
  body?: Record<string, string>;
  /**
   * Output name -> place in the answer, as in id -> "data.id".
   */
  outputs: Record<string, string>;
}

/**
 * Places whose outputs get the type 'object'. The whole text is compared, so "data.id" is still a
 * 'string'. A new output that holds a list or an object needs its place here.
 */
const objects = ['data', 'data.data', 'data.subscriptions.data'];
/**
 * "=100" gives the value '100', still as text, and "planId" gives a reference to the field planId.
 */
const param = (value: string): Pick<RequestParam, 'type' | 'value'> =>
  value.startsWith('=') ? { type: 'value', value: value.slice(1) } : { type: 'field', value };

/**
 * Path and body mark opposite things, ":" an input and "=" a literal, so path parts are rewritten
 * for param(): ":customerId" becomes "customerId", a field, and "sources" becomes "=sources", a
 * value. A place in the body loses its dots as a key but keeps them in its path: "items.0.plan" is
 * stored under items0plan. Two places that differ only in their dots would overwrite each other.
 * Without path or body, the keys that belong to them are left out.
 */
function module({ name, request, path, inputs, body, outputs }: ModuleWords): ApiModuleDefinition {
  const [requestType, endPoint] = request.split(' ');
  return {
    endPoint,
    inputFields: inputs,
    name,
    outputFields: Object.fromEntries(
      Object.entries(outputs).map(([output, place]) => [
        output,
        { path: place, type: objects.includes(place) ? 'object' : 'string' },
      ]),
    ),
    requestDefinition: {
      ...(path && {
        concatParams: path.map((part) => param(part.startsWith(':') ? part.slice(1) : `=${part}`)),
      }),
      ...(body && {
        requestBody: Object.fromEntries(
          Object.entries(body).map(([place, value]) => [
            place.replaceAll('.', ''),
            { path: place, ...param(value) },
          ]),
        ),
        shouldQueryStringRequestBody: true,
      }),
      shouldOmitEmptyParameters: false,
    },
    requestType,
  };
}

/**
 * One object that several modules hold, in both sets of categories. A change made to it in place
 * would show in all of them.
 */
const customerId = field('customerId');
const id = { id: 'data.id' };

/**
 * The outputs come from the caller because the two definitions in apis ask for different ones of
 * the same request.
 */
const customer = (outputs: Record<string, string>) =>
  module({
    name: 'Retrieve a customer',
    request: 'GET customers',
    path: [':customerId'],
    inputs: { customerId },
    outputs,
  });

/**
 * The keys are the ids by which modules are looked up, so they have to stay as they are. A module
 * id may stand in one category only, since stripeModule() takes the first match.
 */
const categories = (retrieveCustomer: ApiModuleDefinition) => ({
  apic_4r4bq4MogtRtgPZCzqbByi: {
    modules: {
      '-Lx6cnw7HAl_xH2llrTN': module({
        name: 'Create a subscription',
        request: 'POST subscriptions',
        inputs: { customer: field('customer'), planId: field('planId') },
        body: { customer: 'customer', 'items.0.plan': 'planId' },
        outputs: id,
      }),
      '-Lx6e0_nyKQqPdTv32D_': module({
        name: 'Cancel a subscription',
        request: 'DELETE subscriptions',
        path: [':suscriptionId'],
        inputs: { suscriptionId: field('suscriptionId') },
        outputs: id,
      }),
      '-Lx6eePqs2s2BEjctxSe': module({
        name: 'List subscriptions',
        request: 'GET subscriptions',
        inputs: { customer: field('customer', 'string', false) },
        body: { customer: 'customer', limit: '=100' },
        outputs: { list: 'data.data' },
      }),
    },
    name: 'Subscriptions',
  },
  apic_5nV43MLeRhjDcAbDnpVs1M: {
    modules: {
      '-Lx2n4UO47tQJYoxHHfR': retrieveCustomer,
      '-Lx2nrcZKfyuvfbWhYfn': module({
        name: 'Create a customer',
        request: 'POST customers',
        inputs: { customerName: field('customerName', 'string', false), email: field('email') },
        body: { email: 'email', name: 'customerName' },
        outputs: id,
      }),
    },
    name: 'Customers',
  },
  apic_8N4827M8RVkgRBoQ7qVEWH: {
    modules: {
      '-LwZMBO9x1OjMlSv-mn7': module({
        name: 'Retrieve a plan',
        request: 'GET plans',
        path: [':planId'],
        inputs: { planId: field('planId') },
        outputs: { plan: 'data' },
      }),
    },
    name: 'Plans',
  },
  apic_bGEaamPboiRoR1YYkranZm: {
    modules: {
      '-Lx3BeL-MhrUr1TRNJIe': module({
        name: 'Create a card token',
        request: 'POST tokens',
        inputs: {
          address_zip: field('address_zip', 'string', false),
          card_cvc: field('card_cvc'),
          cardholder: field('cardholder'),
          exp_month: field('exp_month', 'number'),
          exp_year: field('exp_year', 'number'),
          number: field('number', 'number'),
        },
        body: {
          'card.address_zip': 'address_zip',
          'card.cvc': 'card_cvc',
          'card.exp_month': 'exp_month',
          'card.exp_year': 'exp_year',
          'card.name': 'cardholder',
          'card.number': 'number',
        },
        outputs: { token: 'data.id' },
      }),
    },
    name: 'Tokens',
  },
  apic_fV9C2LMHhEVU6nxfhJCNsg: {
    modules: {
      '-Lx3DoO4mW5VUrrGAn77': module({
        name: 'Create a card',
        request: 'POST customers',
        path: [':customerId', 'sources'],
        inputs: { customerId, source: field('source') },
        body: { source: 'source' },
        outputs: id,
      }),
      '-Lx6ap3HH7gvBqIpw8Ow': module({
        name: 'List all cards',
        request: 'GET customers',
        path: [':customerId', 'sources'],
        inputs: { customerId },
        outputs: { list: 'data.data' },
      }),
      '-Lx6c1QaZgIDQLRySCCM': module({
        name: 'Delete a card',
        request: 'DELETE customers',
        path: [':customerId', 'sources', ':cardId'],
        inputs: { cardId: field('cardId'), customerId },
        outputs: id,
      }),
    },
    name: 'Cards',
  },
  apic_g5wYLyKBYQYDAn3pzFxjS1: {
    modules: {
      '-Lx3Ezsx7nQCYuHyu7ZP': module({
        name: 'Create a PaymentIntent',
        request: 'POST payment_intents',
        inputs: {
          amount: field('amount', 'number'),
          currency: field('currency'),
          customerId,
          payment_method: field('payment_method'),
        },
        body: {
          amount: 'amount',
          currency: 'currency',
          customer: 'customerId',
          payment_method: 'payment_method',
        },
        outputs: id,
      }),
      '-Lx3G8uwi_u4zISmzz2X': module({
        name: 'Confirm a PaymentIntent',
        request: 'POST payment_intents',
        path: [':paymentIntentId', 'confirm'],
        inputs: { paymentIntentId: field('paymentIntentId') },
        outputs: id,
      }),
    },
    name: 'PaymentIntents',
  },
});

/**
 * The single quotes keep ${API_KEY} in the text as a placeholder, under the same name as the key
 * in configInputs. Without "as const", the type would widen from 'value' to string.
 */
const address = {
  baseURL: 'https://api.stripe.com/v1',
  requestDefinition: {
    httpHeaders: {
      Authorization: { path: 'Authorization', type: 'value' as const, value: 'Bearer ${API_KEY}' },
    },
    shouldOmitEmptyParameters: false,
  },
};
/**
 * Spread into both levels of the definition. updateTimeStamp stays outside, since each level has
 * its own.
 */
const common = {
  configInputs: { API_KEY: field('API_KEY') },
  createTimeStamp: 1578091371033,
  creationTimeStamp: 1576862784611,
  current: false,
  description: '',
};

/**
 * Both the key in apis and the apiId that stripeModule() returns, which have to be equal.
 */
const stripe = '-LwZL8a6KRjIHP-lHSpH';

/**
 * Built as the module loads, so the constants it uses must stand above it.
 */
export const apis: Record<string, ApiDefinition> = {
  [stripe]: {
    definition: {
      // Requests take the address and the header from here, the modules from below.
      baseDefinition: {
        baseDefinition: address,
        ...address,
        ...common,
        modulesCategories: categories(customer({ id: 'data.id', name: 'data.name' })),
        updateTimeStamp: 1578092354203,
      },
      baseURL: '',
      ...common,
      modulesCategories: categories(
        customer({
          data: 'data',
          id: 'data.id',
          name: 'data.name',
          subscriptions: 'data.subscriptions.data',
        }),
      ),
      updateTimeStamp: 1592435597333,
    },
    generalInformation: {
      access: 'public',
      category: 'payments',
      description: 'an stripe api connection',
      name: 'Stripe',
      role: 'no-relation',
    },
    versionNumber: 26,
  },
};

/** A step that calls a module keeps a copy of it. */
export function stripeModule(moduleId: string) {
  // Without categories, the search runs over an empty list and ends in the error below.
  const modules = Object.values(apis[stripe].definition.modulesCategories ?? {}).map((one) => one.modules);
  // find gives the category's whole record of modules, and the index after it takes out the one
  // module.
  const found = modules.find((some) => some?.[moduleId])?.[moduleId];
  if (!found) throw new Error(`Stripe has no module ${moduleId}`);
  // The copy is shallow: the input fields, output fields and request definition are still the
  // objects in apis, so a change inside them would reach every other copy.
  return { apiId: stripe, apiName: 'Stripe', moduleId, ...found };
}
