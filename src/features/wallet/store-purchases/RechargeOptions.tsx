import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { ThemeAppText } from '@/ui/theme/components';
import type { IAPProduct } from './products';
import { RechargeOption } from './RechargeOption';

const COLUMNS = 3;

type Props = {
  products: readonly IAPProduct[];
  /** Id of the selected product, or empty. */
  productId: string;
  setProductId: (id: string) => void;
};

/** Panel with a grid of products, of which one can be selected. */
export function RechargeOptions({ products, productId, setProductId }: Props) {
  const { t } = useTranslation('payment');
  const rows = Array.from({ length: Math.ceil(products.length / COLUMNS) }, (_, row) =>
    Array.from({ length: COLUMNS }, (__, column) => products[row * COLUMNS + column]),
  );
  return (
    <View style={styles.panel}>
      <ThemeAppText fontSize={16} bold lineHeight={60} style={styles.title}>
        {t('rechargeIAP.buyComputePower')}
      </ThemeAppText>
      {rows.map((row, place) => (
        <View key={place} style={styles.row}>
          {row.map((product, column) =>
            product ? (
              <RechargeOption
                key={product.id}
                product={product}
                isSelected={product.id === productId}
                onPress={() => setProductId(product.id === productId ? '' : product.id)}
              />
            ) : (
              <View key={column} style={styles.gap} />
            ),
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    marginTop: -16,
    marginBottom: 28,
    paddingHorizontal: 16,
    paddingBottom: 20,
    gap: 32,
    borderRadius: 16,
    backgroundColor: '#1D2230',
  },
  title: { marginBottom: -32 },
  row: { flexDirection: 'row', gap: 16 },
  gap: { flex: 1 },
});
