/*
 * Builds the processes that find or create a Stripe customer, add a card to it and tell whether
 * its subscription is active. They are linked by the member field 'stripe id': the customer check
 * stores it, and the other two read it, so that check has to come first. Adding a card takes two
 * calls, one that turns the card into a token and one that attaches the token to the customer.
 * Loose steps after that record the payment check and the level of the subscription.
 */
import { stripeModule } from '../apis';
import { field } from '../controlNames/kinds';
import { change, hideLoader, ifEmpty, ifTrue } from '../steps/shared/common';
import { keepInMember } from '../steps/shared/database';
import { convert, formatTime } from '../steps/shared/values';
import {
  answer,
  contentOf,
  type Inputs,
  input,
  now,
  type Outcomes,
  operator,
  outputOf,
  processBody,
  runProcess,
  type Step,
  type StepId,
  step,
  text,
  userData,
  userEmail,
  userName,
} from '../vocabulary';

/**
 * Payment cards, kept with Stripe. No page has the fields that these steps read,
 * and no phone holds the key that Stripe asks for.
 */

export const paymentCardFields = {
  number: field('3b4763fd-af6a-11ea-9d8d-b5cd3eda5f56'),
  securityCode: field('3b476401-af6a-11ea-9d8d-b5cd3eda5f56'),
  expiry: field('3b476403-af6a-11ea-9d8d-b5cd3eda5f56'),
  postalCode: field('3b476406-af6a-11ea-9d8d-b5cd3eda5f56'),
  holder: field('3b476409-af6a-11ea-9d8d-b5cd3eda5f56'),
};

/**
 * The texts under inputs and outcomes are the keys that callers and answers use. 'as const' keeps
 * them as literal types, so that 'Exito' is more to the compiler than just a string.
 */
const signatures = {
  checkStripeCustomer: {
    id: 'appp_6y4vYp5FvNVKQ8r5orYKV4',
    name: 'Verificar usuario en Stripe',
    inputs: [],
    outcomes: ['Error', 'Exito'],
  },
  addCard: {
    id: 'appp_8bYxE4fa3fiuNGhKj1c12R',
    name: 'Agregar tarjeta',
    inputs: ['CP', 'Codigo de seguridad', 'Numero de tarjeta', 'Titular', 'Vencimiento'],
    outcomes: ['Error', 'Exito'],
  },
  checkStripeSubscription: {
    id: 'appp_trywZFPRsLW8fU5LzraUq8',
    name: 'Verificar suscripción',
    inputs: [],
    outcomes: ['Activa', 'Vencida'],
  },
} as const;

/**
 * Gives the Stripe calls one shape. The module goes into the options as moduleDefinition, apart
 * from the inputs, which are what the call itself sends.
 */
const callStripe = (
  id: StepId,
  moduleId: string,
  inputs: Inputs<'apiModule'>,
  outcomes: Outcomes<'apiModule'>,
) => step(id, 'apiModule', inputs, outcomes, { moduleDefinition: stripeModule(moduleId) });

/**
 * A binding that is read when a step runs, not a fixed value. That is why the answer after a new
 * customer has been stored can use it as well.
 */
const customerId = userData('stripe id');
/**
 * Stripe's reply to the creation. Its 'id' is written to 'stripe id', and the answer waits for
 * that write.
 */
const newCustomer = outputOf('func_noBeULdn3W7Hd8pLR4hnPe');

/** The customer whose cards these are; Stripe makes one for whoever has none. */
const checkCustomer = processBody(signatures.checkStripeCustomer, [
  ifEmpty(
    'func_iME1tvVFvJYJR41yB8uTQb',
    customerId,
    [
      callStripe(
        newCustomer.id,
        '-Lx2nrcZKfyuvfbWhYfn',
        { email: userEmail, customerName: userName },
        {
          success: [
            keepInMember('func_35s5Kad2rNSDiqE7ej5CiL', 'stripe id', newCustomer.at('id'), {
              then: [answer('func_wtrz9EcCExWrcweYezYBBj', 'Exito', customerId)],
            }),
          ],
          error: [answer('func_cX1CoTCkQuJEcvtuCv9EM5', 'Error', text('Error al crear el cliente'))],
        },
      ),
    ],
    [answer('func_8cMfJZiqJnK6eJWK7Hzby5', 'Exito', customerId)],
  ),
]);

/**
 * The typed number without its spaces: '1234 5678' becomes '12345678'.
 */
const cardNumber = outputOf('func_bEJMSww7KUWFmptS3DYf9u');
const month = outputOf('func_jZ4FJEs4XzBrFQYNab3Qve');
const year = outputOf('func_8yWmMAkbT5K1fzwhSYn15n');
/**
 * Stands for the card in the second call, which receives this token and the customer's id but not
 * the card number.
 */
const cardToken = outputOf('func_78FVjhL4GnpCVNhFt1tS9i');

