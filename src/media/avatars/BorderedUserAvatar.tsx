import { StyleSheet, View } from 'react-native';
import { MinioImage } from '@/media/images/MinioImage';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { useTheme } from '@/ui/theme/theme';

type Props = {
  /** Path of the image in the file service. */
  avatar?: string | null;
  size?: number;
  /** Size of the fallback icon for users without an avatar. */
  iconSize?: number;
};

/** Round avatar with a border in the primary colour. */
export function BorderedUserAvatar({ avatar, size = 42, iconSize = 16 }: Props) {
  const { primary, secondary, bg } = useTheme();
  return (
    <View
      style={[
        styles.circle,
        { width: size, height: size, borderColor: primary, backgroundColor: bg.bgColorTertiary },
      ]}
    >
      {avatar ? (
        <MinioImage uri={avatar} width={size} height={size} imageSize={16} />
      ) : (
        <SvgIcon name="user" size={iconSize} color={secondary} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    borderRadius: 60,
    borderWidth: 2,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
