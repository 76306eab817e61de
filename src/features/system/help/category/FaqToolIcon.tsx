import { StyleSheet } from 'react-native';
import { Picture } from '@/media/images/Picture';
import { ICONS } from '@/ui/icons/icons';
import { SvgIcon, type IconName } from '@/ui/icons/SvgIcon';
import { COLORS } from '@/ui/theme/tokens';

const SIZE = 15;

const isIconName = (name: string): name is IconName => Object.hasOwn(ICONS, name);

/** Icon of a help tool. The server sends an image URL, SVG markup or the name of an app icon. */
export function FaqToolIcon({ icon }: { icon?: string | null }) {
  if (icon && /^https?:\/\//i.test(icon)) {
    return <Picture source={{ uri: icon }} resizeMode="contain" style={styles.picture} />;
  }
  const look = { size: SIZE, color: COLORS.text };
  if (!icon) return <SvgIcon name="setting" {...look} />;
  if (icon.trim().startsWith('<svg')) return <SvgIcon xml={icon} {...look} />;
  return isIconName(icon) ? <SvgIcon name={icon} {...look} /> : null;
}

const styles = StyleSheet.create({ picture: { width: SIZE, height: SIZE } });
