/*
 * Checks that each icon named in the app's definition exists in its font. The definition is walked
 * for records with a family and a name, and each pair is looked up in the glyph table of that
 * family.
 */
import AntDesign from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/AntDesign.json';
import Entypo from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Entypo.json';
import Feather from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Feather.json';
import FontAwesome from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/FontAwesome.json';
import Fontisto from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Fontisto.json';
import MaterialCommunityIcons from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialCommunityIcons.json';
import material from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialIcons.json';
import { expect, test } from 'vitest';
import { buildOrders } from '../src/app/definition';
import { glyphName } from '../src/components/atoms/FontIcon/glyphs';
import { valueIsRecord, valueIsString } from '../src/engine/core/values';

/**
 * The keys must be the family names that the definition uses, hence the lower-case `material`.
 */
const fonts: Record<string, object> = {
  AntDesign,
  Entypo,
  Feather,
  FontAwesome,
  Fontisto,
  MaterialCommunityIcons,
  material,
};

/** Every {family, name} anywhere in the definition, as "family/name". */
function collectIcons(value: unknown, found = new Set<string>()): Set<string> {
  // null has to be ruled out apart, since its typeof is 'object' too.
  if (typeof value !== 'object' || value === null) return found;
  if (valueIsRecord(value) && valueIsString(value.family) && valueIsString(value.name)) {
    found.add(`${value.family}/${value.name}`);
  }
  // Takes in arrays and records alike, including the members of an icon just found. There is no
  // guard against cycles, so the definition must not contain any.
  for (const member of Object.values(value)) collectIcons(member, found);
  return found;
}

// A name that its font lacks is drawn as a question mark.
test('the fonts have every icon of the app', () => {
  const icons = [...collectIcons(buildOrders)];
  // Without this the test would also pass if the walk found nothing.
  expect(icons.length).toBeGreaterThan(20);
  const missing = icons.filter((icon) => {
    const [family, name] = icon.split('/');
    // An unknown family falls back to an empty table, so its icons count as missing. hasOwn keeps
    // inherited names such as 'toString' from counting as glyphs.
    return !Object.hasOwn(fonts[family] ?? {}, glyphName(family, name));
  });
  expect(missing).toEqual([]);
});
