import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useSystemDict } from '@/core/hooks/use-system-dict';
import { useStack } from '@/core/navigation/navigation';
import { useUserInfo } from '@/core/stores/session';
import { getuserAssetsList, pricingModelCalculateByCurrency } from '@/features/wallet/api';
import { useTranslation } from '@/localisation/i18n';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ReloadLine, RequestEmpty, RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { getWithdrawalOrderPage, getWithdrawalTypeList } from '../api';
import { ArrowLink } from './ArrowLink';
import { OperationContainer } from './OperationContainer';
import { WithdrawListItem } from './WithdrawListItem';

/** Page for exchanging QEL for money, paid to one of the user's accounts. */
export function Withdraw() {
  const { t } = useTranslation('payment');
  const { push } = useStack();
  const userId = useUserInfo(state => state.user?.id);
  const { dict, failed } = useSystemDict('WITHDRAW_AUDIT_STATUS');
  const holdings = useRequest(getuserAssetsList, [], { onFocus: true });
  const pricing = useRequest(() => pricingModelCalculateByCurrency('CNY'));
  const accounts = useRequest(getWithdrawalTypeList, [], { onFocus: true });
  const orders = useRequest(
    () => getWithdrawalOrderPage({ current: 1, size: 10, id: '', userId }),
    [userId],
    { onFocus: true },
  );
  const records = (orders.data?.records ?? []).filter(order => order?.userId === userId);

  // the form opens once all three have loaded or failed, so that none of it moves afterwards
  const parts = [holdings, pricing, accounts];
  const isWaiting = parts.some(({ loading, data }) => loading && data === undefined);
  const [isOpen, setOpen] = useState(false);
  if (!isOpen && !isWaiting && holdings.data) setOpen(true);
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('withdraw.navTitle') }}>
      <RequestView
        request={{
          ...holdings,
          ...(!isOpen && isWaiting && { data: undefined, error: undefined, loading: true }),
          reload: async () => void (await Promise.all(parts.map(part => part.reload()))),
        }}
        isEmpty={list => !Array.isArray(list)}
        emptyText={t('withdraw.loadFailed')}
        loadingText={t('withdraw.loadingAccount')}
        failedText={t('withdraw.loadFailed')}
      >
        {() => (
          <KeyboardScrollView contentContainerStyle={styles.page}>
            <OperationContainer
              holdings={holdings}
              pricing={pricing}
              accounts={accounts}
              onChange={() => {
                void holdings.reload();
                void orders.reload();
              }}
            />
            <View style={styles.row}>
              <ThemeAppText fontSize={16} bold>
                {t('withdraw.recordTitle')}
              </ThemeAppText>
              <ArrowLink bold onPress={() => push('WithdrawList')}>
                {t('withdraw.moreRecords')}
              </ArrowLink>
            </View>
            {/* after a lost response, old records would look as if nothing had been withdrawn */}
            {records.length > 0 && <ReloadLine requests={[orders, failed]} />}
            {records.map(order => (
              <WithdrawListItem key={order.id} item={order} dictList={dict} />
            ))}
            {!records.length && (
              <RequestEmpty request={orders} emptyText={t('withdraw.noRecords')} />
            )}
          </KeyboardScrollView>
        )}
      </RequestView>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
});
