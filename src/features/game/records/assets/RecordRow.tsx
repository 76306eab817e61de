import { StyleSheet, View } from 'react-native';
import { toNumber } from '@/core/formats/numbers';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { formatInvestAssets, formatRecordAmount, POINTS } from '../shared/amounts';
import { AppealBadge } from '../shared/AppealBadge';
import { hasAppealed } from '../shared/appeal-state';
import type { GameAssetRecord, RecordListRow, RecordRound, RecordSectionRow } from './record-rows';

const SPENT = '#07C160';
const RECEIVED = '#FF6A67';

type Props = {
  row: RecordListRow;
  /** Called for invalid or appealed rounds only. */
  onPress: (round: RecordRound) => void;
};

export function RecordRow({ row, onPress }: Props) {
  return row.kind === 'section' ? (
    <Section row={row} />
  ) : (
    <Item record={row.record} onPress={onPress} />
  );
}

/** Header of a day with the total of its records. */
function Section({ row }: { row: RecordSectionRow }) {
  const { t } = useTranslation('game');
  const { total, unit, investAssets } = row;
  const isSpending = total === undefined || total < 0;
  const label = isSpending ? 'dailyInvest' : 'dailyIncome';
  const amount = () => {
    if (investAssets?.length) return formatInvestAssets(investAssets);
    return total === undefined ? '--' : formatRecordAmount(total, unit);
  };
  return (
    <View style={styles.section}>
      <ThemeAppText fontSize={12} lineHeight={18} tone="tertiary" style={styles.date}>
        {row.date}
      </ThemeAppText>
      <ThemeAppText fontSize={12} lineHeight={18} tone="tertiary" style={styles.sum}>
        {`${t(`participationDetail.record.${label}`)} ${amount()}`}
      </ThemeAppText>
    </View>
  );
}

function Item({ record, onPress }: { record: GameAssetRecord } & Pick<Props, 'onPress'>) {
  const { bg } = useTheme();
  const { round } = record;
  const complaint = { status: round?.complaintStatus, refundStatus: round?.refundStatus };
  const isPressable = round !== undefined && (round.invalidPlayer || hasAppealed(complaint));
  const hasBadge = Boolean(round?.invalidPlayer || complaint.status || complaint.refundStatus);
  const content = (
    <>
      <View style={styles.texts}>
        <View style={styles.title}>
          <ThemeAppText bold lineHeight={20} numberOfLines={1} style={styles.name}>
            {record.title}
          </ThemeAppText>
          {hasBadge && <AppealBadge complaint={complaint} />}
        </View>
        <ThemeAppText fontSize={12} lineHeight={18} tone="secondary" numberOfLines={1}>
          {record.subtitle}
        </ThemeAppText>
      </View>
      <Amounts record={record} />
    </>
  );
  const card = [styles.card, { backgroundColor: bg.bgColorSecondary }];
  if (!isPressable) return <View style={card}>{content}</View>;
  return (
    <Touchable onPress={() => onPress(round)} style={card}>
      {content}
    </Touchable>
  );
}

function Amounts({ record }: { record: GameAssetRecord }) {
  const { t } = useTranslation('game');
  const { amount, unit, investAssets } = record;
  const block = (value: string, name: string, color: string, place = 0) => (
    <View key={place} style={styles.amount}>
      <ThemeAppText bold fontSize={16} lineHeight={22} color={color}>
        {value}
      </ThemeAppText>
      {name !== '' && (
        <ThemeAppText fontSize={12} lineHeight={16} tone="secondary">
          {name}
        </ThemeAppText>
      )}
    </View>
  );
  if (investAssets?.length) {
    return (
      <View style={styles.amounts}>
        {investAssets.map(({ assetCode, amount: spent }, place) =>
          block(formatRecordAmount(toNumber(spent), assetCode), assetCode, SPENT, place),
        )}
      </View>
    );
  }
  return block(
    amount === undefined ? '--' : formatRecordAmount(amount, unit),
    unit === POINTS ? t('participationDetail.record.pointsUnit') : unit,
    amount === undefined || amount < 0 ? SPENT : RECEIVED,
  );
}

const styles = StyleSheet.create({
  section: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 12,
    marginHorizontal: 16,
    paddingTop: 8,
  },
  date: { flexShrink: 0 },
  sum: { flexShrink: 1, textAlign: 'right' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 16,
  },
  texts: { flex: 1, gap: 2 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1 },
  amounts: { gap: 4 },
  amount: { alignItems: 'flex-end' },
});
