import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props = {
  /** Selected filter; empty if there is none. */
  text: string;
  placeholderText: string;
  onPress: () => void;
  onClear: () => void;
};

/** Filter button above a list. Shows the selected filter with an icon to clear it. */
export function SearchItem({ text, placeholderText, onPress, onClear }: Props) {
  const { t } = useTranslation();
  const { bg, primary, text: colors } = useTheme();
  const isSet = text !== '';
  return (
    <View
      style={[
        styles.chip,
        isSet
          ? { borderColor: primary, backgroundColor: `${primary}1A` }
          : { borderColor: bg.bgColorTertiary, backgroundColor: bg.bgColorTertiary },
      ]}
    >
      <Touchable onPress={onPress} style={[styles.words, !isSet && styles.whole]}>
        <ThemeAppText fontSize={12} tone={isSet ? 'accent' : 'secondary'}>
          {text || placeholderText}
        </ThemeAppText>
        {!isSet && (
          <SvgIcon
            name="right-arrow"
            size={11}
            color={colors.textColorSecondary}
            style={styles.down}
          />
        )}
      </Touchable>
      {isSet && (
        <SvgIcon
          name="close"
          size={9}
          color={primary}
          label={t('components:calendar.clear')}
          containerStyle={styles.clear}
          onPress={onClear}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { height: 30, flexDirection: 'row', borderWidth: 1, borderRadius: 15 },
  words: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 12 },
  whole: { paddingRight: 12 },
  clear: { justifyContent: 'center', paddingHorizontal: 12 },
  down: { transform: [{ rotate: '90deg' }] },
});
