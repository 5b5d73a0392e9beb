import type { BuildOrders } from '../../src/engine/core/model';
import { launch } from '../../src/launch';
import { gallery } from './definition';

/** A test that needs other settings of the definition leaves them here before the bundle runs. */
const { galleryChanges } = globalThis as { galleryChanges?: Partial<BuildOrders> };

launch({ ...gallery, ...galleryChanges });
