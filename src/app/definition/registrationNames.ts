/** Controls of the registration request and of the two pages on which the office is found. */

export const registrationFields = {
  photo: { id: '516068ad-9a2d-11ea-ba7b-bf691c5d38ce', tag: 'image' },
  firstName: { id: '516068b0-9a2d-11ea-ba7b-bf691c5d38ce', tag: 'ionitem' },
  surname: { id: '516068b2-9a2d-11ea-ba7b-bf691c5d38ce', tag: 'ionitem' },
  countryCode: { id: 'nxJBiu4MAhCNd5e77UM8rC', tag: 'Picker' },
  phone: { id: '337Hd1WmfS1G8EahGziCsP', tag: 'ionitem' },
  email: { id: 'registration:email', tag: 'ionitem' },
  category: { id: '516068b5-9a2d-11ea-ba7b-bf691c5d38ce', tag: 'Picker' },
  speciality: { id: '516068b8-9a2d-11ea-ba7b-bf691c5d38ce', tag: 'Picker' },
  region: { id: '1e3ea902-2186-11ec-a7cc-19d36a5eb612', tag: 'Picker' },
  address: { id: '51608fbb-9a2d-11ea-ba7b-bf691c5d38ce', tag: 'text' },
  terms: { id: 'registration:terms', tag: 'switch' },
};

/** Fields that the form no longer has. Steps that nothing runs still read them. */
export const formerFields = {
  phone: { id: '516068bb-9a2d-11ea-ba7b-bf691c5d38ce', tag: 'ionitem' },
  email: { id: '51608fb2-9a2d-11ea-ba7b-bf691c5d38ce', tag: 'ionitem' },
  paymentMode: { id: '07aa7ca2-2195-11ec-a7cc-19d36a5eb612', tag: 'Picker' },
};

export const placeSearch = { id: '3557e0ea-9af8-11ea-8f79-855d23a79de3', tag: 'ionitem' };

export const officeMap = {
  address: { id: '148d4178-9af8-11ea-8f79-855d23a79de3', tag: 'text' },
  map: { id: '148d417b-9af8-11ea-8f79-855d23a79de3', tag: 'map' },
};
