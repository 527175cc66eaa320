import { type Form, FormField } from "core/ui/FormField";
import type { ComponentProps } from "react";
import { usePlaceText } from "./usePlaceText";

interface Props extends Omit<ComponentProps<typeof FormField>, "form" | "name"> {
  form: Form<{ city: string }>;
}

/** City field of a form. Shows the city in the user's language. */
export function CityFormField({ form, ...field }: Props) {
  const { text, type } = usePlaceText(form.values.city, (city) => form.change({ city }));
  return (
    <FormField<{ city: string }>
      {...field}
      name="city"
      form={{ ...form, values: { city: text }, change: ({ city = "" }) => type(city) }}
    />
  );
}
