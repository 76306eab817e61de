import { StyleSheet, View } from 'react-native';
import { BorderedUserAvatar } from '@/media/avatars/BorderedUserAvatar';
import { UserAvatar } from '@/media/avatars/UserAvatar';
import { imageCache } from '@/media/images/image-cache';
import { COLORS } from '@/ui/theme/tokens';

const FACE = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100">
  <rect width="100" height="100" fill="#6D8BFF"/>
  <circle cx="50" cy="42" r="18" fill="#FFE3D0"/>
  <path d="M14 100C16 72 32 64 50 64S84 72 86 100Z" fill="#1D1738"/>
</svg>`;

/** A cached picture and a missing one. */
const STORED = 'https://files.varnel.example/web-images/2026/face.png';
const MISSING = 'https://files.varnel.example/web-images/2026/gone.png';
imageCache.set(STORED, `data:image/svg+xml,${encodeURIComponent(FACE)}`);

export function Avatars() {
  return (
    <>
      <View style={styles.row}>
        <UserAvatar url={STORED} />
        <UserAvatar url={STORED} size={48} isOfficial={1} />
        <UserAvatar
          url={STORED}
          size={80}
          borderWidth={3}
          borderColor={COLORS.primary}
          isOfficial={1}
        />
        <UserAvatar url={MISSING} size={48} />
      </View>
      <View style={styles.row}>
        <UserAvatar />
        <UserAvatar size={48} backgroundColor={COLORS.raised} isOfficial={1} />
        <UserAvatar
          size={80}
          backgroundColor={COLORS.box}
          borderWidth={1}
          borderColor={COLORS.textSecondary}
        />
        <UserAvatar size={20} backgroundColor={COLORS.raised} />
      </View>
      <View style={styles.row}>
        <BorderedUserAvatar avatar={STORED} />
        <BorderedUserAvatar avatar={STORED} size={72} />
        <BorderedUserAvatar avatar={MISSING} />
        <BorderedUserAvatar />
        <BorderedUserAvatar size={72} iconSize={28} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 16 },
});
