import { vi } from 'vitest';

/** The same people may do the same where a project keeps its data at a place of its own. */

vi.stubEnv('EXPO_PUBLIC_DATA_ROOT', 'datos/tarvelio');
await import('./access.test');
