import { createContext, useContext, useSyncExternalStore } from 'react';
import type { FormStore } from './form-store';

export type FormLayout = 'vertical' | 'horizontal';

export const FormStoreContext = createContext<{ store: FormStore; layout: FormLayout } | null>(
  null,
);

/** Name and label that a field passes to the control inside it. */
export const FieldContext = createContext<{ name?: string; label?: string }>({});

const useForm = () => {
  const form = useContext(FormStoreContext);
  if (!form) throw new Error('useFormContext must be used within a Form component');
  return form;
};

/** Selects part of the form's state. The component re-renders only when that part changes. */
const useFormPart = <Part>(
  store: FormStore,
  pick: (state: ReturnType<FormStore['current']>) => Part,
) => useSyncExternalStore(store.subscribe, () => pick(store.current()));

export const useFormStore = () => useForm().store;

export const useFormLayout = () => useForm().layout;

/** State and functions of the surrounding form. The component re-renders on every change. */
export const useFormContext = () => {
  const { store, layout } = useForm();
  return { ...store, ...useFormPart(store, state => state), layout };
};

export const useFieldValue = (name: string | undefined) =>
  useFormPart(useFormStore(), ({ values }) => (name === undefined ? undefined : values[name]));

export const useFieldError = (name: string | undefined) =>
  useFormPart(useFormStore(), ({ errors }) => (name === undefined ? undefined : errors[name]));

/** Props of a control outside of a `FormField`; inside one, the field takes precedence. */
export type FormControlProps = { name?: string; error?: boolean };

/** Binds a control to its form field. `write` stores a value and validates the field. */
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
    /** Stores a value without validating it. */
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

/** `useFormControl` for text inputs: `field` holds the props of the input. */
export const useTextControl = (own: FormControlProps) => {
  const { label, value, error, ...control } = useFormControl(own);
  return { ...control, field: { accessibilityLabel: label, value: asText(value), error } };
};
