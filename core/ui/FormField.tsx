import { type TextKey, useTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";
import { Field } from "core/ui/Field";
import { type ComponentProps, type RefObject, useEffect, useRef, useState } from "react";
import type { TextInput } from "react-native";

export type { TextInput };

/** Why a form can't be sent yet, and which of its values is to blame, if it is one that is typed here. */
export interface Fault<Values> {
  field?: keyof Values;
  /** A sentence where it holds figures. */
  text: TextKey | { sentence: string };
  /** Above the text, in place of the form's usual title. */
  title?: TextKey;
}

/** A form as each of its parts gets it. */
export interface Form<Values> {
  values: Values;
  change: (changes: Partial<Values>) => void;
  /** Of any of the form's values, also when this is only a part of the form. */
  fault?: { field?: PropertyKey; message: string };
  /** Its texts can't be changed until then: what is typed on wouldn't go along. */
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

/** A text of a form, with what is wrong about it. */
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

/** Says what is wrong with a form, then leads to the field, which is marked until something changes. */
export function useFault<Values>(title: TextKey = "common.error") {
  const { t } = useTranslation();
  const [fault, setFault] = useState<Fault<Values>>();
  const say = ({ text }: Fault<Values>) => (typeof text === "string" ? t(text) : text.sentence);
  const tell = async (found: Fault<Values>) => {
    setFault(undefined);
    await dialog.alert({ title: t(found.title ?? title), message: say(found) });
    setFault(found);
  };
  /** Goes on where nothing is wrong. */
  const check = (found: Fault<Values> | undefined, goOn: () => unknown) =>
    void (found ? tell(found) : goOn());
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
  return { tell, check, formOf };
}
