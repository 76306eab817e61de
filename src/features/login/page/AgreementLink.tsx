/*
 * Renders a title in 《》 as an inline link that closes the keyboard before it runs `onPress`.
 */
import { Keyboard, StyleSheet } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';

/**
 * The line height is filled up to this value: for 26, `touchMargin` is (40 - 26) / 2 = 7. A line
 * height above 40 would make it negative.
 */
const MIN_TOUCH_HEIGHT = 40;

type Props = { title: string; onPress: () => void; fontSize?: number; lineHeight: number };

/** Name of an agreement as a link within a sentence. */
export function AgreementLink({ title, onPress, ...size }: Props) {
  const open = () => {
    Keyboard.dismiss();
    onPress();
  };
  return (
    <Touchable
      accessibilityRole="link"
      touchMargin={(MIN_TOUCH_HEIGHT - size.lineHeight) / 2}
      onPress={open}
      style={styles.link}
    >
      <ThemeAppText {...size} tone="accent" style={styles.name}>
        {`《${title}》`}
      </ThemeAppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({ link: { flexShrink: 1 }, name: { textAlign: 'center' } });
