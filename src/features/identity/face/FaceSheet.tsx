import type { Ref } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NAVIGATION_BAR_HEIGHT } from '@/core/constants';
import { log } from '@/core/log';
import type { WebViewHandle } from '@/device/types/web-view';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { SheetFrame } from '@/ui/overlays/SheetFrame';
import { timedMotion, useSheetMotion } from '@/ui/overlays/use-sheet-motion';
import { WebPage } from '@/ui/page/WebPage';
import { useTheme } from '@/ui/theme/theme';

const MOTION = timedMotion(300);

type Props = {
  ref?: Ref<WebViewHandle>;
  visible: boolean;
  onClose: () => void;
  address: string;
  /** Reloads the page when it changes. */
  retryKey: number;
  /** Receives the messages of the page while the sheet is open. */
  onMessage: (data: string) => void;
  /** Places the close button above the page instead of over its corner. */
  header?: boolean;
};

/** Sheet with a web page of the platform that verifies the user's face by camera. */
export function FaceSheet(props: Props) {
  const { ref, visible, onClose, address, retryKey, onMessage, header = false } = props;
  const { t } = useTranslation('user');
  const { primary, bg } = useTheme();
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const sheet = useSheetMotion({ visible, motion: MOTION });
  return (
    <SheetFrame
      sheet={sheet}
      dimming="rgba(0, 0, 0, 0.5)"
      backgroundColor={bg.bgColorPrimary}
      label={t('startingAuth.steps.faceVerify')}
      onBack={onClose}
      style={[
        styles.sheet,
        { height: height - top - NAVIGATION_BAR_HEIGHT, paddingBottom: bottom },
      ]}
    >
      {header && <View style={styles.header} />}
      <WebPage
        key={retryKey}
        ref={ref}
        address={address}
        label={t('startingAuth.steps.faceVerify')}
        // the page redirects to the face verification service
        otherOrigins="here"
        camera
        fixed
        autoplay
        mixedContent
        cache={false}
        onMessage={data => {
          // ignores messages during the closing animation
          if (visible) onMessage(data);
        }}
        onError={description => log('Loading the face verification page failed', description)}
      />
      <SvgIcon
        name="close"
        size={16}
        color={primary}
        label={t('startingAuth.actions.close')}
        onPress={onClose}
        containerStyle={styles.close}
      />
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 22, borderTopRightRadius: 22 },
  header: { height: 48 },
  close: { position: 'absolute', top: 8, right: 12, padding: 8, zIndex: 2 },
});
