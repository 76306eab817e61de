import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStack } from '@/core/navigation/navigation';
import { PermissionType, requestPermissionsWithAlert } from '@/core/permissions/permissions';
import { hasTorch, Scanner } from '@/device/Scanner';
import { vibrate } from '@/device/vibration';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props = {
  onScan: (text: string) => void;
  /** False pauses the camera and the scanning. */
  isActive?: boolean;
  title?: string;
};

/** Full-screen camera for scanning. Closes if the camera permission is denied. */
export function ScannerView({ onScan, isActive = true, title }: Props) {
  const { t } = useTranslation('system');
  const { primary, text } = useTheme();
  const { goBack } = useStack();
  const { top, bottom } = useSafeAreaInsets();
  const allowed = useCamera(goBack);
  const [canLight] = useState(hasTorch);
  const [torch, setTorch] = useState(false);

  return (
    <View style={styles.screen}>
      {allowed && (
        <>
          <Scanner
            active={isActive}
            torch={torch}
            onCode={code => {
              vibrate(100);
              onScan(code);
            }}
            style={StyleSheet.absoluteFill}
          />
          <ScanLine color={primary} />
        </>
      )}
      {canLight && (
        <Touchable
          accessibilityLabel={t(torch ? 'system:scanCode.torchOff' : 'system:scanCode.torchOn')}
          onPress={() => setTorch(!torch)}
          style={[
            styles.torch,
            { bottom: bottom + 100 },
            torch && { backgroundColor: primary, borderColor: primary },
          ]}
        >
          <SvgIcon name={torch ? 'torch-on' : 'torch-off'} size={24} color="#FFFFFF" />
        </Touchable>
      )}
      <Touchable
        accessibilityLabel={t('common:actions.back')}
        onPress={goBack}
        style={[styles.back, { top }]}
      >
        <View style={[styles.backGround, { backgroundColor: text.textColorSecondary }]}>
          <SvgIcon name="left-arrow" size={10} color="#000000" />
        </View>
      </Touchable>
      <View style={[styles.caption, { bottom: bottom + 20 }]} pointerEvents="none">
        <ThemeAppText fontSize={16} lineHeight={22}>
          {title ?? t('tabbar:drawer.scan')}
        </ThemeAppText>
        <View style={[styles.dot, { backgroundColor: primary }]} />
      </View>
    </View>
  );
}

const useCamera = (refused: () => void) => {
  const [allowed, setAllowed] = useState(false);
  const settle = useEffectEvent((yes: boolean) => (yes ? setAllowed(true) : refused()));
  useEffect(() => {
    let left = false;
    void requestPermissionsWithAlert([
      {
        type: PermissionType.CAMERA,
        label: '相机',
        description: '沃岚需要访问您的相机，以便您可以使用手机相机扫描二维码完成操作',
      },
    ]).then(yes => !left && settle(yes));
    return () => {
      left = true;
    };
  }, []);
  return allowed;
};

const BAND_HEIGHT = 160;

/** Line that repeatedly moves down the screen. */
function ScanLine({ color }: { color: string }) {
  const { height } = useWindowDimensions();
  const at = (part: number) => [{ translateY: height * part - BAND_HEIGHT }];
  return (
    <Animated.View
      pointerEvents="none"
      style={[
        styles.band,
        {
          animationName: {
            '0%': { opacity: 0, transform: at(0.2) },
            '10%': { opacity: 1 },
            '90%': { opacity: 1 },
            '100%': { opacity: 0, transform: at(0.8) },
          },
          animationDuration: 3500,
          animationTimingFunction: 'ease-in-out',
          animationIterationCount: 'infinite',
        },
      ]}
    >
      <LinearGradient colors={['transparent', `${color}8a`]} style={styles.light} />
      <View style={[styles.bar, { backgroundColor: color, boxShadow: `0 0 10px ${color}cc` }]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: '#000000' },
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: BAND_HEIGHT },
  light: { flex: 1 },
  bar: { height: 2 },
  torch: {
    position: 'absolute',
    alignSelf: 'center',
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.25)',
    borderRadius: 22,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  back: {
    position: 'absolute',
    left: 22,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  backGround: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
  },
  caption: { position: 'absolute', alignSelf: 'center', alignItems: 'center', gap: 6 },
  dot: { width: 4, height: 4, borderRadius: 2 },
});
