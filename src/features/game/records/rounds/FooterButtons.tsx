import { StyleSheet, View } from 'react-native';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';

type Props = { loading?: boolean; disabled?: boolean; onPress: () => void; children: string };

/** Cancel button and main button of the appeal pages. */
export function FooterButtons({ children, ...main }: Props) {
  const { t } = useTranslation('game');
  const { goBack } = useStack();
  return (
    <View style={styles.row}>
      <Button rounded size="large" type="default" contentStyle={styles.cancel} onPress={goBack}>
        {t('participationDetail.invest.cancel')}
      </Button>
      <Button
        {...main}
        rounded
        size="large"
        containerStyle={styles.main}
        contentStyle={styles.words}
      >
        {children}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  cancel: { minWidth: 76 },
  main: { flex: 1 },
  // fits the longest label on the narrowest phones
  words: { paddingHorizontal: 8 },
});
