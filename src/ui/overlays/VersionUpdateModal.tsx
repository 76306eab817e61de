import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Easing } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { UpdatePicture } from '@/ui/pictures/UpdatePicture';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { DialogFrame, type DialogMotion } from './DialogFrame';
import { useSelfClosing } from './use-self-closing';

type Props = {
  visible?: boolean;
  /** Changes when the dialog is opened again while still open. */
  openCount?: number;
  version?: string;
  updateDescription?: string;
  updateText?: string;
  laterText?: string;
  /** A tap beside the dialog closes it, unless the update is forced. */
  closeOnBackdrop?: boolean;
  /** Removes every way to close the dialog without updating. */
  isForceUpdate?: boolean;
  onUpdate?: () => void;
  /** Called after the user has closed the dialog; the parent must clear `visible`. */
  onClose?: () => void;
};

const MOTION: DialogMotion = {
  from: 0.2,
  grow: { duration: 400, easing: Easing.out(Easing.back(0.6)) },
  appear: { duration: 320 },
  to: 0.2,
  shrink: { duration: 260, easing: Easing.in(Easing.cubic) },
  fade: { duration: 220 },
};

export function VersionUpdateModal(props: Props) {
  const { visible = false, openCount, version = '', updateDescription = '', isForceUpdate } = props;
  const { updateText = '立即更新', laterText = '稍后再说', onUpdate } = props;
  const { bg, secondary } = useTheme();
  const { width } = useWindowDimensions();
  const { open, close } = useSelfClosing(visible, openCount);
  const dismiss = isForceUpdate ? undefined : close;
  return (
    <DialogFrame
      visible={open}
      motion={MOTION}
      onClosed={() => {
        if (visible) props.onClose?.();
      }}
      layer="update"
      openCount={openCount}
      dimming="rgba(0, 0, 0, 0.7)"
      onPressOutside={props.closeOnBackdrop ? dismiss : undefined}
      // the back button can't close a forced update either
      onBack={() => dismiss?.()}
      role="dialog"
      label="发现新版本"
      style={[
        styles.card,
        { width: Math.min(width - 32, 360), backgroundColor: bg.bgColorSecondary },
      ]}
    >
      <UpdatePicture backgroundColor={bg.bgColorSecondary} />
      <View style={styles.body}>
        <View style={styles.row}>
          <ThemeAppText fontSize={20} bold accessibilityRole="header" style={styles.title}>
            发现新版本
          </ThemeAppText>
          <ThemeAppText fontSize={16} color={secondary} numberOfLines={1} style={styles.version}>
            {version}
          </ThemeAppText>
        </View>
        <View style={styles.row}>
          <NotesIcon color={secondary} />
          <ThemeAppText fontSize={16} bold>
            更新内容
          </ThemeAppText>
        </View>
        <View style={[styles.notes, { backgroundColor: bg.bgColorPrimary }]}>
          <ScrollView showsVerticalScrollIndicator={false} tabIndex={0} style={styles.unframed}>
            <ThemeAppText lineHeight={24}>
              {updateDescription.replace(/\r\n?/g, '\n') || '暂无更新说明'}
            </ThemeAppText>
          </ScrollView>
        </View>
        <Button fill rounded size="large" onPress={onUpdate} textStyle={styles.label}>
          {updateText}
        </Button>
        {dismiss && (
          <Touchable onPress={dismiss} style={styles.later}>
            <ThemeAppText bold tone="secondary">
              {laterText}
            </ThemeAppText>
          </Touchable>
        )}
      </View>
    </DialogFrame>
  );
}

/** Text lines with a sparkle. */
function NotesIcon({ color }: { color: string }) {
  return (
    <Svg width={16} height={16} viewBox="0 0 16 16" aria-hidden>
      <Path d="M2.5 4h5M2.5 8h7M2.5 12h11" stroke={color} strokeWidth={1.5} strokeLinecap="round" />
      <Path
        d="M12 1.5c.3 1.9 1 2.6 2.9 2.9-1.9.3-2.6 1-2.9 2.9-.3-1.9-1-2.6-2.9-2.9 1.9-.3 2.6-1 2.9-2.9Z"
        fill={color}
      />
    </Svg>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 24, overflow: 'hidden' },
  body: { gap: 14, paddingTop: 8, paddingHorizontal: 24, paddingBottom: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 0 },
  version: { flexShrink: 1 },
  notes: { maxHeight: 164, paddingVertical: 12, paddingHorizontal: 14, borderRadius: 12 },
  unframed: { outlineWidth: 0 },
  label: { fontWeight: 'bold' },
  later: { alignItems: 'center', paddingVertical: 6 },
});
