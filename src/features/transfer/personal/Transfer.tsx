import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useStack } from '@/core/navigation/navigation';
import { MyAlert } from '@/core/overlays/alert';
import { useTranslation } from '@/localisation/i18n';
import { BorderedUserAvatar } from '@/media/avatars/BorderedUserAvatar';
import { TextLink } from '@/ui/buttons/TextLink';
import { Touchable } from '@/ui/buttons/Touchable';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { Loading } from '@/ui/Loading';
import { ScalePage } from '@/ui/overlays/ScalePage';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { LottieEmpty } from '@/ui/widgets/LottieEmpty';
import { getTransferRecentReceivers, type RecentReceiver } from '../api';
import {
  forgetRecipient,
  fromReceiver,
  fromUser,
  keepRecipient,
  nameOf,
  type TransferRecipient,
} from './recipient';
import { UserSelector } from './UserSelector';

/** Chooses whom QEL goes to: somebody found by name, or a partner of before. */
export function Transfer() {
  const { t } = useTranslation('payment');
  const { push } = useStack();
  const { bg } = useTheme();
  const [searches, setSearches] = useState(false);
  useEffect(() => void forgetRecipient(), []);

  const choose = (recipient: TransferRecipient) =>
    MyAlert.alert(t('transfer.alertTitle'), t('transfer.alertMsg', { name: nameOf(recipient) }), [
      { text: 'common:actions.cancel' },
      {
        text: 'common:actions.confirm',
        isLinearGradient: true,
        onPress: async () => {
          // the confirmation reads it as it opens
          if (!(await keepRecipient(recipient))) return;
          setSearches(false);
          push('TransferConfirm');
        },
      },
    ]);

  return (
    <ScalePage
      isScale={searches}
      onClose={() => setSearches(false)}
      renderContent={() => (
        <UserSelector
          onClose={() => setSearches(false)}
          onSelect={user => choose(fromUser(user))}
        />
      )}
    >
      <SafeAreaViewPage
        showTopBgImg
        topNavBarProps={{
          title: t('transfer.title'),
          renderRight: (
            <TextLink onPress={() => push('TransferRecord')}>{t('transfer.navRight')}</TextLink>
          ),
        }}
      >
        <ScrollView contentContainerStyle={styles.page}>
          <RadialGradientCard containerStyle={styles.card}>
            <ThemeAppText fontSize={16} bold>
              {t('transfer.toPartner')}
            </ThemeAppText>
            <Touchable
              onPress={() => setSearches(true)}
              style={[styles.field, { backgroundColor: bg.bgColorPrimary }]}
            >
              <ThemeAppText tone="tertiary">{t('transfer.selectPlaceholder')}</ThemeAppText>
            </Touchable>
          </RadialGradientCard>
          <TransferList onSelect={receiver => choose(fromReceiver(receiver))} />
        </ScrollView>
      </SafeAreaViewPage>
    </ScalePage>
  );
}

function TransferList({ onSelect }: { onSelect: (receiver: RecentReceiver) => void }) {
  const { t } = useTranslation('payment');
  const { bg } = useTheme();
  const recent = useRequest(getTransferRecentReceivers, [], { onFocus: true });
  const receivers = Array.isArray(recent.data) ? recent.data.filter(Boolean) : [];
  return (
    <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
      <ThemeAppText fontSize={16} bold>
        {t('transfer.recentPartners')}
      </ThemeAppText>
      {recent.loading && !recent.data ? (
        <Loading text={t('transfer.loading')} />
      ) : receivers.length === 0 ? (
        <LottieEmpty text={t('transfer.noRecord')} />
      ) : (
        receivers.map(receiver => (
          <Touchable
            key={`${receiver.userId}_${receiver.createTime}`}
            onPress={() => onSelect(receiver)}
            style={styles.receiver}
          >
            <BorderedUserAvatar avatar={receiver.avatar} />
            <View style={styles.words}>
              <ThemeAppText numberOfLines={1}>
                {`${receiver.nickname || receiver.userId}(${receiver.realNameMasked || receiver.phoneHead3Tail2 || ''})`}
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
        ))
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  card: { padding: 16, gap: 16, borderRadius: 16 },
  field: { height: 44, paddingHorizontal: 16, borderRadius: 22, justifyContent: 'center' },
  receiver: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 4 },
});
