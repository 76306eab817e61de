import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  Pressable,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { SvgIcon, type IconName } from '@/ui/icons/SvgIcon';
import { SheetFrame } from './SheetFrame';
import { useSelfClosing } from './use-self-closing';
import { timedMotion, useSheetMotion, type Sheet } from './use-sheet-motion';
import { useSwipeToClose } from './use-swipe-to-close';

export type ActionSheetAction = {
  name?: string;
  /** Smaller text beside the name. */
  subname?: string;
  /** The caller's own mark. */
  key?: unknown;
  icon?: IconName;
  color?: string;
  disabled?: boolean;
  /** A spinner stands in place of the row's content. */
  loading?: boolean;
  callback?: (action: ActionSheetAction) => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export type ActionSheetProps = {
  visible: boolean;
  /** Changes when the sheet is shown anew while it is still up. */
  turn?: number;
  styleType?: keyof typeof LOOKS;
  actions?: readonly ActionSheetAction[];
  title?: string;
  description?: string;
  closeable?: boolean;
  /** An empty text hides the cancel row. */
  cancelText?: string;
  /** Milliseconds of each step of the motion. */
  duration?: number;
  round?: boolean;
  /** Dims the screen below. */
  overlay?: boolean;
  closeOnClickAction?: boolean;
  closeOnClickOverlay?: boolean;
  safeAreaInsetBottom?: boolean;
  /** Fades and slides one after the other. */
  sequentialAnimation?: boolean;
  swipeToClose?: boolean;
  onSelect?: (action: ActionSheetAction, index: number) => void;
  onCancel?: () => void;
  /** The sheet has closed, however it was closed. */
  onClose?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  /** Shown in place of the actions. */
  children?: ReactNode;
};

const LOOKS = {
  white: {
    ground: '#fff',
    text: '#000',
    description: '#999999',
    border: '#f4f5f6',
    spinner: '#323233',
    inset: 0,
    line: 0.5,
    band: 8,
  },
  black: {
    ground: '#242A38',
    text: '#AFAFAF',
    description: '#AFAFAF',
    border: '#6A6A6A',
    spinner: '#AFAFAF',
    inset: 16,
    line: 0.2,
    band: 0.2,
  },
} as const;

type Look = (typeof LOOKS)[keyof typeof LOOKS];

/** A list of actions, or any content, at the bottom of the screen. Screens take `useActionSheet`. */
export function ActionSheet(props: ActionSheetProps) {
  const { t } = useTranslation();
  const insets = useSafeAreaInsets();
  const { visible, turn, duration = 300, round = true, overlay = true, title, description } = props;
  const { cancelText = t('actions.cancel'), closeOnClickOverlay = true, onSelect } = props;
  const look = LOOKS[props.styleType ?? 'white'];

  const { open, close } = useSelfClosing(visible, turn);
  const sheet = useSheetMotion({
    visible: open,
    motion: timedMotion(duration, props.sequentialAnimation),
    onClosed: props.onClose,
  });

  const choose = (action: ActionSheetAction, index: number) => {
    if (!open) return;
    action.callback?.(action);
    onSelect?.(action, index);
    if (props.closeOnClickAction) close();
  };
  const cancel = () => {
    if (!open) return;
    props.onCancel?.();
    close();
  };

  return (
    <SheetFrame
      sheet={sheet}
      layer="action"
      dimming={overlay ? 'rgba(0, 0, 0, 0.5)' : undefined}
      onPressOutside={overlay && closeOnClickOverlay ? close : undefined}
      onBack={close}
      ground={look.ground}
      label={title ?? description}
      style={[
        round && styles.round,
        { paddingHorizontal: look.inset },
        (props.safeAreaInsetBottom ?? true) && { paddingBottom: insets.bottom },
        props.containerStyle,
      ]}
    >
      {props.swipeToClose && <Handle sheet={sheet} close={close} />}
      {(title || props.closeable) && (
        <View style={styles.header}>
          <View style={styles.slot} />
          <AppText style={[styles.title, { color: look.text }]}>{title}</AppText>
          <View style={styles.slot}>
            {props.closeable && (
              <SvgIcon
                name="close"
                size={14}
                color="#c8c9cc"
                label={t('actions.close')}
                onPress={close}
              />
            )}
          </View>
        </View>
      )}
      {description && (
        <View style={[styles.about, { borderBottomColor: look.border }]}>
          <AppText style={[styles.description, { color: look.description }]}>{description}</AppText>
        </View>
      )}
      {props.children ?? <Actions actions={props.actions ?? []} look={look} onChoose={choose} />}
      {cancelText !== '' && (
        <>
          <View style={{ height: look.band, backgroundColor: look.border }} />
          <Pressable
            accessibilityRole="button"
            onPress={cancel}
            style={({ pressed }) => [styles.cancel, pressed && styles.pressed]}
          >
            <AppText style={[styles.name, { color: look.text }]}>{cancelText}</AppText>
          </Pressable>
        </>
      )}
    </SheetFrame>
  );
}

type ActionsProps = {
  actions: readonly ActionSheetAction[];
  look: Look;
  onChoose: (action: ActionSheetAction, index: number) => void;
};

function Actions({ actions, look, onChoose }: ActionsProps) {
  const { height } = useWindowDimensions();
  return (
    <ScrollView bounces={false} style={[styles.list, { maxHeight: height / 2 }]}>
      {actions.map((action, index) => (
        <Pressable
          key={index}
          accessibilityRole="button"
          accessibilityState={{ busy: action.loading }}
          disabled={action.disabled || action.loading}
          onPress={() => onChoose(action, index)}
          style={({ pressed }) => [
            styles.action,
            index < actions.length - 1 && {
              borderBottomWidth: look.line,
              borderBottomColor: look.border,
            },
            action.style,
            pressed && styles.pressed,
          ]}
        >
          {action.loading ? (
            <ActivityIndicator color={action.color ?? look.spinner} />
          ) : (
            <ActionContent action={action} look={look} />
          )}
        </Pressable>
      ))}
    </ScrollView>
  );
}

function ActionContent({ action, look }: { action: ActionSheetAction; look: Look }) {
  const { icon, name, subname, color = look.text, disabled } = action;
  return (
    <>
      {icon && <SvgIcon name={icon} size={20} color={color} />}
      <AppText style={[styles.name, { color }, disabled && styles.disabled, action.textStyle]}>
        {name}
      </AppText>
      {subname && (
        <AppText style={[styles.subname, { color: look.description }]}>{subname}</AppText>
      )}
    </>
  );
}

function Handle({ sheet, close }: { sheet: Sheet; close: () => void }) {
  return (
    <GestureDetector gesture={useSwipeToClose(sheet, close)}>
      <View style={styles.handle}>
        <View style={styles.bar} />
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  round: { borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  handle: { height: 34, alignItems: 'center', justifyContent: 'center' },
  bar: { width: 60, height: 6, borderRadius: 3, backgroundColor: '#4A5162' },
  header: { minHeight: 42, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  slot: { width: 20, alignItems: 'center' },
  title: { flex: 1, fontSize: 16, fontWeight: 'bold', textAlign: 'center' },
  about: { paddingVertical: 14, paddingHorizontal: 16, borderBottomWidth: 1 },
  description: { fontSize: 14, lineHeight: 20, textAlign: 'center' },
  list: { flexGrow: 0, flexShrink: 1 },
  action: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: 16,
  },
  name: { flexShrink: 1, fontSize: 16, textAlign: 'center' },
  subname: { fontSize: 12 },
  disabled: { opacity: 0.5 },
  cancel: { height: 48, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
