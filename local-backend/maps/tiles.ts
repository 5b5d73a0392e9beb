import type { Reply, Request } from '../http';
import { type Colour, drawPng, replyWithPng } from '../png';

const size = 256;
const land: Colour = [243, 241, 235];
const park: Colour = [215, 232, 207];
const kerb: Colour = [222, 218, 209];

/** From the avenues to the side streets: one every 1/2^spacing of the world, drawn once there is room. */
const streets: { spacing: number; width: number; colour: Colour }[] = [
  { spacing: 11, width: 5, colour: [250, 222, 152] },
  { spacing: 14, width: 5, colour: [255, 240, 200] },
  { spacing: 17, width: 4, colour: [255, 255, 255] },
  { spacing: 19, width: 3, colour: [255, 255, 255] },
];

/** The same streets at every zoom, slightly turned so that they don't run with the tile's edges. */
function draw(zoom: number, tileX: number, tileY: number): Buffer {
  const visible = streets.filter(({ spacing }) => size * 2 ** (zoom - spacing) >= 30);
  const world = size * 2 ** zoom;
  return drawPng(size, (x, y) => {
    const [worldX, worldY] = [tileX * size + x, tileY * size + y];
    const along = worldX + worldY * 0.16;
    const across = worldY - worldX * 0.16;
    let edge = false;
    for (const { spacing, width, colour } of visible) {
      const step = world / 2 ** spacing;
      const distance = Math.min(
        ...[along, across].map((at) => Math.abs((((at % step) + step) % step) - step / 2)),
      );
      if (distance < width / 2) return colour;
      edge ||= distance < width / 2 + 1;
    }
    if (edge) return kerb;
    const block = world / 2 ** 17;
    const [column, row] = [along, across].map((at) => Math.floor(at / block + 0.5));
    return zoom >= 14 && Math.abs(column * 7 + row * 13) % 11 === 0 ? park : land;
  });
}

/** `/tiles/<zoom>/<x>/<y>.png`: a calm map without names, for work without a map service. */
export function handleTile(request: Request): Reply {
  const [zoom, x, y] = request.params.map(Number);
  return replyWithPng(request, () => draw(zoom, x, y));
}
