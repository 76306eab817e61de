import type { StyleProp, ViewStyle } from 'react-native';
import { Touchable } from './Touchable';
import { ThemeAppText } from '@/ui/theme/components';

type Props = { children: string; onPress: () => void; style?: StyleProp<ViewStyle> };

/** Text link, for sentences and top bars. */
export function TextLink({ children, onPress, style }: Props) {
  return (
    <Touchable accessibilityRole="link" touchMargin={12} onPress={onPress} style={style}>
      <ThemeAppText lineHeight={20} tone="accent">
        {children}
      </ThemeAppText>
    </Touchable>
  );
}
