export type FieldValues = Readonly<Record<string, unknown>>;
type FieldErrors = Readonly<Record<string, string>>;

/** Validation rule of a field. */
export type FormRule<Value = unknown, Values = FieldValues> = {
  required?: boolean;
  /** Error text for an invalid value, unless the validator returns one. */
  message?: string;
  /** Returns false or an error text for an invalid value. Also called with empty values. */
  validator?: (value: Value, values: Values) => unknown;
};

type FormState = { values: FieldValues; errors: FieldErrors };

/** Props of the form, updated after each render. */
type FormProps = {
  initialValues?: FieldValues;
  onValuesChange?(changed: FieldValues, all: FieldValues): void;
};

const without = (errors: FieldErrors, names: readonly string[]): FieldErrors =>
  Object.fromEntries(Object.entries(errors).filter(([name]) => !names.includes(name)));

/** Error text for an invalid value, which may be empty; undefined for a valid one. */
export const errorOf = (
  { required, message, validator }: FormRule,
  value: unknown,
  values: FieldValues,
): string | undefined => {
  const answer = validator?.(value, values);
  if (answer === false) return message || '校验失败';
  if (typeof answer === 'string') return answer;
  const missing = value === undefined || value === null || value === '';
  return required && missing ? message || '该字段是必填项' : undefined;
};

/** Store for the values, errors and rules of one form. */
export const createFormStore = (firstValues: FieldValues = {}) => {
  const rules = new Map<string, FormRule>();
  /** Functions that scroll to the field of that name. */
  const reveals = new Map<string, () => void>();
  const listeners = new Set<() => void>();
  let initialValues = firstValues;
  let props: FormProps = {};
  let state: FormState = { values: firstValues, errors: {} };

  const change = (changed: Partial<FormState>) => {
    state = { ...state, ...changed };
    listeners.forEach(listener => listener());
  };

  const setFieldsError = (errors: FieldErrors) =>
    change({ errors: { ...state.errors, ...errors } });

  const clearValidate = (names = Object.keys(state.errors)) => {
    if (names.some(name => name in state.errors)) change({ errors: without(state.errors, names) });
  };

  return {
    rules,
    current: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },

    /** Updates the form's props. Changed initial values replace the current values. */
    setProps(inputs: FormProps) {
      props = inputs;
      if (!inputs.initialValues || inputs.initialValues === initialValues) return;
      initialValues = inputs.initialValues;
      if (JSON.stringify(initialValues) !== JSON.stringify(state.values)) {
        change({ values: initialValues });
      }
    },

    registerField(name: string, rule?: FormRule, reveal?: () => void) {
      if (rule) rules.set(name, rule);
      if (reveal) reveals.set(name, reveal);
    },
    unregisterField(name: string) {
      rules.delete(name);
      reveals.delete(name);
    },

    setValue(name: string, value: unknown) {
      change({ values: { ...state.values, [name]: value } });
      props.onValuesChange?.({ [name]: value }, state.values);
    },
    setError: (name: string, text: string) => setFieldsError({ [name]: text }),
    clearError: (name: string) => clearValidate([name]),

    validateField(name: string) {
      const rule = rules.get(name);
      if (!rule) return true;
      const error = errorOf(rule, state.values[name], state.values);
      if (error === undefined) clearValidate([name]);
      else setFieldsError({ [name]: error });
      return error === undefined;
    },

    /** Validates all mounted fields and scrolls to the first invalid one. */
    validate() {
      const errors: Record<string, string> = {};
      for (const [name, rule] of rules) {
        const error = errorOf(rule, state.values[name], state.values);
        if (error !== undefined) errors[name] = error;
      }
      change({ errors });
      const [first] = Object.keys(errors);
      if (first !== undefined) reveals.get(first)?.();
      return { valid: Object.keys(errors).length === 0, values: state.values, errors };
    },

    getValues: () => state.values,
    setValues: (values: FieldValues) => change({ values: { ...state.values, ...values } }),
    setFieldsError,
    resetFields(names?: readonly string[]) {
      if (!names) return change({ values: initialValues, errors: {} });
      const restored = Object.fromEntries(names.map(name => [name, initialValues[name]]));
      change({ values: { ...state.values, ...restored }, errors: without(state.errors, names) });
    },
    clearValidate,
  };
};

export type FormStore = ReturnType<typeof createFormStore>;
