import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props = {
  tags?: readonly string[] | null;
  /** Adds a button for new tags. */
  onAdd?: () => void;
  /** Adds a delete icon to each tag. */
  onDelete?: (place: number) => void;
  style?: StyleProp<ViewStyle>;
};

export function TagList({ tags, onAdd, onDelete, style }: Props) {
  const { t } = useTranslation('community');
  const { primary } = useTheme();
  const chip = [styles.chip, { borderColor: primary }];
  if (!tags?.length && !onAdd) return null;
  return (
    <View style={[styles.row, style]}>
      {tags?.map((tag, place) => (
        <View key={tag} style={chip}>
          <ThemeAppText fontSize={12} lineHeight={18} numberOfLines={1} style={styles.words}>
            {tag}
          </ThemeAppText>
          {onDelete && (
            <SvgIcon
              name="close"
              size={8}
              label={`${t('common:actions.delete')} ${tag}`}
              onPress={() => onDelete(place)}
            />
          )}
        </View>
      ))}
      {onAdd && (
        <Touchable touchMargin={6} onPress={onAdd} style={chip}>
          <ThemeAppText fontSize={12} lineHeight={18}>
            {`+ ${t('publish.topic')}`}
          </ThemeAppText>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginTop: 12 },
  chip: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 3,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 10,
  },
  words: { flexShrink: 1 },
});
