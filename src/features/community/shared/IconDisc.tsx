import { StyleSheet, View } from 'react-native';
import { SvgIcon, type IconName } from '@/ui/icons/SvgIcon';
import { useTheme } from '@/ui/theme/theme';

/** White icon on a violet disc. */
export function IconDisc({ name }: { name: IconName }) {
  const { primary } = useTheme();
  return (
    <View style={[styles.disc, { backgroundColor: primary }]}>
      <SvgIcon name={name} size={14} color="#FFFFFF" />
    </View>
  );
}

const styles = StyleSheet.create({
  disc: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
