import { StyleSheet, View } from 'react-native';
import { formatNumToString, toNumber, toPlainDecimal } from '@/core/formats/numbers';
import { useStack } from '@/core/navigation/navigation';
import type { AssetLedgerRecord } from '@/features/wallet/api';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { Divider } from '@/ui/decorations/Divider';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { TextRow } from '../TextRow';
import { ValuePair } from './ValuePair';

type Dictionary = readonly { value: number; label: string }[];

type Props = { item: AssetLedgerRecord; businessTypeDict: Dictionary };

export const typeName = (dictionary: Dictionary, type: number | string | null) =>
  type === null ? undefined : dictionary.find(({ value }) => value === Number(type))?.label;

/** Ledger entry. Opens its details. */
export function RecordItem({ item, businessTypeDict }: Props) {
  const { t } = useTranslation('payment');
  const { push } = useStack();
  const { bg, primary } = useTheme();
  const { businessId, businessDescription, createTime } = item;
  const [day = '', time = ''] = (createTime ?? '').split(' ');
  const change = toNumber(item.changeAmount);
  return (
    <View style={styles.entry}>
      <ThemeAppText fontSize={12} lineHeight={16} tone="tertiary">
        {day}
      </ThemeAppText>
      <Touchable
        onPress={() => push('ComputeRecordDetail', { businessId, id: item.id })}
        style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}
      >
        <ThemeAppText bold fontSize={24} lineHeight={30} color={change > 0 ? primary : undefined}>
          {`${change > 0 ? '+' : ''}${toPlainDecimal(change)}`}
        </ThemeAppText>
        <ValuePair
          items={[
            { label: t('detailList.businessId'), value: businessId || '-' },
            { label: t('detailList.description'), value: businessDescription || '-' },
          ]}
        />
        <ValuePair
          items={[
            {
              label: t('detailList.fee'),
              value: `¥${formatNumToString(item.serviceFee ?? 0)}`,
              bold: true,
            },
            { label: t('detailList.time'), value: time || '-' },
          ]}
        />
        <Divider />
        <TextRow
          fontSize={12}
          label={t('detailList.businessType')}
          value={typeName(businessTypeDict, item.businessType) ?? t('common:status.unknown')}
        />
        <TextRow
          bold
          fontSize={12}
          label={`${t('detailList.balance')}(QEL)`}
          value={formatNumToString(item.remaningAmount ?? 0)}
        />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  entry: { gap: 8 },
  card: { padding: 16, gap: 10, borderRadius: 16 },
});
