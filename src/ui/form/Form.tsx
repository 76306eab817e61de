import { useImperativeHandle, useLayoutEffect, useState, type ReactNode, type Ref } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { FormStoreContext, type FormLayout } from './form-context';
import { createFormStore, type FieldValues } from './form-store';
import { withoutBlankTexts } from './without-blank-texts';

type Errors<Values> = Partial<Record<keyof Values, string>>;
type Names<Values> = readonly (keyof Values)[];

/**
 * Result of a validation. Values of an invalid form are typed as partial, since required ones may be
 * missing.
 */
type Checked<Values> =
  | { valid: true; values: Values; errors: Errors<Values> }
  | { valid: false; values: Partial<Values>; errors: Errors<Values> };

export type FormHandle<Values extends FieldValues> = {
  /**
   * Validates all mounted fields:
   * `const checked = form.current?.validate(); if (!checked?.valid) return; send(checked.values)`.
   */
  validate(): Checked<Values>;
  validateField(name: keyof Values): boolean;
  getValues(): Values;
  setValues(values: Partial<Values>): void;
  setFieldsError(errors: Errors<Values>): void;
  /** Restores the initial values of the given fields, or of all. */
  resetFields(names?: Names<Values>): void;
  /** Clears the errors of the given fields, or of all. */
  clearValidate(names?: Names<Values>): void;
};

type FormProps<Values extends FieldValues> = {
  ref?: Ref<FormHandle<Values>>;
  /** Passing different initial values later replaces the current values. */
  initialValues?: Values;
  layout?: FormLayout;
  onValuesChange?: (changed: Partial<Values>, all: Values) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Stores and validates the values of its fields. The screen reads and submits them through `ref`. */
export function Form<Values extends FieldValues>(props: FormProps<Values>) {
  const { ref, initialValues, layout = 'vertical', onValuesChange, style, children } = props;
  const [store] = useState(() => createFormStore(initialValues));
  useImperativeHandle(ref, () => store as FormHandle<Values>, [store]);
  useLayoutEffect(() => store.setProps({ initialValues, onValuesChange }));
  return (
    <FormStoreContext value={{ store, layout }}>
      <View style={style}>{withoutBlankTexts(children)}</View>
    </FormStoreContext>
  );
}
