import { type Form, FormField } from "core/ui/FormField";
import type { ComponentProps } from "react";
import { usePlaceNames } from "./placeNames";

interface Props extends Omit<ComponentProps<typeof FormField>, "form" | "name"> {
  form: Form<{ city: string }>;
}

/** The city of a form: people read and type it in their language, while its record keeps the English name. */
export function CityFormField({ form, ...field }: Props) {
  const names = usePlaceNames();
  const { values, change, fault } = form;
  return (
    <FormField<{ city: string }>
      {...field}
      name="city"
      form={{
        values: { city: names.city(values.city) },
        change: ({ city = "" }) => change({ city: names.keep(city) }),
        fault,
      }}
    />
  );
}
