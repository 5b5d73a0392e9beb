export interface Journey {
  latitudeOrigin: number;
  longitudeOrigin: number;
  latitudeDestination: number;
  longitudeDestination: number;
}

const radians = (degrees: number) => (Math.PI * degrees) / 180;

/** Kilometres and nautical miles to the statute mile. */
const units: Record<string, number> = { K: 1.609344, N: 0.8684 };

/** The way along the sphere, in statute miles unless the unit says otherwise. */
export function distance({
  latitudeOrigin,
  longitudeOrigin,
  latitudeDestination,
  longitudeDestination,
  unit = '',
}: Journey & { unit?: string }): number {
  if (latitudeOrigin === latitudeDestination && longitudeOrigin === longitudeDestination) return 0;
  const from = radians(latitudeOrigin);
  const to = radians(latitudeDestination);
  const between = radians(longitudeOrigin - longitudeDestination);
  const cosine = Math.sin(from) * Math.sin(to) + Math.cos(from) * Math.cos(to) * Math.cos(between);
  // Rounding can carry the cosine of very near or opposite points past its limits.
  const degrees = (Math.acos(Math.max(-1, Math.min(1, cosine))) * 180) / Math.PI;
  return degrees * 60 * 1.1515 * (units[unit] ?? 1);
}
