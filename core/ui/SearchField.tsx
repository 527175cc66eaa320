import Search from "lucide-react-native/icons/search";
import { useEffect, useRef, useState } from "react";
import { Field } from "./Field";

const pause = 350;

interface Props {
  /** The search text currently applied. When it is reset to "", the field is cleared, too. */
  value: string;
  onSearch: (search: string) => void;
  placeholder: string;
  /** Called when the search key is pressed. */
  onSubmit?: () => void;
  busy?: boolean;
}

/** Search field with a debounce; submitting searches immediately. Typing doesn't re-render the list. */
export function SearchField({ value, onSearch, placeholder, onSubmit, busy }: Props) {
  const [text, setText] = useState(value);
  const [known, setKnown] = useState(value);
  if (known !== value) {
    setKnown(value);
    if (value === "") setText("");
  }
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(waiting.current), []);
  const search = (wanted: string, delay = 0) => {
    clearTimeout(waiting.current);
    waiting.current = setTimeout(onSearch, delay, wanted.trim());
  };
  const type = (typed: string) => {
    setText(typed);
    search(typed, typed ? pause : 0);
  };
  const submit = () => {
    search(text);
    onSubmit?.();
  };
  return (
    <Field
      icon={Search}
      value={text}
      onChange={type}
      placeholder={placeholder}
      returnKeyType="search"
      onSubmitEditing={submit}
      busy={busy}
      isClearable
    />
  );
}
