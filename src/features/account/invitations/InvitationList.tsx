import { StyleSheet, View } from 'react-native';
import { maskAccount } from '@/core/formats/masks';
import { useTranslation } from '@/localisation/i18n';
import { BorderedUserAvatar } from '@/media/avatars/BorderedUserAvatar';
import { Touchable } from '@/ui/buttons/Touchable';
import { RadialGradientCanvas } from '@/ui/decorations/RadialGradientCanvas';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ReloadLine, RequestEmpty } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import type { InviteeRecord } from '../api';
import type { useInvitees } from './use-invitees';

type Props = {
  invitees: ReturnType<typeof useInvitees>;
  /** Opens the date filter. */
  onFilter: () => void;
};

/** List of users who registered with the user's invite code. */
export function InvitationList({ invitees, onFilter }: Props) {
  const { t } = useTranslation('user');
  const { bg } = useTheme();
  const { list, total, request, isFiltered, page } = invitees;
  const isEmpty = list.length === 0;
  const isLoaded = page > 0;
  return (
    <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
      {/* fixed height, independent of the length of the list */}
      <RadialGradientCanvas containerStyle={styles.glow} />
      <View style={styles.header}>
        <ThemeAppText bold fontSize={16} lineHeight={22} style={styles.title}>
          {t('inviteCode.recentInvites')}
          {isLoaded && ` (${total ?? '-'} ${t('inviteCode.people')})`}
        </ThemeAppText>
        {(isFiltered || !isEmpty) && (
          <SvgIcon
            name="date"
            size={18}
            label={t('components:calendar.title')}
            onPress={onFilter}
          />
        )}
      </View>
      {isEmpty ? (
        <RequestEmpty request={request} style={styles.empty} />
      ) : (
        <ReloadLine requests={[request]} />
      )}
      {list.map((item, index) => (
        <InvitationUserInfo key={index} item={item} />
      ))}
      {!isEmpty && <End invitees={invitees} />}
    </View>
  );
}

function End({ invitees }: Pick<Props, 'invitees'>) {
  if (!invitees.isEnd) {
    return (
      <Touchable touchMargin={10} onPress={invitees.loadMore} style={styles.more}>
        <ThemeAppText lineHeight={20} tone="accent">
          {invitees.loading ? '加载中...' : '点击加载下一页'}
        </ThemeAppText>
      </Touchable>
    );
  }
  if (invitees.page < 2) return null;
  return (
    <View style={styles.end}>
      <View style={styles.line} />
      <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
        已加载全部邀请记录
      </ThemeAppText>
      <View style={styles.line} />
    </View>
  );
}

function InvitationUserInfo({ item }: { item: InviteeRecord }) {
  const account = maskAccount(item.invitedPhone || item.invitedEmail);
  return (
    <View style={styles.person}>
      <BorderedUserAvatar avatar={item.invitedUserAvatar} size={38} />
      <View style={styles.lines}>
        <ThemeAppText bold lineHeight={20}>
          {item.invitedNickname ? `${item.invitedNickname}(${account})` : account}
        </ThemeAppText>
        {item.inviteUserRealName && (
          <ThemeAppText fontSize={12} lineHeight={18}>
            {item.inviteUserRealName}
          </ThemeAppText>
        )}
        <ThemeAppText fontSize={12} lineHeight={18} tone="tertiary" style={styles.time}>
          {item.inviteTime}
        </ThemeAppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 20, padding: 16, borderRadius: 16, overflow: 'hidden' },
  glow: { position: 'absolute', top: 0, left: 0, right: 0, height: 340 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
  empty: { paddingVertical: 24 },
  person: { flexDirection: 'row', gap: 12 },
  lines: { flex: 1 },
  time: { marginTop: 2 },
  more: { alignSelf: 'center' },
  end: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  line: { width: 20, height: StyleSheet.hairlineWidth, backgroundColor: COLORS.text },
});
