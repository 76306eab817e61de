import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View, type TextInput } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { AppTextInput } from '@/ui/AppText';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { UNCAPTURED } from '@/ui/uncaptured';
import { CODE_LENGTH } from './code';

type Props = {
  code: string;
  onChangeText: (text: string) => void;
  onSubmit: () => void;
  error?: string;
  editable: boolean;
};

/** Input for a card code, one cell per character. One text field covers all cells, so that codes can be pasted. */
export function CodeRow({ code, onChangeText, onSubmit, error, editable }: Props) {
  const { t } = useTranslation('compute');
  const [focused, setFocused] = useState(false);
  /** Keeps lower-case letters in the invisible field: some Android keyboards repeat letters that are replaced. */
  const [typed, setTyped] = useState('');
  const field = useRef<TextInput>(null);
  const active = focused || code === '' ? Math.min(code.length, CODE_LENGTH - 1) : -1;
  return (
    <Pressable
      {...UNCAPTURED}
      accessible={false}
      tabIndex={-1}
      onPress={() => field.current?.focus()}
    >
      <View style={styles.row} aria-hidden>
        {Array.from({ length: CODE_LENGTH }, (_, place) => [
          place === CODE_LENGTH / 2 && (
            <ThemeAppText key="dash" fontSize={16} color={COLORS.raised} style={styles.dash}>
              –
            </ThemeAppText>
          ),
          <View
            key={place}
            style={[
              styles.cell,
              place === active && styles.active,
              error !== undefined && styles.wrong,
            ]}
          >
            <ThemeAppText bold fontSize={20} lineHeight={26} color="#F4F3F8">
              {code[place] ?? ''}
            </ThemeAppText>
          </View>,
        ])}
      </View>
      <AppTextInput
        ref={field}
        value={typed.toUpperCase() === code ? typed : code}
        onChangeText={text => {
          setTyped(text);
          onChangeText(text);
        }}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        onSubmitEditing={onSubmit}
        editable={editable}
        accessibilityLabel={t('card.codeLabel')}
        accessibilityHint={error ?? t('card.codeHint')}
        autoCapitalize="characters"
        autoCorrect={false}
        spellCheck={false}
        keyboardType="ascii-capable"
        returnKeyType="done"
        caretHidden
        style={styles.field}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { height: 42, flexDirection: 'row', alignItems: 'center', gap: 6 },
  cell: {
    flex: 1,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 8,
    backgroundColor: COLORS.raised,
  },
  active: { borderColor: COLORS.secondary },
  wrong: { borderColor: '#FF6A67', backgroundColor: '#3A303D' },
  dash: { width: 8, textAlign: 'center' },
  /** Not fully transparent, so that a long press still opens the system's paste menu. */
  field: {
    ...StyleSheet.absoluteFill,
    padding: 0,
    opacity: 0.02,
    color: 'transparent',
    backgroundColor: 'transparent',
  },
});
