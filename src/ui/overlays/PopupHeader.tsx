import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';

type Props = {
  title?: string;
  fontSize?: number;
  /** Distance between the top of the sheet and the close icon. */
  closeTop?: number;
  onClose: () => void;
};

export function PopupHeader({ title, fontSize = 21, closeTop = 24, onClose }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.header}>
      <ThemeAppText
        accessibilityRole="header"
        fontSize={fontSize}
        bold
        // a missing title keeps its place
        style={[styles.title, { minHeight: fontSize * 1.2 }]}
      >
        {title}
      </ThemeAppText>
      <SvgIcon
        name="close3"
        size={24}
        label={t('actions.close')}
        containerStyle={[styles.close, { top: closeTop }]}
        onPress={onClose}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { paddingTop: 46 },
  title: { textAlign: 'center', paddingHorizontal: 52 },
  close: { position: 'absolute', right: 16 },
});
