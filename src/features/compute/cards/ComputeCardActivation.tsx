import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut, QUIET } from '@/core/request/carry-out';
import { request } from '@/core/request/request';
import { isCancelled, type RequestFailure } from '@/core/request/result';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { Divider } from '@/ui/decorations/Divider';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { checkCardCode, redeemCardCode } from '../api';
import { CardEnvelope } from './CardEnvelope';
import { CardInstructions } from './CardInstructions';
import { CODE_LENGTH, codeOf, refusalOf } from './code';
import { CodeRow } from './CodeRow';
import { ComputeCardPage } from './ComputeCardPage';
import { ErrorToast } from './ErrorToast';

/** Errors are shown as a toast first, which is read out, and then as text. Both are below the code. */
type Problem = { message: string; phase: 'toast' | 'inline' };

/** Redeems the code of a card for compute power. */
export function ComputeCardActivation() {
  const { t } = useTranslation('compute');
  const { width } = useWindowDimensions();
  const { code, problem, setProblem, change, activate } = useActivation();
  return (
    <ComputeCardPage title={t('card.activationTitle')}>
      <KeyboardScrollView bottomOffset={20} contentContainerStyle={styles.page}>
        <CardEnvelope width={width} />
        <View style={styles.form}>
          <ThemeAppText bold fontSize={20} lineHeight={28}>
            {t('card.codeTitle')}
          </ThemeAppText>
          <ThemeAppText fontSize={12} lineHeight={18} tone="secondary" style={styles.description}>
            {t('card.codeDescription')}
          </ThemeAppText>
          <CodeRow
            code={code}
            onChangeText={change}
            onSubmit={activate.run}
            error={problem?.message}
            editable={!activate.busy}
          />
          <View style={[styles.message, problem && styles.filled]}>
            {problem?.phase === 'toast' && (
              <ErrorToast
                message={problem.message}
                onDismiss={() =>
                  setProblem(old => (old === problem ? { ...problem, phase: 'inline' } : old))
                }
              />
            )}
            {problem?.phase === 'inline' && (
              <ThemeAppText fontSize={12} lineHeight={18} color="#FF7892">
                {problem.message}
              </ThemeAppText>
            )}
          </View>
          <Button
            type="primary"
            fill
            rounded
            loading={activate.busy}
            onPress={activate.run}
            style={styles.button}
          >
            {t('card.activate')}
          </Button>
          <Instructions />
        </View>
      </KeyboardScrollView>
    </ComputeCardPage>
  );
}

const useActivation = () => {
  const { t } = useTranslation('compute');
  const { replace, goBack, isOnTop } = useStack();
  const { ToastSuccess } = useToast();
  const focused = useScreenFocus();
  const [code, setCode] = useState('');
  const [problem, setProblem] = useState<Problem>();

  // errors don't stay when the user leaves the screen and returns
  useEffect(() => (focused ? () => setProblem(undefined) : undefined), [focused]);

  const showError = (message: string) => {
    if (isOnTop()) setProblem({ message, phase: 'toast' });
  };
  const showFailure = (failure: RequestFailure) =>
    showError(
      failure.msg ||
        (isCancelled(failure) ? failure.message : undefined) ||
        t('card.requestFailed'),
    );

  /** Redeems a card that was unused right before. */
  const redeem = async () => {
    const [failure, card] = await carryOut(
      quiet => redeemCardCode(code, quiet),
      async quiet => (await checkCardCode(code, quiet))[1]?.failType === 'USED',
      false,
    );
    // also tell users who have left that the card may have been redeemed
    if (failure) return isOnTop() ? showFailure(failure) : request.showFailure(failure);
    // if the response was lost, the amounts for the next page are unknown
    if (card && card !== true && isOnTop()) return replace('ComputeCardActivationSuccess', card);
    ToastSuccess(t('card.success'));
    return goBack();
  };

  const activate = useAction(async () => {
    if (problem?.phase === 'toast') return undefined;
    Keyboard.dismiss();
    if (code.length !== CODE_LENGTH) return showError(t('card.codeRequired'));
    setProblem(undefined);
    const [failure, check] = await checkCardCode(code, QUIET);
    // the user has left the screen: don't redeem the card
    if (!isOnTop()) return undefined;
    if (!check) return showFailure(failure ?? {});
    return check.pass ? redeem() : showError(t(refusalOf(check)));
  });

  return {
    code,
    problem,
    setProblem,
    change: (text: string) => {
      setProblem(undefined);
      setCode(codeOf(text));
    },
    activate,
  };
};

function Instructions() {
  const { t, language } = useTranslation('compute');
  const scratch = t('card.scratch');
  return (
    <View style={styles.instructions}>
      <ThemeAppText bold fontSize={16} lineHeight={22}>
        {t('card.instructions')}
      </ThemeAppText>
      <View style={styles.demo}>
        <CardInstructions />
        <View style={styles.words}>
          <ThemeAppText fontSize={12} lineHeight={18}>
            {/* its English lines are too long for this column: let them wrap as one text */}
            {language === 'en' ? scratch.replace('\n', ' ') : scratch}
          </ThemeAppText>
          <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
            {t('card.findCode')}
          </ThemeAppText>
        </View>
      </View>
      <Divider style={styles.divider} />
      <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
        {t('card.errorNote')}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: 32 },
  form: { paddingHorizontal: 32, paddingTop: 24 },
  description: { marginTop: 8, marginBottom: 24 },
  message: { minHeight: 28 },
  filled: { minHeight: 56, paddingVertical: 8 },
  button: { height: 48 },
  instructions: {
    gap: 12,
    marginTop: 40,
    padding: 16,
    borderRadius: 16,
    backgroundColor: COLORS.box,
  },
  demo: {
    minHeight: 116,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
  },
  // moves below the card on narrow phones
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: 132, gap: 8 },
  divider: { backgroundColor: COLORS.raised },
});
