import { Pressable, StyleSheet } from 'react-native';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props = { name: string; icon: string; onPress: () => void };

/** Another way of logging in. */
export function LoginKindButton({ name, icon, onPress }: Props) {
  const { text } = useTheme();
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <SvgIcon xml={icon} size={40} />
      <ThemeAppText
        fontSize={12}
        lineHeight={16}
        color={text.textColorSecondary}
        style={styles.name}
      >
        {name}
      </ThemeAppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { width: 96, alignItems: 'center', gap: 8 },
  pressed: { opacity: 0.6 },
  name: { textAlign: 'center' },
});
