import { use, useEffect, useRef, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { RevealContext } from '@/ui/page/reveal';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import {
  FieldContext,
  useFieldError,
  useFormLayout,
  useFormStore,
  type FormLayout,
} from './form-context';
import type { FieldValues, FormRule } from './form-store';
import { withoutBlankTexts } from './without-blank-texts';

const ERROR_COLOR = COLORS.refused;

type FieldProps<Values, Name extends keyof Values> = {
  /** Key of the field's value. Without it, the component is only a labelled layout. */
  name?: Name;
  label?: string;
  /** Short hint next to the label. */
  desc?: string;
  required?: boolean;
  /** Error text for an invalid value, unless the validator returns one. */
  message?: string;
  /** Takes precedence over `required` and `message`. */
  rules?: FormRule<Values[Name], Values>;
  layout?: FormLayout;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

type FormFieldProps<Values extends FieldValues> = {
  [Name in keyof Values & string]: FieldProps<Values, Name>;
}[keyof Values & string];

/** Labelled form field: validates its value, shows the error and connects the control inside it. */
export function FormField<Values extends FieldValues>(props: FormFieldProps<Values>) {
  const { name, label, desc, required, message, rules, style, children } = props;
  const store = useFormStore();
  const formLayout = useFormLayout();
  const error = useFieldError(name);
  const box = useRef<View>(null);
  const reveal = use(RevealContext);
  const horizontal = (props.layout ?? formLayout) === 'horizontal';

  // updates the rule after each render, since a validator may use the screen's state
  useEffect(() => {
    if (!name) return;
    const rule = { required, message, ...rules } as FormRule;
    store.registerField(name, rule, () => reveal(box.current));
  });
  useEffect(() => (name ? () => store.unregisterField(name) : undefined), [name, store]);

  return (
    <View ref={box} style={[styles.field, horizontal && styles.row, style]}>
      {label ? (
        <View style={[styles.title, horizontal && styles.column]}>
          <ThemeAppText bold lineHeight={20} style={styles.shrinks}>
            {label}
          </ThemeAppText>
          {required && (
            <ThemeAppText color={ERROR_COLOR} lineHeight={20}>
              *
            </ThemeAppText>
          )}
          {desc ? (
            <ThemeAppText
              fontSize={12}
              lineHeight={20}
              color="rgb(238, 190, 119)"
              style={styles.shrinks}
            >
              {desc}
            </ThemeAppText>
          ) : null}
        </View>
      ) : null}
      <View style={horizontal && styles.rest}>
        <FieldContext value={{ name, label }}>{withoutBlankTexts(children)}</FieldContext>
        {error ? (
          <View style={styles.error}>
            <ThemeAppText
              accessibilityRole="alert"
              fontSize={12}
              lineHeight={16}
              color={ERROR_COLOR}
            >
              {error}
            </ThemeAppText>
          </View>
        ) : null}
      </View>
    </View>
  );
}

const GAP = 24;

const styles = StyleSheet.create({
  field: { width: '100%', marginBottom: GAP },
  row: { flexDirection: 'row' },
  // wraps a long hint onto a line of its own
  title: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    columnGap: 4,
    marginBottom: 8,
  },
  column: { width: 100, marginRight: 12, marginTop: 10, marginBottom: 0, alignItems: 'flex-start' },
  shrinks: { flexShrink: 1 },
  rest: { flex: 1 },
  // a one-line error fits into the gap below the field, without moving the next field
  error: { minHeight: GAP, marginBottom: -GAP, paddingTop: 2, paddingBottom: 6 },
});
