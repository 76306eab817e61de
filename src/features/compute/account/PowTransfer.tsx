import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { formatTradeValue } from '@/core/formats/numbers';
import { useRequest } from '@/core/hooks/use-request';
import { useTranslation } from '@/localisation/i18n';
import { MinioFile } from '@/media/files/MinioFile';
import { Button } from '@/ui/buttons/Button';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ReloadLine, RequestView } from '@/ui/RequestView';
import { NewTabs } from '@/ui/tabs/NewTabs';
import { ThemeAppText } from '@/ui/theme/components';
import { createProductReader, type Library, type Product } from './products';
import { TransferPopup, type Move } from './TransferPopup';

/** Data products of both libraries, which can be transferred from one to the other. */
export function PowTransfer() {
  const { t } = useTranslation('compute');
  const [library, setLibrary] = useState<Library>('personal');
  const [readProducts] = useState(createProductReader);
  const products = useRequest(() => readProducts(library), [library]);
  const [move, setMove] = useState<Move>();
  const [showsTransfer, setShowsTransfer] = useState(false);
  const openTransfer = ({ code, total, available }: Product) => {
    setMove({
      code,
      direction: library === 'personal' ? 1 : 2,
      totalAmount: total,
      availableAmount: available,
    });
    setShowsTransfer(true);
  };
  // the sheet stays open after a failed transfer, which may have changed the balance
  const newest = products.data?.find(({ code }) => code === move?.code);
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('accountDetails.transfer') }}>
      <View style={styles.tabs}>
        <NewTabs
          tabList={[
            { key: 'personal', name: t('accountDetails.fixedTokenLibrary') },
            { key: 'circulation', name: t('accountDetails.tradingAccount') },
          ]}
          value={library}
          setValue={setLibrary}
          scrollEnabled
          indicatorWidth={24}
          activeTextStyle={{ fontWeight: 'bold' }}
        />
      </View>
      <RequestView request={products} emptyText={t('powTransfer.empty')}>
        {rows => (
          <ScrollView contentContainerStyle={styles.page}>
            <ReloadLine requests={[products]} />
            <View style={styles.row}>
              <ThemeAppText fontSize={12} tone="secondary" style={styles.product}>
                {t('powTransfer.productName')}
              </ThemeAppText>
              <View style={styles.figures}>
                <ThemeAppText fontSize={12} tone="secondary">
                  {t('trade:market.trade.available')}
                </ThemeAppText>
                <ThemeAppText fontSize={12} tone="secondary">
                  {t('tabbar:account.total')}
                </ThemeAppText>
              </View>
              <ThemeAppText fontSize={12} tone="secondary" style={styles.action}>
                {t('powTransfer.action')}
              </ThemeAppText>
            </View>
            {rows.map(row => (
              <View key={row.id} style={styles.row}>
                <View style={[styles.product, styles.named]}>
                  <MinioFile uri={row.icon} width={40} height={40} imageStyle={styles.icon} />
                  <ThemeAppText bold numberOfLines={2} style={styles.name}>
                    {row.name}
                  </ThemeAppText>
                </View>
                <View style={styles.figures}>
                  <ThemeAppText fontSize={16} bold numberOfLines={1} adjustsFontSizeToFit>
                    {`${formatTradeValue(row.available)} ${row.code}`}
                  </ThemeAppText>
                  <ThemeAppText fontSize={12} tone="secondary" numberOfLines={1}>
                    {`${formatTradeValue(row.total)} ${row.code}`}
                  </ThemeAppText>
                </View>
                <View style={styles.action}>
                  <Button
                    size="small"
                    rounded
                    label={`${t('accountDetails.transfer')} · ${row.name}`}
                    disabled={!(row.available > 0)}
                    onPress={() => openTransfer(row)}
                    contentStyle={styles.small}
                    textStyle={{ fontSize: 12 }}
                  >
                    {t('accountDetails.transfer')}
                  </Button>
                </View>
              </View>
            ))}
          </ScrollView>
        )}
      </RequestView>
      {move && (
        <TransferPopup
          visible={showsTransfer}
          move={
            newest
              ? { ...move, totalAmount: newest.total, availableAmount: newest.available }
              : move
          }
          balances={products}
          onClose={() => setShowsTransfer(false)}
          onSuccess={products.reload}
          onFailure={products.reload}
        />
      )}
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  tabs: { height: 44, paddingHorizontal: 16 },
  page: { padding: 16, gap: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  product: { flex: 1 },
  named: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flex: 1 },
  icon: { borderRadius: 8 },
  figures: { flex: 1, alignItems: 'flex-end', gap: 4 },
  action: { width: 64, alignItems: 'flex-end', textAlign: 'right' },
  small: { paddingHorizontal: 10 },
});
