import { ref, type Ref } from 'vue'

/**
 * A form that `fill` gives what is stored, perhaps not for the first time. What differs from what it was last filled with
 * is the user's, and stands. Fields that belong `together` stand or change as one.
 */
export function useStoredForm<Form extends object>(blank: Form, together: (keyof Form)[]) {
  const form = ref({ ...blank }) as Ref<Form>
  let filledWith = blank

  function fill(stored: Form) {
    const isTouched = (field: keyof Form) => form.value[field] !== filledWith[field]
    const touched = (Object.keys(stored) as (keyof Form)[]).filter(isTouched)
    if (together.some(isTouched)) touched.push(...together)
    form.value = { ...stored, ...Object.fromEntries(touched.map(field => [field, form.value[field]])) }
    filledWith = stored
  }

  return { form, fill }
}
