import Search from "lucide-react-native/icons/search";
import { useEffect, useRef, useState } from "react";
import { Field } from "./Field";

const pause = 350;

interface Props {
  /** What the list beside it was searched for. When that is emptied elsewhere, the field is empty too. */
  value: string;
  onSearch: (search: string) => void;
  placeholder: string;
  /** The search key was pressed. */
  onSubmit?: () => void;
  busy?: boolean;
}

/**
 * Searches once the typing pauses (debounce), and at once when asked to. A letter draws the field again, and not the
 * list.
 */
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
