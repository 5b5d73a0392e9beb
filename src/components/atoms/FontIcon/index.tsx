/*
 * Draws one glyph from one of several icon fonts and settles what a screen reader hears of it. The
 * family picks the component, glyphName turns the name into the one that font uses, and
 * glyphLabels supplies a word if the caller gives none. A press makes the glyph a button, a label
 * alone makes it an image, and with neither it is hidden.
 */
import AntDesign from '@expo/vector-icons/AntDesign';
import Entypo from '@expo/vector-icons/Entypo';
import Feather from '@expo/vector-icons/Feather';
import FontAwesome from '@expo/vector-icons/FontAwesome';
import Fontisto from '@expo/vector-icons/Fontisto';
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ComponentType } from 'react';
import type { TextStyle } from 'react-native';
import { tellSelected } from '../accessibility';
import { roundingRoom } from '../useGlobalFontFamily';
import { glyphLabels, glyphName } from './glyphs';

type IconSet = ComponentType<{
  name: string;
  size?: number;
  color?: string;
  style?: TextStyle;
  onPress?: () => void;
  accessibilityLabel?: string;
  accessibilityRole?: 'image' | 'button';
  'aria-hidden'?: boolean;
}>;

/**
 * Each set types its own glyph names; the cast gives them one shape that takes a string. The
 * undefined makes callers handle a family that isn't listed.
 */
const families = {
  material: MaterialIcons,
  Feather,
  FontAwesome,
  AntDesign,
  MaterialCommunityIcons,
  Entypo,
  Fontisto,
} as unknown as Record<string, IconSet | undefined>;

interface FontIconProps {
  name: string;
  family?: string;
  size?: number;
  color?: string;
  onPress?: () => void;
  accessibilityLabel?: string;
  /** For the icons of which one is chosen. */
  isSelected?: boolean;
}

export function FontIcon({
  name,
  family = 'material',
  size,
  color,
  onPress,
  accessibilityLabel,
  isSelected,
}: FontIconProps) {
  const Family = (families[family] ?? families.material)!;
  // Looked up by the name as given, before glyphName changes it: "arrow_back" is a key,
  // "arrow-back" isn't. An empty accessibilityLabel is kept, which hides a glyph that can't be
  // pressed.
  const label = accessibilityLabel ?? glyphLabels[name];
  return (
    <Family
      name={glyphName(family, name)}
      size={size}
      color={color}
      style={roundingRoom}
      onPress={onPress}
      accessibilityLabel={label}
      accessibilityRole={onPress ? 'button' : label ? 'image' : undefined}
      // A screen reader would try to read out the glyph's own character.
      aria-hidden={!label && !onPress}
      {...(onPress && tellSelected(isSelected))}
    />
  );
}
