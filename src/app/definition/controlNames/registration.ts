/*
 * Builds the `{ id, tag }` pairs for the form, the place search and the map. The helper decides
 * the tag; `terms` is written out because './kinds' has no helper for 'switch'.
 */
import { field, map, picker, picture, words } from './kinds';

/** Controls of the registration request and of the two pages on which the office is found. */

export const registrationFields = {
  photo: picture('516068ad-9a2d-11ea-ba7b-bf691c5d38ce'),
  firstName: field('516068b0-9a2d-11ea-ba7b-bf691c5d38ce'),
  surname: field('516068b2-9a2d-11ea-ba7b-bf691c5d38ce'),
  countryCode: picker('nxJBiu4MAhCNd5e77UM8rC'),
  phone: field('337Hd1WmfS1G8EahGziCsP'),
  email: field('registration:email'),
  category: picker('516068b5-9a2d-11ea-ba7b-bf691c5d38ce'),
  speciality: picker('516068b8-9a2d-11ea-ba7b-bf691c5d38ce'),
  region: picker('1e3ea902-2186-11ec-a7cc-19d36a5eb612'),
  address: words('51608fbb-9a2d-11ea-ba7b-bf691c5d38ce'),
  terms: { id: 'registration:terms', tag: 'switch' },
};

/**
 * Gets the tag 'ionitem', like the typed fields above.
 */
export const placeSearch = field('3557e0ea-9af8-11ea-8f79-855d23a79de3');

/**
 * The key `map` does not shadow the helper `map` that its value calls.
 */
export const officeMap = {
  address: words('148d4178-9af8-11ea-8f79-855d23a79de3'),
  map: map('148d417b-9af8-11ea-8f79-855d23a79de3'),
};
