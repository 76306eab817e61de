import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';

/** Text keys of each point, followed by those of its details. */
const NOTICE = [
  ['notice1', 'notice1Desc1', 'notice1Desc2'],
  ['notice2', 'notice2Desc'],
  ['notice3', 'notice3Desc1', 'notice3Desc2', 'notice3Desc3'],
  ['notice4', 'notice4Desc'],
] as const;

/** Notes before requesting an invoice. The text is dark because alerts have a light background. */
export function InvoiceNotice() {
  const { t } = useTranslation('payment');
  return (
    <View style={styles.notice}>
      <AppText style={[styles.text, styles.heading]}>
        {t('transferRecord.invoice.noticeTitle')}
      </AppText>
      {NOTICE.map(([point, ...lines]) => (
        <View key={point} style={styles.point}>
          <AppText style={styles.text}>{t(`transferRecord.invoice.${point}`)}</AppText>
          {lines.map(line => (
            <AppText key={line} style={[styles.text, styles.line]}>
              {t(`transferRecord.invoice.${line}`)}
            </AppText>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { gap: 8 },
  point: { gap: 2 },
  text: { fontSize: 14, lineHeight: 20, color: '#333333' },
  heading: { fontWeight: 'bold' },
  line: { marginLeft: 14, color: '#666666' },
});
