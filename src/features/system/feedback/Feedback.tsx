import { Keyboard, StyleSheet, View } from 'react-native';
import { useSystemDict } from '@/core/hooks/use-system-dict';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { FileTiles } from '@/media/upload/FileTiles';
import { Button } from '@/ui/buttons/Button';
import { TextLink } from '@/ui/buttons/TextLink';
import { FieldBox } from '@/ui/inputs/FieldBox';
import { FieldText } from '@/ui/inputs/FieldText';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ReloadLine } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { SpecialCard } from './SpecialCard';
import { useFeedbackForm } from './use-feedback-form';

const MAX_LENGTH = 500;

/** Form to report a problem or make a suggestion. */
export function Feedback() {
  const { t } = useTranslation('system');
  const { bg } = useTheme();
  const { push } = useStack();
  const { form, formKey, change, changeImages, submit } = useFeedbackForm();
  const section = [styles.section, { backgroundColor: bg.bgColorSecondary }];

  return (
    <SafeAreaViewPage
      showTopBgImg
      topNavBarProps={{
        title: t('feedback.navTitle'),
        renderRight: (
          <TextLink onPress={() => push('FeedbackHistory')}>{t('feedback.listLink')}</TextLink>
        ),
      }}
    >
      <KeyboardScrollView bottomOffset={10} contentContainerStyle={styles.content}>
        <SpecialCard title={t('feedback.navTitle')}>
          <ThemeAppText tone="secondary" lineHeight={20}>
            {t('feedback.intro')}
          </ThemeAppText>
          <Types chosen={form.feedbackType} onChoose={feedbackType => change({ feedbackType })} />
        </SpecialCard>

        <View style={section}>
          <Label required>{t('feedback.descTitle')}</Label>
          <FieldText
            multiline
            accessibilityLabel={t('feedback.descTitle')}
            placeholder={t('feedback.descPlaceholder')}
            maxLength={MAX_LENGTH}
            value={form.content}
            onChangeText={content => change({ content })}
            style={styles.description}
          />
          <ThemeAppText fontSize={12} tone="secondary" style={styles.counter}>
            {`${form.content.length}/${MAX_LENGTH}`}
          </ThemeAppText>
          <FileTiles
            key={formKey}
            paths={form.images}
            onChange={changeImages}
            kinds={['image', 'video']}
            options={{ disableCompress: true }}
            addText={t('feedback.uploadTitle')}
          />
          <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
            {t('feedback.uploadTip')}
          </ThemeAppText>
        </View>

        <View style={section}>
          <Label>{t('feedback.contactTitle')}</Label>
          <FieldBox borderColor={bg.bgColorTertiary} style={styles.contact}>
            <FieldText
              accessibilityLabel={t('feedback.contactTitle')}
              placeholder={t('feedback.contactPlaceholder')}
              value={form.contact}
              onChangeText={contact => change({ contact })}
            />
          </FieldBox>
        </View>

        <Button fill rounded size="large" loading={submit.busy} onPress={submit.run}>
          {t('feedback.submitBtn')}
        </Button>
      </KeyboardScrollView>
    </SafeAreaViewPage>
  );
}

type TypesProps = { chosen: number; onChoose: (type: number) => void };

/** Feedback types from the dictionary of the server. */
function Types({ chosen, onChoose }: TypesProps) {
  const { t, language } = useTranslation('system');
  const { dict, loading, failed } = useSystemDict(
    language === 'zh' ? 'USER_FEEDBACK_TYPES' : 'USER_FEEDBACK_TYPES_EN',
  );
  if (!dict.length && !loading && !failed) return null;
  return (
    <>
      <Label required>{t('feedback.typeTitle')}</Label>
      <View style={styles.types}>
        {dict.map(({ value, label }) => (
          <Button
            key={value}
            rounded
            type={value === chosen ? 'linearGradient' : 'default'}
            selected={value === chosen}
            containerStyle={styles.type}
            onPress={() => {
              Keyboard.dismiss();
              onChoose(value);
            }}
          >
            {label}
          </Button>
        ))}
        {failed && <ReloadLine requests={[failed]} />}
      </View>
    </>
  );
}

function Label({ required, children }: { required?: boolean; children: string }) {
  return (
    <ThemeAppText bold fontSize={16} lineHeight={22}>
      {children}
      {required && (
        <ThemeAppText fontSize={16} tone="error">
          {' *'}
        </ThemeAppText>
      )}
    </ThemeAppText>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingHorizontal: 24, paddingTop: 24, paddingBottom: 32 },
  // reserves two lines, so that the layout does not jump when the types load
  types: {
    minHeight: 76,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 10,
    rowGap: 12,
  },
  type: { maxWidth: '100%' },
  section: { gap: 12, padding: 16, borderRadius: 16 },
  description: {
    flex: 0,
    height: 'auto',
    minHeight: 120,
    lineHeight: 20,
    textAlignVertical: 'top',
  },
  counter: { textAlign: 'right' },
  contact: { height: 56, borderRadius: 28 },
});
