/** The failures that steps tell apart. */
export const signInFailure = (
  code: 'cancelled' | 'inProgress' | 'playServicesNotAvailable',
  message: string,
) => Object.assign(new Error(message), { code });
