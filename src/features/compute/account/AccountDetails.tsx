import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import { formatTradeValue, toNumber } from '@/core/formats/numbers';
import { useAction } from '@/core/hooks/use-action';
import { useRequest } from '@/core/hooks/use-request';
import { useToast } from '@/core/overlays/use-toast';
import { getAccountAssetDetail } from '@/features/wallet/api';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { RadialGradientCanvas } from '@/ui/decorations/RadialGradientCanvas';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ReloadLine, RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { TransferPopup } from './TransferPopup';

/** Time until the server's balances include a transfer. */
const BALANCE_DELAY_MS = 1000;

/** Fixed and circulating library, with the direction of transfers out of each. */
const LIBRARIES = [
  {
    title: 'accountDetails.personalAccount',
    text: 'accountDetails.personalAccountDesc',
    available: 'assetAvailable',
    total: 'assetTotalAmount',
    direction: 1,
  },
  {
    title: 'accountDetails.tradingAccount',
    text: 'accountDetails.tradingAccountDesc',
    available: 'tradingAvailable',
    total: 'tradingTotalAmount',
    direction: 2,
  },
] as const;

/** The user's QEL balances in both libraries, with transfers between them. */
export function AccountDetails() {
  const { t } = useTranslation('compute');
  const { showLoading, hideLoading } = useToast();
  const account = useRequest(getAccountAssetDetail);
  const [source, setSource] = useState<(typeof LIBRARIES)[number]>();
  const [showsTransfer, setShowsTransfer] = useState(false);

  const refresh = useAction(async () => {
    showLoading(t('common:loading.refreshing'));
    await account.reload();
    hideLoading();
  });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const soon = (reload: () => Promise<unknown>) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(reload, BALANCE_DELAY_MS);
  };

  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('accountDetails.pageTitle') }}>
      <RequestView request={account}>
        {detail => (
          <ScrollView contentContainerStyle={styles.page}>
            <View style={styles.total}>
              <View style={styles.row}>
                <ThemeAppText tone="secondary">{t('accountDetails.totalAmountTitle')}</ThemeAppText>
                <SvgIcon
                  name="refresh"
                  size={16}
                  label={t('common:actions.reload')}
                  onPress={refresh.run}
                />
              </View>
              <Figure value={detail.totalQel} size={36} />
              <ReloadLine requests={[account]} />
            </View>
            {LIBRARIES.map(library => (
              <RadialGradientCanvas key={library.title} containerStyle={styles.card}>
                <ThemeAppText fontSize={16} bold>
                  {t(library.title)}
                </ThemeAppText>
                <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
                  {t(library.text)}
                </ThemeAppText>
                <View style={[styles.row, styles.foot]}>
                  <Figure value={detail[library.available]} size={24} />
                  <Button
                    rounded
                    label={`${t('accountDetails.transfer')} · ${t(library.title)}`}
                    disabled={!(toNumber(detail[library.available]) > 0)}
                    onPress={() => {
                      setSource(library);
                      setShowsTransfer(true);
                    }}
                  >
                    {t('accountDetails.transfer')}
                  </Button>
                </View>
              </RadialGradientCanvas>
            ))}
          </ScrollView>
        )}
      </RequestView>
      {source && account.data && (
        <TransferPopup
          visible={showsTransfer}
          move={{
            code: ASSET_CODE_QEL,
            direction: source.direction,
            totalAmount: toNumber(account.data[source.total]),
            availableAmount: toNumber(account.data[source.available]),
          }}
          balances={account}
          onClose={() => setShowsTransfer(false)}
          onSuccess={() => soon(refresh.run)}
          // without the loading toast, which would block the sheet
          onFailure={() => soon(account.reload)}
        />
      )}
    </SafeAreaViewPage>
  );
}

function Figure({ value, size }: { value: number; size: number }) {
  return (
    <ThemeAppText
      fontSize={size}
      bold
      lineHeight={size + 8}
      numberOfLines={1}
      adjustsFontSizeToFit
      style={styles.figure}
    >
      {formatTradeValue(value)}{' '}
      <ThemeAppText fontSize={14} bold>
        {ASSET_CODE_QEL}
      </ThemeAppText>
    </ThemeAppText>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  total: { paddingVertical: 12, gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  foot: { justifyContent: 'space-between', marginTop: 16 },
  figure: { flexShrink: 1 },
  card: { padding: 20, gap: 8 },
});
