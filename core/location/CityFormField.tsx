import { type Form, FormField } from "core/ui/FormField";
import type { ComponentProps } from "react";
import { usePlaceText } from "./usePlaceText";

interface Props extends Omit<ComponentProps<typeof FormField>, "form" | "name"> {
  form: Form<{ city: string }>;
}

/** The city of a form. */
export function CityFormField({ form: { values, change, fault }, ...field }: Props) {
  const { text, type } = usePlaceText(values.city, (city) => change({ city }));
  return (
    <FormField<{ city: string }>
      {...field}
      name="city"
      form={{ values: { city: text }, change: ({ city = "" }) => type(city), fault }}
    />
  );
}
