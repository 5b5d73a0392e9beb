import { Share } from 'react-native';
import type { PhoneServices } from '../contracts';

export const share: PhoneServices['share'] = async ({ url, title, message }) => {
  // Browsers answer with nothing, and reject when the user gives up.
  const answer = await Share.share({ title, message, url }, { subject: title });
  return answer?.action === 'dismissedAction' ? 'dismissed' : 'shared';
};
