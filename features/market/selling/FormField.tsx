import { type TextKey, useTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";
import { Field } from "core/ui/Field";
import { type ComponentProps, type RefObject, useRef, useState } from "react";
import type { TextInput } from "react-native";

/** Why a form can't be sent yet, and which of its values is to blame. */
export interface Fault<Values> {
  field: keyof Values;
  text: TextKey;
}

export interface Form<Values> {
  values: Values;
  change: (changes: Partial<Values>) => void;
  fault?: Fault<Values>;
  /** The field that the fault names. */
  faulty: RefObject<TextInput | null>;
}

type TextName<Values> = {
  [Name in keyof Values]: Values[Name] extends string ? Name : never;
}[keyof Values];

interface Props<Values> extends Omit<ComponentProps<typeof Field>, "value" | "onChange" | "error" | "ref"> {
  form: Form<Values>;
  name: TextName<Values>;
}

/** A text of a form, with what is wrong about it. */
export function FormField<Values>({ form, name, ...field }: Props<Values>) {
  const { t } = useTranslation();
  const { values, change, fault, faulty } = form;
  const isFaulty = fault?.field === name;
  return (
    <Field
      {...field}
      ref={isFaulty ? faulty : null}
      error={isFaulty ? t(fault.text) : undefined}
      value={String(values[name])}
      onChange={(text) => change({ [name]: text } as unknown as Partial<Values>)}
    />
  );
}

/** Says what is wrong with a form, and leads to the field. */
export function useFault<Values>() {
  const { t } = useTranslation();
  const [fault, setFault] = useState<Fault<Values>>();
  const faulty = useRef<TextInput>(null);
  const tell = async (found: Fault<Values>) => {
    setFault(found);
    await dialog.alert({ title: t("common.error"), message: t(found.text) });
    faulty.current?.focus();
  };
  return { fault, faulty, tell, forget: () => setFault(undefined) };
}
