import { Form } from './Form';
import type { FieldValues } from './form-store';
import { FormField } from './FormField';

/**
 * Form components for one type of values, so that wrong field names and values don't compile:
 * `const { Form, FormField } = formOf<{ phone: string; code: string }>();`
 */
export const formOf = <Values extends FieldValues>() => ({
  Form: Form<Values>,
  FormField: FormField<Values>,
});
