/**
 * Gives the package's default export a signature built on number pairs.
 */
declare module 'point-in-polygon' {
  export default function pointInPolygon(point: [number, number], polygon: [number, number][]): boolean;
}
