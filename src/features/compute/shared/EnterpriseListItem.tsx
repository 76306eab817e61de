import { Keyboard, StyleSheet, View } from 'react-native';
import { orDash } from '@/core/formats/numbers';
import { useToast } from '@/core/overlays/use-toast';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { HighlightedText } from '@/ui/search/HighlightedText';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import type { ComputeApplyEnterprise } from '../api';
import { rateOf } from './rate';

type Props = {
  item: ComputeApplyEnterprise;
  /** Search term to highlight. */
  keyword?: string;
  /** Called for verified users only. Others see a notice that they have to verify their identity. */
  onApply: () => void;
};

/** Company with its exchange rate and a button to apply. */
export function EnterpriseListItem({ item, keyword = '', onApply }: Props) {
  const { t } = useTranslation('compute');
  const { ToastFail } = useToast();
  const name = item.name ?? '';
  const apply = () => {
    Keyboard.dismiss();
    if (!useUserInfo.getState().isVerified) return ToastFail(t('common:error.unverifiedNotice'));
    onApply();
  };
  return (
    <View style={styles.item}>
      <View style={styles.row}>
        <View style={styles.badge}>
          <ThemeAppText fontSize={12} bold>
            {name.slice(0, 1).toUpperCase()}
          </ThemeAppText>
        </View>
        <HighlightedText
          fontSize={12}
          numberOfLines={1}
          keyword={keyword}
          highlight={COLORS.green}
          strong
          style={styles.grows}
        >
          {name}
        </HighlightedText>
      </View>
      <View style={[styles.row, styles.second]}>
        <ThemeAppText fontSize={16} bold>
          {orDash(rateOf(item.exchangeRate))}
        </ThemeAppText>
        <ThemeAppText fontSize={12} tone="tertiary" numberOfLines={1} style={styles.rate}>
          {t('applyEnterpriseList.exchangeRate')}
        </ThemeAppText>
        <Button
          type="default"
          size="small"
          rounded
          label={`${t('applyEnterpriseList.apply')} · ${name}`}
          onPress={apply}
        >
          {t('applyEnterpriseList.apply')}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { paddingVertical: 12 },
  row: { flexDirection: 'row', alignItems: 'center' },
  grows: { flex: 1 },
  badge: {
    width: 24,
    height: 24,
    marginRight: 8,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(155, 103, 255, 0.4)',
  },
  second: { paddingLeft: 32, marginTop: 4 },
  rate: { flex: 1, marginLeft: 6 },
});
