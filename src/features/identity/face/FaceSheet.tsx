import type { Ref } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NAVIGATION_BAR_HEIGHT } from '@/core/constants';
import { log } from '@/core/log';
import type { WebViewHandle } from '@/device/types';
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
  /** Another one loads the page from its start. */
  round: number;
  /** Receives what the page says while the sheet is open. */
  onMessage: (data: string) => void;
  /** The way out stands above the page instead of over its corner. */
  header?: boolean;
};

/** A page of the platform that looks at the user through the camera, in a sheet. */
export function FaceSheet(props: Props) {
  const { ref, visible, onClose, address, round, onMessage, header = false } = props;
  const { t } = useTranslation('user');
  const { primary, bg } = useTheme();
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const sheet = useSheetMotion({ visible, motion: MOTION });
  return (
    <SheetFrame
      sheet={sheet}
      dimming="rgba(0, 0, 0, 0.5)"
      backgroundColor={bg.bgColorPrimary}
      label={t('startingAuth.steps.faceVerify')}
      onBack={onClose}
      style={[styles.sheet, { height: height - top - NAVIGATION_BAR_HEIGHT }]}
    >
      {header && <View style={styles.header} />}
      <WebPage
        key={round}
        ref={ref}
        address={address}
        label={t('startingAuth.steps.faceVerify')}
        // the service that compares faces has pages of its own
        otherOrigins="here"
        camera
        fixed
        autoplay
        mixedContent
        cache={false}
        onMessage={data => {
          // a sheet on its way out has been answered
          if (visible) onMessage(data);
        }}
        onError={description => log('The face page does not load', description)}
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
