/**
 * Holds the fixed places that the local maps know, and the one format in which their addresses are
 * written. The table's rows go through `place`, with `capital` filling in the city and state for
 * those in Mexico City. `addressOf` serves both as the text that is shown and as the text that a
 * search is matched against, so changing its format also changes what can be found.
 */
export interface Place {
  id: string;
  street: string;
  number: number;
  quarter: string;
  city: string;
  state: string;
  stateCode: string;
  postalCode: string;
  latitude: number;
  longitude: number;
}

/**
 * Groups the values as the table's columns do, and turns each row into a flat record.
 */
const place = (
  id: string,
  [street, number, quarter]: [string, number, string],
  [city, state, stateCode, postalCode]: [string, string, string, string],
  [latitude, longitude]: [number, number],
): Place => ({ id, street, number, quarter, city, state, stateCode, postalCode, latitude, longitude });

/**
 * City and state share one name here, and only the postal code differs. It is a string because a
 * number would lose the leading zero of "06700".
 */
const capital = (postalCode: string): [string, string, string, string] => [
  'Ciudad de México',
  'Ciudad de México',
  'CDMX',
  postalCode,
];

/** What the local address search knows. Streets and quarters are real, the house numbers made up. */
// biome-ignore format: reads as a table
export const places: Place[] = [
  place('demo-roma', ['Calle Orizaba', 9101, 'Roma Norte'], capital('06700'), [19.4189, -99.1607]),
  place('demo-condesa', ['Avenida Ámsterdam', 9102, 'Hipódromo'], capital('06100'), [19.4117, -99.1713]),
  place('demo-juarez', ['Calle Havre', 9103, 'Juárez'], capital('06600'), [19.4276, -99.1632]),
  place('demo-polanco', ['Avenida Horacio', 9104, 'Polanco'], capital('11550'), [19.4345, -99.1951]),
  place('demo-coyoacan', ['Calle Francisco Sosa', 9105, 'Santa Catarina'], capital('04010'), [19.3491, -99.1685]),
  place('demo-delvalle', ['Calle Amores', 9106, 'Del Valle Centro'], capital('03100'), [19.3846, -99.1688]),
  place('demo-centro', ['Calle Regina', 9107, 'Centro'], capital('06000'), [19.4283, -99.1365]),
  place('demo-guadalajara', ['Avenida Chapultepec', 9108, 'Americana'], ['Guadalajara', 'Jalisco', 'Jal.', '44160'], [20.6736, -103.3686]),
  place('demo-monterrey', ['Calle Morelos', 9109, 'Barrio Antiguo'], ['Monterrey', 'Nuevo León', 'N.L.', '64000'], [25.6673, -100.3072]),
  place('demo-puebla', ['Avenida Juárez', 9110, 'La Paz'], ['Puebla', 'Puebla', 'Pue.', '72160'], [19.0509, -98.2192]),
  place('demo-queretaro', ['Calle Corregidora', 9111, 'Centro'], ['Querétaro', 'Querétaro', 'Qro.', '76000'], [20.5918, -100.3899]),
  place('demo-merida', ['Paseo de Montejo', 9112, 'Centro'], ['Mérida', 'Yucatán', 'Yuc.', '97000'], [20.9834, -89.6186]),
];

/**
 * Gives, for example, "Calle Amores 9106, Del Valle Centro, 03100 Ciudad de México, CDMX, México".
 * The state appears by its code alone, so "Jal." can be found but "Jalisco" can't.
 */
export const addressOf = ({ street, number, quarter, postalCode, city, stateCode }: Place): string =>
  `${street} ${number}, ${quarter}, ${postalCode} ${city}, ${stateCode}, México`;
