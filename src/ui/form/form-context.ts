import { createContext, useContext, useSyncExternalStore } from 'react';
import type { FormStore } from './form-store';

export type FormLayout = 'vertical' | 'horizontal';

export const FormStoreContext = createContext<{ store: FormStore; layout: FormLayout } | null>(
  null,
);

/** What a field tells the control inside it. */
export const FieldContext = createContext<{ name?: string; label?: string }>({});

const useForm = () => {
  const form = useContext(FormStoreContext);
  if (!form) throw new Error('useFormContext must be used within a Form component');
  return form;
};

/** One part of the form's state; only a change of that part redraws the caller. */
const useFormPart = <Part>(
  store: FormStore,
  pick: (state: ReturnType<FormStore['current']>) => Part,
) => useSyncExternalStore(store.subscribe, () => pick(store.current()));

export const useFormStore = () => useForm().store;

export const useFormLayout = () => useForm().layout;

/** Everything about the form around; the caller is redrawn with every change in it. */
export const useFormContext = () => {
  const { store, layout } = useForm();
  return { ...store, ...useFormPart(store, state => state), layout };
};

export const useFieldValue = (name: string | undefined) =>
  useFormPart(useFormStore(), ({ values }) => (name === undefined ? undefined : values[name]));

export const useFieldError = (name: string | undefined) =>
  useFormPart(useFormStore(), ({ errors }) => (name === undefined ? undefined : errors[name]));

/** What a control may say about its field itself; the field around it comes first. */
export type FormControlProps = { name?: string; error?: boolean };

/**
 * Binds a control to its field: every control of a form is built with it. `write` stores a value and
 * checks the field at once.
 */
export const useFormControl = (own: FormControlProps = {}) => {
  const field = useContext(FieldContext);
  const store = useFormStore();
  const name = field.name ?? own.name;
  const value = useFieldValue(name);
  const inError = Boolean(useFieldError(name));
  return {
    name,
    value,
    label: field.label,
    error: field.name === undefined ? (own.error ?? inError) : inError,
    write(newValue: unknown) {
      if (name === undefined) return;
      store.setValue(name, newValue);
      store.validateField(name);
    },
    /** Stores a value without checking it. */
    setValue(newValue: unknown) {
      if (name !== undefined) store.setValue(name, newValue);
    },
    clearError() {
      if (name !== undefined) store.clearError(name);
    },
  };
};

export const asText = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

/** The same for a control that is typed in, which takes `field` as its properties. */
export const useTextControl = (own: FormControlProps) => {
  const { label, value, error, ...control } = useFormControl(own);
  return { ...control, field: { accessibilityLabel: label, value: asText(value), error } };
};
