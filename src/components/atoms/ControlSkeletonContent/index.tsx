import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

interface ControlSkeletonContentProps {
  isLoading: boolean;
  /** The shape that stands in for the content. */
  layout?: ViewStyle;
  children?: ReactNode;
}

export function ControlSkeletonContent({ isLoading, layout, children }: ControlSkeletonContentProps) {
  return isLoading ? layout && <View aria-hidden style={[styles.shape, layout]} /> : children;
}

const styles = StyleSheet.create({ shape: { backgroundColor: '#e4e7ec', borderRadius: 6 } });
