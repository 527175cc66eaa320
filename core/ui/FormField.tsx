import { type TextKey, useTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";
import { Field } from "core/ui/Field";
import { type ComponentProps, type RefObject, useEffect, useRef, useState } from "react";
import type { TextInput } from "react-native";

export type { TextInput };

/** Validation error of a form, with the field it belongs to, if that is a text field. */
export interface Fault<Values> {
  field?: keyof Values;
  /** Use `sentence` for a text with values in it. */
  text: TextKey | { sentence: string };
  /** Replaces the form's title for the error dialog. */
  title?: TextKey;
}

/** A form, as passed to its fields. */
export interface Form<Values> {
  values: Values;
  change: (changes: Partial<Values>) => void;
  /** Error of any field, even if this is only a part of the form. */
  fault?: { field?: PropertyKey; message: string };
  /** Disables the text fields, as further changes wouldn't be sent. */
  isSending?: boolean;
}

type TextName<Values> = {
  [Name in keyof Values]: Values[Name] extends string ? Name : never;
}[keyof Values];

interface Props<Values> extends Omit<ComponentProps<typeof Field>, "value" | "onChange" | "error" | "ref"> {
  form: Form<Values>;
  name: TextName<Values>;
  ref?: RefObject<TextInput | null>;
}

/** Text field of a form, with its validation error. */
export function FormField<Values>({ form, name, ref, disabled, ...field }: Props<Values>) {
  const { values, change, fault, isSending } = form;
  const own = useRef<TextInput>(null);
  const input = ref ?? own;
  const isFaulty = fault?.field === name;
  useEffect(() => {
    if (isFaulty) input.current?.focus();
  }, [isFaulty, input]);
  return (
    <Field
      {...field}
      ref={input}
      disabled={disabled || isSending}
      error={isFaulty ? fault.message : undefined}
      value={String(values[name])}
      onChange={(text) => change({ [name]: text } as unknown as Partial<Values>)}
    />
  );
}

/** Validation errors: shows a dialog, then focuses the field, which is marked until the next change. */
export function useFault<Values>(title: TextKey = "common.error") {
  const { t } = useTranslation();
  const [fault, setFault] = useState<Fault<Values>>();
  const say = ({ text }: Fault<Values>) => (typeof text === "string" ? t(text) : text.sentence);
  const showFault = async (found: Fault<Values>) => {
    setFault(undefined);
    await dialog.alert({ title: t(found.title ?? title), message: say(found) });
    setFault(found);
  };
  /** Calls `goOn` if there is no error. */
  const check = (found: Fault<Values> | undefined, goOn: () => unknown) =>
    void (found ? showFault(found) : goOn());
  const formOf = (
    values: Values,
    change: (changes: Partial<Values>) => void,
    isSending?: boolean,
  ): Form<Values> => ({
    values,
    isSending,
    fault: fault && { field: fault.field, message: say(fault) },
    change(changes) {
      setFault(undefined);
      change(changes);
    },
  });
  return { showFault, check, formOf };
}
