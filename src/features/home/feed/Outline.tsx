import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useTheme } from '@/ui/theme/theme';

/** Keeps the place of a card until there is something to show on it. */
export function Outline({ style }: { style: StyleProp<ViewStyle> }) {
  const { bg } = useTheme();
  return (
    <View
      aria-hidden
      style={[{ borderRadius: 16, backgroundColor: bg.bgColorSecondary, opacity: 0.6 }, style]}
    />
  );
}
