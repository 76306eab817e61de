import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';

/** Each point with the lines under it. */
const NOTICE = [
  ['notice1', 'notice1Desc1', 'notice1Desc2'],
  ['notice2', 'notice2Desc'],
  ['notice3', 'notice3Desc1', 'notice3Desc2', 'notice3Desc3'],
  ['notice4', 'notice4Desc'],
] as const;

/** What to know before an invoice is asked for. It stands in an alert, which is light. */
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
