import { StyleSheet, View } from 'react-native';
import { MinioFile } from '@/media/files/MinioFile';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { RoadmapMember } from '../shared/records';

type AvatarProps = { member: RoadmapMember; size?: number };

/** Avatar of a member, or the first letter of the name. */
export function MemberAvatar({ member, size = 30 }: AvatarProps) {
  const { bgColorTertiary } = useTheme().bg;
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <View style={[styles.circle, circle, { backgroundColor: bgColorTertiary }]}>
      {member.avatar ? (
        <MinioFile
          uri={member.avatar}
          width={size}
          height={size}
          errorImageSize={size / 2}
          loadingSize={size / 2}
          imageStyle={{ borderRadius: size / 2 }}
        />
      ) : (
        <ThemeAppText bold fontSize={size * 0.45}>
          {[...(member.nickName ?? '')][0]?.toUpperCase() ?? '?'}
        </ThemeAppText>
      )}
    </View>
  );
}

const MAX_AVATARS = 10;
const MAX_COUNT = 100;

/** Row of overlapping avatars. */
export function MembersList({ members }: { members?: readonly RoadmapMember[] | null }) {
  const { bg } = useTheme();
  if (!members?.length) return null;
  const hidden = members.length - MAX_AVATARS;
  return (
    <View style={styles.row}>
      {members.slice(0, MAX_AVATARS).map((member, place) => (
        <View key={member.userId} style={place > 0 && styles.overlapping}>
          <MemberAvatar member={member} />
        </View>
      ))}
      {hidden > 0 && (
        <View style={[styles.circle, styles.rest, { backgroundColor: bg.bgColorTertiary }]}>
          <ThemeAppText fontSize={12}>{hidden > MAX_COUNT ? '99+' : hidden}</ThemeAppText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  row: { flexDirection: 'row' },
  overlapping: { marginLeft: -8 },
  rest: { width: 30, height: 30, borderRadius: 15, marginLeft: -8 },
});
