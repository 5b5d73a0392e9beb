import Feather from '@expo/vector-icons/Feather';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { FiraSans_400Regular } from '@expo-google-fonts/fira-sans/400Regular';
import { FiraSans_400Regular_Italic } from '@expo-google-fonts/fira-sans/400Regular_Italic';
import { FiraSans_700Bold } from '@expo-google-fonts/fira-sans/700Bold';
import { FiraSans_700Bold_Italic } from '@expo-google-fonts/fira-sans/700Bold_Italic';
import { loadAsync } from 'expo-font';

/**
 * Loads the app's font and icons. Android looks the faces up by these names;
 * iPhones read the family "Fira Sans" out of the files. Without them texts show
 * in the phone's own font, so a failure must not stop the start.
 */
export async function loadFonts(): Promise<void> {
  try {
    await loadAsync({
      'FiraSans-Regular': FiraSans_400Regular,
      'FiraSans-Bold': FiraSans_700Bold,
      'FiraSans-Italic': FiraSans_400Regular_Italic,
      'FiraSans-BoldItalic': FiraSans_700Bold_Italic,
      // The icons of most pages. The other icon fonts load when first drawn.
      ...MaterialIcons.font,
      ...Feather.font,
    });
  } catch (error) {
    console.warn('The app font could not be loaded', error);
  }
}
