/*
 * Shows the ad service's banner if the platform offers one, and otherwise a black box of the size
 * asked for.
 */
import { StyleSheet, View } from 'react-native';
import { ads } from '../../../platform/ads/ads';
import { ControlText } from '../ControlText';
import { themeColors } from '../themeColors';

export const TestIds = { BANNER: 'TEST' };

/**
 * Also the fallback for size names missing from the table below.
 */
const standard = { width: 320, height: 50 };
/**
 * "LARGE_BANNER" gives 320 by 100; an unlisted name gives undefined, which the component turns
 * into 320 by 50.
 */
const sizes: Record<string, { width: number; height: number } | undefined> = {
  ADAPTIVE_BANNER: standard,
  MEDIUM_RECTANGLE: { width: 300, height: 250 },
  LARGE_BANNER: { width: 320, height: 100 },
};

/** Holds the place of an advertisement. Only a build with a unit for banners calls the ad service. */
export function ControlBannerAd({ size = '' }: { size?: string }) {
  // The size name is passed on unchanged; the table serves only the box.
  if (ads.Banner) return <ads.Banner size={size} />;
  return (
    <View style={[styles.box, sizes[size] ?? standard]}>
      <ControlText style={styles.text}>Heres the banner</ControlText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    backgroundColor: 'black',
    borderColor: themeColors.colors.lightPrimary.main,
    borderWidth: 1,
    flexDirection: 'row',
    justifyContent: 'center',
  },
  text: { color: 'white', fontSize: 18, fontWeight: 'bold' },
});
