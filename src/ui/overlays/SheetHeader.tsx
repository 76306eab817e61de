import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { SvgIcon } from '@/ui/icons/SvgIcon';

type Props = {
  title?: string;
  /** Adds a close icon. */
  onClose?: () => void;
  icon: { size: number; color: string };
  titleStyle: StyleProp<TextStyle>;
  style: StyleProp<ViewStyle>;
};

/** Title and close icon of a sheet. Renders nothing if both are missing. */
export function SheetHeader({ title, onClose, icon, titleStyle, style }: Props) {
  const { t } = useTranslation();
  if (!title && !onClose) return null;
  return (
    <View style={[styles.header, style]}>
      <AppText accessibilityRole="header" style={[styles.title, titleStyle]}>
        {title}
      </AppText>
      {onClose && (
        <SvgIcon
          name="close"
          {...icon}
          label={t('actions.close')}
          containerStyle={styles.close}
          onPress={onClose}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { justifyContent: 'center' },
  title: { paddingHorizontal: 24, fontSize: 16, textAlign: 'center' },
  close: { position: 'absolute', right: 0 },
});
