/** The browser has no thread of its own for animations. */
export const useNativeDriver: boolean = false;
