import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { MyAlert } from '@/core/overlays/alert';
import { pause } from '@/core/pause';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ScalePage } from '@/ui/overlays/ScalePage';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import {
  forgetRecipient,
  fromReceiver,
  fromUser,
  storeRecipient,
  nameOf,
  type TransferRecipient,
} from './recipient';
import { SWITCH_DELAY_MS } from './timing';
import { TransferList } from './TransferList';
import { UserSelector } from './UserSelector';

/** Page for choosing the recipient of a transfer, by search or from the recent ones. */
export function Transfer() {
  const { t } = useTranslation('payment');
  const { push } = useStack();
  const { bg } = useTheme();
  const [isSearching, setIsSearching] = useState(false);
  useEffect(() => void forgetRecipient(), []);

  const open = useAction(async (recipient: TransferRecipient) => {
    // the next page reads the recipient from the storage
    if (!(await storeRecipient(recipient))) return;
    setIsSearching(false);
    await pause(SWITCH_DELAY_MS);
    push('TransferConfirm');
  });
  const choose = (recipient: TransferRecipient) => {
    if (open.busy) return;
    MyAlert.alert(t('transfer.alertTitle'), t('transfer.alertMsg', { name: nameOf(recipient) }), [
      { text: 'common:actions.cancel' },
      {
        text: 'common:actions.confirm',
        isLinearGradient: true,
        onPress: () => void open.run(recipient),
      },
    ]);
  };

  return (
    <ScalePage
      isScale={isSearching}
      label={t('transfer.userSelector.title')}
      onClose={() => setIsSearching(false)}
      renderContent={() => (
        <UserSelector
          onClose={() => setIsSearching(false)}
          onSelect={user => choose(fromUser(user))}
        />
      )}
    >
      <SafeAreaViewPage
        showTopBgImg
        topNavBarProps={{
          title: t('transfer.title'),
          renderRight: (
            <Touchable
              touchMargin={8}
              onPress={() => push('TransferRecord')}
              style={[styles.records, { backgroundColor: bg.bgColorSecondary }]}
            >
              <SvgIcon name="detail" size={12} />
              <ThemeAppText fontSize={12}>{t('transfer.navRight')}</ThemeAppText>
            </Touchable>
          ),
        }}
      >
        <ScrollView contentContainerStyle={styles.page}>
          <RadialGradientCard containerStyle={styles.card}>
            <ThemeAppText fontSize={16} bold>
              {t('transfer.toPartner')}
            </ThemeAppText>
            <Touchable
              onPress={() => setIsSearching(true)}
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

const styles = StyleSheet.create({
  records: {
    height: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 10,
    borderRadius: 14,
  },
  page: { padding: 16, gap: 16 },
  card: { gap: 16 },
  field: { height: 44, paddingHorizontal: 16, borderRadius: 22, justifyContent: 'center' },
});