/**
 * Takes one part out of Vencimiento, which has to be written as MM/YY: '08/27' gives '08' with the
 * pattern 'MM' and '27' with 'YY'.
 */
const expiry = (id: StepId, pattern: string, note: string) =>
  formatTime(id, input('Vencimiento'), pattern, { from: 'MM/YY', note });

/**
 * Number, month and year are prepared first, since the token call reads their outputs. Each
 * failing call answers Error with its own text, so the caller can tell at which stage it stopped.
 * Exito is answered only once the card is attached, and that needs a stored 'stripe id'.
 */
const addCard = processBody(signatures.addCard, [
  convert(cardNumber.id, input('Numero de tarjeta'), 'string', 'noSpaces', {
    note: 'Tarjeta sin espacios',
  }),
  expiry(month.id, 'MM', 'Mes'),
  expiry(year.id, 'YY', 'Año'),
  callStripe(
    cardToken.id,
    '-Lx3BeL-MhrUr1TRNJIe',
    {
      address_zip: input('CP'),
      card_cvc: input('Codigo de seguridad'),
      cardholder: input('Titular'),
      exp_month: month.value,
      exp_year: year.value,
      number: cardNumber.value,
    },
    {
      success: [
        callStripe(
          'func_9ruvZcudAWP91Dy3Hf7BBw',
          '-Lx3DoO4mW5VUrrGAn77',
          { customerId, source: cardToken.at('token') },
          {
            success: [answer('func_kMTCvscjKKVR8M6gPZ91pj', 'Exito')],
            error: [
              answer('func_2HQDBmBvCSaaFkmHVheuEu', 'Error', text('Error al asociar la tarjeta al cliente')),
            ],
          },
        ),
      ],
      error: [answer('func_eVFQbj7vwQtXEmRQkRivRZ', 'Error', text('Error al tokenizar la tarjeta'))],
    },
  ),
]);

/**
 * The customer as Stripe returns it, including the list of subscriptions.
 */
const customer = outputOf('func_d4Ut3VKb4zCDAYTYA5sphr');

/**
 * Judges by the first subscription in the list. The status 'active' answers Activa; every other
 * one, such as 'past_due' or 'trialing', answers Vencida, and so does a customer without
 * subscriptions.
 */
const checkSubscription = processBody(signatures.checkStripeSubscription, [
  callStripe(
    customer.id,
    '-Lx2n4UO47tQJYoxHHfR',
    { customerId },
    {
      success: [
        ifTrue(
          'func_e3yAgaEhhWeVf1pmBr8Hjv',
          [customer.at('subscriptions.0.status'), '==', text('active')],
          [answer('func_owiiR9kzsqu7HcPSNAYVsK', 'Activa')],
          [answer('func_o8jH5hCVtU49fe5mpJucc9', 'Vencida')],
        ),
      ],
    },
  ),
]);

/**
 * Stores the level as text. Steps that must wait for the write go into then, which may be left
 * out.
 */
const setLevel = (id: StepId, level: string, then?: Step[]) =>
  keepInMember(id, 'suscripcion', text(level), { then });

/**
 * The card is added inside Exito of the customer check, because addCard relies on the id which
 * that check has stored. In the next chain the time of the payment check is written before
 * 'premium', and the loader and the fields are dealt with after both writes. The last step
 * subtracts that stored time from now, which gives the time passed since the check.
 */
export const unusedCards = {
  processes: [checkCustomer, addCard, checkSubscription],
  steps: [
    runProcess('func_f5q4mut5BYao6tVHh1ggpw', signatures.checkStripeCustomer, undefined, {
      Exito: [
        runProcess('func_goVhfokCtbLpBe6Jr8RNKe', signatures.addCard, {
          CP: contentOf(paymentCardFields.postalCode),
          'Codigo de seguridad': contentOf(paymentCardFields.securityCode),
          'Numero de tarjeta': contentOf(paymentCardFields.number),
          Titular: contentOf(paymentCardFields.holder),
          Vencimiento: contentOf(paymentCardFields.expiry),
        }),
      ],
    }),
    keepInMember('func_jAR1D435r5or5vzrSxrPVf', 'verificacion de pago', now, {
      then: [
        setLevel('func_mdf1VmYCtuua6vyxAWoM3E', 'premium', [
          hideLoader('func_25GeMzFXdzbfU8FQMN65FV'),
          change('func_aHRZYTL5MiLdHWJPqUmYF3', paymentCardFields.number, 'value', text('')),
          change('func_mgD9uEpGwUumX5JuFDANwL', paymentCardFields.postalCode, 'value', text('')),
        ]),
      ],
    }),
    setLevel('func_2KKGPMavJDLZVimT36eA9K', 'gratis'),
    step(
      'func_jkpAqYvithtfYM1mVsfonU',
      'arithmetic',
      { a: now, b: userData('verificacion de pago'), operator: operator('-') },
      undefined,
      { outputs: { result: { type: 'number' } } },
    ),
  ],
};
