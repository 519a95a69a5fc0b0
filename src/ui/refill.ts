/**
 * A form after what is stored has come, perhaps not for the first time. `before` is what the form was last filled with: what
 * differs from that is the user's, and stands. Fields that belong `together` stand or change as one.
 */
export function refill<Form extends object>(
  form: Form,
  before: Form,
  stored: Form,
  together: (keyof Form)[],
): Form {
  const isTouched = (field: keyof Form) => form[field] !== before[field]
  const touched = (Object.keys(form) as (keyof Form)[]).filter(isTouched)
  if (together.some(isTouched)) touched.push(...together)
  return { ...stored, ...Object.fromEntries(touched.map(field => [field, form[field]])) }
}
