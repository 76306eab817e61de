import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { ThemeAppText, type ThemeTextProps } from '@/ui/theme/components';
import { Touchable } from './Touchable';

type TextStyleProps = 'tone' | 'color' | 'bold' | 'fontSize' | 'lineHeight' | 'numberOfLines';

type Props = Pick<ThemeTextProps, TextStyleProps> & {
  icon: ReactNode;
  label: string;
  /** Space between icon and label, in points. */
  gap?: number;
  touchMargin?: number;
  style?: StyleProp<ViewStyle>;
  onPress: () => unknown;
};

/** Button with an icon above its label. */
export function IconButton(props: Props) {
  const { icon, label, gap = 8, touchMargin, style, onPress, ...text } = props;
  return (
    <Touchable touchMargin={touchMargin} onPress={onPress} style={[styles.button, { gap }, style]}>
      {icon}
      <ThemeAppText fontSize={12} {...text} style={styles.label}>
        {label}
      </ThemeAppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center' },
  label: { textAlign: 'center' },
});
