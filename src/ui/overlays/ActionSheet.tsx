import type { ReactNode } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { COLORS } from '@/ui/theme/tokens';
import { SheetFrame } from './SheetFrame';
import { SheetHeader } from './SheetHeader';
import { useChoiceSheet, type Choice, type ChoiceSheetProps } from './use-choice-sheet';
import type { Sheet } from './use-sheet-motion';
import { useSwipeToClose } from './use-swipe-to-close';

export interface ActionSheetAction extends Choice {
  /** Smaller text beside the name. */
  subname?: string;
  color?: string;
}

export type ActionSheetProps = ChoiceSheetProps & {
  styleType?: keyof typeof LOOKS;
  /** An action with `loading` shows a spinner instead of its content. */
  actions?: readonly ActionSheetAction[];
  description?: string;
  /** An empty string hides the cancel button. */
  cancelText?: string;
  closeOnClickAction?: boolean;
  swipeToClose?: boolean;
  onSelect?: (action: ActionSheetAction, index: number) => void;
  onCancel?: () => void;
  /** Replaces the list of actions. */
  children?: ReactNode;
};

const LOOKS = {
  white: {
    backgroundColor: '#fff',
    text: '#000',
    description: '#999999',
    border: '#f4f5f6',
    spinner: '#323233',
    inset: 0,
    line: 0.5,
    band: 8,
  },
  black: {
    backgroundColor: COLORS.box,
    text: COLORS.textSecondary,
    description: COLORS.textSecondary,
    border: COLORS.textTertiary,
    spinner: COLORS.textSecondary,
    inset: 16,
    line: 0.2,
    band: 0.2,
  },
} as const;

type Look = (typeof LOOKS)[keyof typeof LOOKS];

/** Bottom sheet with a list of actions or custom content. Screens open it with `useActionSheet`. */
export function ActionSheet(props: ActionSheetProps) {
  const { t } = useTranslation();
  const { title, description, cancelText = t('actions.cancel') } = props;
  const look = LOOKS[props.styleType ?? 'white'];
  const { sheet, open, close, frame } = useChoiceSheet(
    { ...props, closeOnClickOverlay: props.closeOnClickOverlay ?? true },
    { dimming: 'rgba(0, 0, 0, 0.5)', sides: look.inset, bottom: 0 },
  );

  const choose = (action: ActionSheetAction, index: number) => {
    if (!open) return;
    action.callback?.(action);
    props.onSelect?.(action, index);
    if (props.closeOnClickAction) close();
  };
  const cancel = () => {
    if (!open) return;
    props.onCancel?.();
    close();
  };

  return (
    <SheetFrame
      {...frame}
      layer="action"
      backgroundColor={look.backgroundColor}
      label={title ?? description}
    >
      {props.swipeToClose && <Handle sheet={sheet} close={close} />}
      <SheetHeader
        title={title}
        onClose={props.closeable ? close : undefined}
        icon={{ size: 14, color: '#c8c9cc' }}
        titleStyle={{ fontWeight: 'bold', color: look.text }}
        style={styles.header}
      />
      {description && (
        <View style={[styles.about, { borderBottomColor: look.border }]}>
          <AppText style={[styles.description, { color: look.description }]}>{description}</AppText>
        </View>
      )}
      {props.children ?? <Actions actions={props.actions ?? []} look={look} onChoose={choose} />}
      {cancelText !== '' && (
        <>
          <View style={{ borderTopWidth: look.band, borderTopColor: look.border }} />
          <Touchable onPress={cancel} style={styles.cancel}>
            <AppText style={[styles.name, { color: look.text }]}>{cancelText}</AppText>
          </Touchable>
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
        <Touchable
          key={index}
          aria-busy={action.loading}
          accessibilityLabel={action.loading ? action.name : undefined}
          disabled={action.disabled || action.loading}
          onPress={() => onChoose(action, index)}
          style={[
            styles.action,
            index < actions.length - 1 && {
              borderBottomWidth: look.line,
              borderBottomColor: look.border,
            },
            action.style,
          ]}
        >
          {action.loading ? (
            <ActivityIndicator color={action.color ?? look.spinner} />
          ) : (
            <ActionContent action={action} look={look} />
          )}
        </Touchable>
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
  handle: { height: 34, alignItems: 'center', justifyContent: 'center' },
  bar: { width: 60, height: 6, borderRadius: 3, backgroundColor: '#4A5162' },
  header: { minHeight: 42, marginHorizontal: 16 },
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
});
