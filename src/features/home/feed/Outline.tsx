import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useTheme } from '@/ui/theme/theme';

/** Placeholder for a card that is still loading. */
export function Outline({ style }: { style: StyleProp<ViewStyle> }) {
  const { bg } = useTheme();
  return (
    <View
      aria-hidden
      style={[{ borderRadius: 16, backgroundColor: bg.bgColorSecondary, opacity: 0.6 }, style]}
    />
  );
}
