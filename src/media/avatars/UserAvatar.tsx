import { StyleSheet, View } from 'react-native';
import { MinioFile } from '@/media/files/MinioFile';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { useTheme } from '@/ui/theme/theme';

type Props = {
  /** Path of the image in the file service. */
  url?: string | null;
  size?: number;
  /** 1 for official accounts, which get a badge. */
  isOfficial?: number | null;
  officialIconSize?: number;
  borderWidth?: number;
  borderColor?: string;
  backgroundColor?: string;
};

/** Round avatar, with a badge for official accounts. */
export function UserAvatar(props: Props) {
  const { text } = useTheme();
  const { url, size = 32, isOfficial, officialIconSize = 16 } = props;
  const { borderWidth = 0, borderColor = 'transparent', backgroundColor = 'transparent' } = props;
  return (
    <View style={{ width: size, height: size }}>
      <View
        style={[
          styles.circle,
          { width: size, height: size, borderWidth, borderColor, backgroundColor },
        ]}
      >
        {url ? (
          <MinioFile
            uri={url}
            width={size}
            height={size}
            imageStyle={styles.picture}
            errorImageSize={Math.min(30, size / 2)}
            loadingSize={Math.min(20, size / 2)}
          />
        ) : (
          <SvgIcon name="user" size={size / 2.5} color={text.textColorSecondary} />
        )}
      </View>
      {isOfficial === 1 && (
        <View style={styles.badge}>
          <SvgIcon name="officialBadge" size={officialIconSize} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // clips the image inside the border
  circle: { borderRadius: 50, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  picture: { borderRadius: 50 },
  badge: { position: 'absolute', right: 0, bottom: 0 },
});
