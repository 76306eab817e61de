import { StyleSheet } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';

type Props = { name: string; icon: string; onPress: () => void };

/** Another way of logging in. */
export function LoginKindButton({ name, icon, onPress }: Props) {
  return (
    <Touchable onPress={onPress} style={styles.button}>
      <SvgIcon xml={icon} size={40} />
      <ThemeAppText fontSize={12} lineHeight={16} tone="secondary" style={styles.name}>
        {name}
      </ThemeAppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { width: 96, alignItems: 'center', gap: 8 },
  name: { textAlign: 'center' },
});
