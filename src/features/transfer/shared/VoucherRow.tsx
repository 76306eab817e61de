import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { MinioFile } from '@/media/files/MinioFile';
import { Divider } from '@/ui/decorations/Divider';
import { ThemeAppText } from '@/ui/theme/components';

type Props = {
  paths: readonly string[];
  /** Shown instead of vouchers that failed to load. */
  missing?: ReactNode;
};

/** Payment vouchers at the end of a card. Renders nothing without vouchers. */
export function VoucherRow({ paths, missing }: Props) {
  const { t } = useTranslation('payment');
  if (!paths.length && !missing) return null;
  return (
    <>
      <Divider margin={8} />
      <View style={styles.row}>
        <ThemeAppText>{t('transferRecord.item.voucher')}</ThemeAppText>
        <View style={styles.tiles}>
          {paths.map(path => (
            <MinioFile key={path} uri={path} width={68} height={68} previewer />
          ))}
          {missing}
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16 },
  tiles: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8 },
});
