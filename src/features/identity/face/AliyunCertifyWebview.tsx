import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NAVIGATION_BAR_HEIGHT } from '@/core/constants';
import { BASE_WEBVIEW_URL } from '@/core/environments';
import { useAction } from '@/core/hooks/use-action';
import { log } from '@/core/log';
import { useStack } from '@/core/navigation/navigation';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { SheetFrame } from '@/ui/overlays/SheetFrame';
import { timedMotion, useSheetMotion } from '@/ui/overlays/use-sheet-motion';
import { WebPage } from '@/ui/page/WebPage';
import { useTheme } from '@/ui/theme/theme';
import type { UserCertificateForm } from '../api';
import { readFaceMessage, type FaceResult } from './messages';

const MOTION = timedMotion(300);

type Props = {
  user: UserCertificateForm;
  visible: boolean;
  setVisible: (visible: boolean) => void;
  /** Judges what the page saw; true when the face is that of the person. */
  onCertifyResult: (result: FaceResult) => Promise<boolean>;
  /** Hands the record in. */
  handleSubmit: () => Promise<unknown>;
};

/** The platform's page that looks at the user's face, in a sheet. */
export function AliyunCertifyWebview(props: Props) {
  const { user, visible, setVisible, onCertifyResult, handleSubmit } = props;
  const { t } = useTranslation('user');
  const { primary, bg } = useTheme();
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const { pop, replace } = useStack();
  const sheet = useSheetMotion({ visible, motion: MOTION });
  const token = useUserInfo(session => session.token);
  const [round, setRound] = useState(0);

  const query = [
    `token=${encodeURIComponent(token)}`,
    `userName=${encodeURIComponent(user.name)}`,
    `idCardNumber=${encodeURIComponent(user.idCardNumber)}`,
  ].join('&');

  const finish = useAction(async (result: FaceResult, submits: boolean) => {
    const isPassed = await onCertifyResult(result);
    setVisible(false);
    if (isPassed && submits) await handleSubmit();
  });

  const hear = (data: string) => {
    // the sheet is on its way out, and has been answered
    if (!visible) return;
    const message = readFaceMessage(data);
    if (message.act === 'goback') pop(2);
    if (message.act === 'feedback') replace('Feedback');
    if (message.act === 'retry') setRound(count => count + 1);
    if (message.act === 'result') void finish.run(message.result, message.submits);
  };

  const close = () => setVisible(false);
  return (
    <SheetFrame
      sheet={sheet}
      dimming="rgba(0, 0, 0, 0.5)"
      ground={bg.bgColorPrimary}
      label={t('startingAuth.steps.faceVerify')}
      onBack={close}
      style={[styles.sheet, { height: height - top - NAVIGATION_BAR_HEIGHT }]}
    >
      <WebPage
        key={round}
        address={`${BASE_WEBVIEW_URL}/#/auth?${query}`}
        label={t('startingAuth.steps.faceVerify')}
        // the service that compares faces has pages of its own
        otherOrigins="here"
        fixed
        autoplay
        mixedContent
        cache={false}
        onMessage={hear}
        onError={description => log('The face page does not load', description)}
      />
      <SvgIcon
        name="close"
        size={16}
        color={primary}
        label={t('startingAuth.actions.close')}
        onPress={close}
        containerStyle={styles.close}
      />
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 22, borderTopRightRadius: 22 },
  close: { position: 'absolute', top: 12, right: 12, padding: 8, zIndex: 2 },
});
