/*
 * Sorts NetInfo's connection types into four answers; ethernet, vpn and unknown all become
 * 'other'.
 */
import NetInfo from '@react-native-community/netinfo';
import type { Network } from '../contracts';

export const network = {
  getConnection: async () => {
    const { type } = await NetInfo.fetch();
    if (type === 'none') return 'offline';
    if (type === 'wifi') return 'wifi';
    return type === 'cellular' ? 'data' : 'other';
  },
} satisfies Network;
