import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { EMPTY_PICTURES, EmptyPicture, type EmptyPictureName } from '@/ui/pictures/EmptyPicture';
import { COLORS } from '@/ui/theme/tokens';

type Props = {
  desc?: string;
  type?: EmptyPictureName;
  /** Colour of the text. */
  color?: string;
  style?: StyleProp<ViewStyle>;
  /** Overrides size and margin of the picture. */
  imageStyle?: StyleProp<ViewStyle>;
};

/** Placeholder for an empty list or section. */
export function Empty({
  desc,
  type = 'search',
  color = COLORS.textTertiary,
  style,
  imageStyle,
}: Props) {
  const { t } = useTranslation();
  const { width, height } = EMPTY_PICTURES[type];
  return (
    <View style={[styles.column, style]}>
      <View style={[styles.picture, { width, height }, imageStyle]}>
        <EmptyPicture name={type} />
      </View>
      <AppText style={[styles.text, { color }]}>{desc ?? t('empty.noData')}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', justifyContent: 'center' },
  picture: { marginBottom: 16 },
  text: { fontSize: 14, textAlign: 'center' },
});
