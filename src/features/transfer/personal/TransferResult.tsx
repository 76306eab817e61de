import { ScrollView, StyleSheet, View } from 'react-native';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { halves } from '@/ui/buttons/halves';
import { TextLink } from '@/ui/buttons/TextLink';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { DonePicture } from '@/ui/pictures/DonePicture';
import { ThemeAppText } from '@/ui/theme/components';
import { TransferSteps } from './TransferSteps';

const HALVES = halves({ gap: 12 });

/** Success page after submitting a transfer, with the next steps. */
export function TransferResult() {
  const { t } = useTranslation('payment');
  const { replace, goBack, pop } = useStack();
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('transferResult.title') }}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <View style={styles.success}>
          <DonePicture />
          <ThemeAppText fontSize={20} bold style={styles.centred}>
            {t('transferResult.successTitle')}
          </ThemeAppText>
          <ThemeAppText tone="secondary" style={styles.centred}>
            {t('transferResult.successDesc')}
          </ThemeAppText>
        </View>
        <RadialGradientCard>
          <ThemeAppText fontSize={16} bold style={styles.heading}>
            {t('transferResult.nextStep')}
          </ThemeAppText>
          <TransferSteps
            reached={1}
            steps={[
              {
                title: t('transferResult.timeline.step1.title'),
                desc: t('transferResult.timeline.step1.desc'),
                status: t('transferResult.timeline.step1.status'),
              },
              {
                title: t('transferResult.timeline.step2.title'),
                desc: t('transferResult.timeline.step2.desc'),
              },
              {
                title: t('transferResult.timeline.step3.title'),
                desc: t('transferResult.timeline.step3.desc'),
              },
            ]}
          />
        </RadialGradientCard>
        <View style={HALVES.row}>
          <Button
            type="default"
            size="large"
            rounded
            containerStyle={HALVES.half}
            style={styles.outlined}
            onPress={() => replace('TransferRecord')}
          >
            {t('transferResult.viewRecords')}
          </Button>
          <Button size="large" rounded containerStyle={HALVES.half} onPress={goBack}>
            {t('transferResult.continue')}
          </Button>
        </View>
        <TextLink onPress={() => pop(2)} style={styles.link}>
          {t('transferResult.backToAccount')}
        </TextLink>
      </ScrollView>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 24 },
  success: { alignItems: 'center', gap: 8, paddingVertical: 24 },
  centred: { textAlign: 'center' },
  heading: { marginBottom: 16 },
  outlined: { borderWidth: 1, borderColor: 'rgba(255, 255, 255, 0.16)' },
  link: { alignSelf: 'center' },
});
