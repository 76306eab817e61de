import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { FieldText } from '@/ui/inputs/FieldText';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props = { value: string; onChangeText: (remark: string) => void; onFocus: () => void };

export function TransferRemark(props: Props) {
  const { t } = useTranslation('payment');
  const { bg } = useTheme();
  return (
    <View style={[styles.box, { backgroundColor: bg.bgColorSecondary }]}>
      <ThemeAppText bold>{t('transferConfirm.remark')}</ThemeAppText>
      <View style={[styles.line, { borderBottomColor: bg.bgColorTertiary }]}>
        <FieldText {...props} maxLength={30} placeholder={t('transferConfirm.remarkPlaceholder')} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { padding: 16, gap: 12, borderRadius: 16 },
  line: { flexDirection: 'row', borderBottomWidth: 1 },
});
