import { Form } from './Form';
import type { FieldValues } from './form-store';
import { FormField } from './FormField';

/**
 * The form kit for one record of values, so that a wrong field name or value does not compile:
 * `const { Form, FormField } = formOf<{ phone: string; code: string }>();`
 */
export const formOf = <Values extends FieldValues>() => ({
  Form: Form<Values>,
  FormField: FormField<Values>,
});
