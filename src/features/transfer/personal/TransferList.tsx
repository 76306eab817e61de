import { StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useTranslation } from '@/localisation/i18n';
import { BorderedUserAvatar } from '@/media/avatars/BorderedUserAvatar';
import { Touchable } from '@/ui/buttons/Touchable';
import { WaitingBody } from '@/ui/overlays/WaitingBody';
import { ReloadLine, RequestEmpty } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { getTransferRecentReceivers, type RecentReceiver } from '../api';
import { partyOf } from './RecordCard';

/** Recent recipients of the user's transfers. */
export function TransferList({ onSelect }: { onSelect: (receiver: RecentReceiver) => void }) {
  const { t } = useTranslation('payment');
  const { bg } = useTheme();
  const recent = useRequest(getTransferRecentReceivers, [], { onFocus: true });
  const receivers = Array.isArray(recent.data) ? recent.data.filter(Boolean) : [];
  return (
    <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
      <ThemeAppText fontSize={16} bold>
        {t('transfer.recentPartners')}
      </ThemeAppText>
      <WaitingBody loading={recent.loading} text={t('transfer.loading')} style={styles.list}>
        {receivers.length > 0 ? (
          <ReloadLine requests={[recent]} />
        ) : (
          <RequestEmpty request={recent} emptyText={t('transfer.noRecord')} />
        )}
        {receivers.map(receiver => (
          <Touchable
            key={`${receiver.userId}_${receiver.createTime}`}
            onPress={() => onSelect(receiver)}
            style={styles.receiver}
          >
            <BorderedUserAvatar avatar={receiver.avatar} />
            <View style={styles.words}>
              <ThemeAppText numberOfLines={1}>
                {partyOf(
                  receiver.nickname || receiver.userId,
                  receiver.realNameMasked || receiver.phoneHead3Tail2,
                )}
              </ThemeAppText>
              <ThemeAppText fontSize={12} tone="secondary" numberOfLines={2}>
                {t('transfer.transferDesc', {
                  time: receiver.createTime,
                  amount: receiver.amount,
                  unit: 'QEL',
                })}
              </ThemeAppText>
            </View>
          </Touchable>
        ))}
      </WaitingBody>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16, gap: 8, borderRadius: 16 },
  /** Space for the loading and empty states. */
  list: { minHeight: 150 },
  receiver: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  words: { flex: 1, gap: 4 },
});
