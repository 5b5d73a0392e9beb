import type { Network } from '../../../platform/contracts';
import type { FunctionType } from '../contract';

/** Other connections, such as a cable or a VPN, have no outcome. */
export const getConnectionType =
  (network: Network): FunctionType<never, 'offline' | 'wifi' | 'data'> =>
  async ({ report }) => {
    const connection = await network.getConnection();
    if (connection !== 'other') return report(connection);
  };
