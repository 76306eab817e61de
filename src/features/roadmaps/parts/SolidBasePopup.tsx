import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { SheetFrame } from '@/ui/overlays/SheetFrame';
import { useSheetMotion } from '@/ui/overlays/use-sheet-motion';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';

type Props = PropsWithChildren<{
  visible: boolean;
  /** Called when the user closes the sheet. The parent then has to clear `visible`. */
  onClose: () => void;
  title?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  /** Whether a tap outside the sheet closes it. */
  closeOnClickModal?: boolean;
}>;

/** Bottom sheet with a plain background, used for everything about roadmaps. */
export function SolidBasePopup(props: Props) {
  const { visible, onClose, title, closeOnClickModal = true } = props;
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const sheet = useSheetMotion({ visible });
  return (
    <SheetFrame
      sheet={sheet}
      label={typeof title === 'string' ? title : undefined}
      dimming="rgba(0, 0, 0, 0.6)"
      backgroundColor={COLORS.page}
      onPressOutside={closeOnClickModal ? onClose : undefined}
      onBack={onClose}
      style={[styles.sheet, { paddingBottom: bottom + 10 }, props.containerStyle]}
    >
      <View style={[styles.header, props.headerStyle]}>
        {typeof title === 'string' ? (
          <ThemeAppText
            accessibilityRole="header"
            fontSize={18}
            lineHeight={24}
            bold
            style={styles.title}
          >
            {title}
          </ThemeAppText>
        ) : (
          title
        )}
        <SvgIcon
          name="close3"
          size={24}
          label={t('actions.close')}
          containerStyle={styles.close}
          onPress={onClose}
        />
      </View>
      <View style={styles.body}>{props.children}</View>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  sheet: { minHeight: 200, borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  header: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 16,
    paddingHorizontal: 56,
  },
  title: { textAlign: 'center' },
  close: { position: 'absolute', top: 20, right: 16 },
  body: { flexGrow: 1, flexShrink: 1 },
});
