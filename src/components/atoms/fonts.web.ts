import Feather from '@expo/vector-icons/Feather';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { FiraSans_400Regular } from '@expo-google-fonts/fira-sans/400Regular';
import { FiraSans_400Regular_Italic } from '@expo-google-fonts/fira-sans/400Regular_Italic';
import { FiraSans_700Bold } from '@expo-google-fonts/fira-sans/700Bold';
import { FiraSans_700Bold_Italic } from '@expo-google-fonts/fira-sans/700Bold_Italic';
import { Asset } from 'expo-asset';
import { loadAsync } from 'expo-font';

const faces = [
  { file: FiraSans_400Regular },
  { file: FiraSans_700Bold, weight: 'bold' },
  { file: FiraSans_400Regular_Italic, style: 'italic' },
  { file: FiraSans_700Bold_Italic, weight: 'bold', style: 'italic' },
];

/** Browsers choose among the faces of one family by weight and style. Without them texts show in a plain font. */
export async function loadFonts(): Promise<void> {
  try {
    const loaded = faces.map(({ file, ...face }) =>
      new FontFace('Fira Sans', `url(${Asset.fromModule(file).uri})`, face).load(),
    );
    for (const face of await Promise.all(loaded)) document.fonts.add(face);
    // The icons of most pages. The other icon fonts load when first drawn.
    await loadAsync({ ...MaterialIcons.font, ...Feather.font });
  } catch (error) {
    console.warn('The app font could not be loaded', error);
  }
}
