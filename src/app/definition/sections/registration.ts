/*
 * Combines the registration form and the two address pages with their process bodies.
 */
import { addressMapPage } from '../../pages/registration/addressMap';
import { addressSearchPage } from '../../pages/registration/addressSearch';
import { registrationPage } from '../../pages/registration/registration';
import { addressProcesses } from '../steps/registration/address';
import { countryCodeProcesses } from '../steps/registration/countryCode';
import { registrationProcesses } from '../steps/registration/registration';
import { sendRegistrationProcesses } from '../steps/registration/sendRegistration';
import type { Section } from '../vocabulary';

/**
 * The four spreads match the four step files named in `processes/registration.ts`, where the
 * contracts of these bodies are declared. Both places need a change when a process is added in a
 * new file.
 */
export const registration: Section = {
  pages: [addressMapPage, addressSearchPage, registrationPage],
  processes: [
    ...addressProcesses,
    ...countryCodeProcesses,
    ...registrationProcesses,
    ...sendRegistrationProcesses,
  ],
};
