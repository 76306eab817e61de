import { useImperativeHandle, useLayoutEffect, useState, type ReactNode, type Ref } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { FormStoreContext, type FormLayout } from './form-context';
import { createFormStore, type FieldValues } from './form-store';
import { withoutBlankTexts } from './without-blank-texts';

type Errors<Values> = Partial<Record<keyof Values, string>>;
type Names<Values> = readonly (keyof Values)[];

/** The values of a form that failed count for nothing yet, so they are typed as incomplete. */
type Checked<Values> =
  | { valid: true; values: Values; errors: Errors<Values> }
  | { valid: false; values: Partial<Values>; errors: Errors<Values> };

export type FormHandle<Values extends FieldValues> = {
  /**
   * Checks every field that is shown:
   * `const checked = form.current?.validate(); if (!checked?.valid) return; send(checked.values)`.
   */
  validate(): Checked<Values>;
  validateField(name: keyof Values): boolean;
  getValues(): Values;
  setValues(values: Partial<Values>): void;
  setFieldsError(errors: Errors<Values>): void;
  /** Back to the initial values: the named fields, or all. */
  resetFields(names?: Names<Values>): void;
  /** Takes errors away: of the named fields, or all. */
  clearValidate(names?: Names<Values>): void;
};

type FormProps<Values extends FieldValues> = {
  ref?: Ref<FormHandle<Values>>;
  /** A record that the screen changes later replaces the values. */
  initialValues?: Values;
  layout?: FormLayout;
  onValuesChange?: (changed: Partial<Values>, all: Values) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Holds and checks the values of its fields. It sends nothing: the screen asks its handle. */
export function Form<Values extends FieldValues>(props: FormProps<Values>) {
  const { ref, initialValues, layout = 'vertical', onValuesChange, style, children } = props;
  const [store] = useState(() => createFormStore(initialValues));
  useImperativeHandle(ref, () => store as FormHandle<Values>, [store]);
  useLayoutEffect(() => store.follow({ initialValues, onValuesChange }));
  return (
    <FormStoreContext value={{ store, layout }}>
      <View style={style}>{withoutBlankTexts(children)}</View>
    </FormStoreContext>
  );
}
