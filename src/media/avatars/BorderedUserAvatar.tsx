import { StyleSheet, View } from 'react-native';
import { MinioImage } from '@/media/images/MinioImage';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { useTheme } from '@/ui/theme/theme';

type Props = {
  /** Address of the picture in the file service. */
  avatar?: string | null;
  size?: number;
  /** Size of the icon that stands for a user without a picture. */
  iconSize?: number;
};

/** The round picture of a user in a ring of the brand's colour. */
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
