/** iPhones show each message, however many lie there. */
export const dismissOldest = async (): Promise<void> => {};
