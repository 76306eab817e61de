/*
 * Shows an icon, passed as SVG source text, with its name as the label, in a fixed width that does
 * not depend on the length of the name.
 */
import { StyleSheet } from 'react-native';
import { IconButton } from '@/ui/buttons/IconButton';
import { SvgIcon } from '@/ui/icons/SvgIcon';

type Props = { name: string; icon: string; onPress: () => void };

/** Button for an alternative login. */
export function LoginKindButton({ name, icon, onPress }: Props) {
  return (
    <IconButton
      icon={<SvgIcon xml={icon} size={40} />}
      label={name}
      lineHeight={16}
      tone="secondary"
      style={styles.button}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  button: { width: 96 },
});
