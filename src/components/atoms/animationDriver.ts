/** Animations run on the phone's own thread, so that a busy script does not make them stutter. */
export const useNativeDriver: boolean = true;
