/*
 * Renders a controlled text input: the text lives in the parent, which gets changes through
 * `onChange` and is asked to send through `onSubmit`. The field itself keeps only whether it is
 * focused, for its outline. In browsers a key handler adds sending with Enter, which would
 * otherwise insert a line break in a multiline field. Clearing the text after a submit is left to
 * the parent.
 */
import { useTranslation } from "core/language/useTranslation";
import { fontStyle } from "core/theme/fonts";
import { useState } from "react";
import {
  type NativeSyntheticEvent,
  Platform,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputKeyPressEventData,
  type TextStyle,
} from "react-native";

interface Props {
  value: string;
  onChange: (text: string) => void;
  onFocusChange?: (isFocused: boolean) => void;
  onSubmit: () => void;
  isOpen: boolean;
  colors: { ink: string; faint: string };
  mode: "light" | "dark";
  /** Defaults to the placeholder for messages. */
  placeholder?: string;
  testID?: string;
  style?: StyleProp<TextStyle>;
}

/** Text field for a message. It grows with its content. */
export function ComposerField(props: Props) {
  const { value, onChange, onFocusChange, onSubmit, isOpen, colors, mode, testID, style } = props;
  const { t } = useTranslation();
  const [isFocused, setFocused] = useState(false);
  // An empty string counts as a placeholder of its own and isn't replaced.
  const placeholder = props.placeholder ?? t("chat.placeholder");
  const changeFocus = (isHere: boolean) => {
    setFocused(isHere);
    onFocusChange?.(isHere);
  };
  return (
    <TextInput
      value={value}
      onChangeText={onChange}
      onFocus={() => changeFocus(true)}
      onBlur={() => changeFocus(false)}
      onKeyPress={Platform.OS === "web" ? submitWithEnter(onSubmit) : undefined}
      onSubmitEditing={onSubmit}
      editable={isOpen}
      multiline
      testID={testID}
      placeholder={placeholder}
      accessibilityLabel={placeholder}
      placeholderTextColor={colors.faint}
      keyboardAppearance={mode}
      autoComplete="off"
      textContentType="none"
      importantForAutofill="no"
      style={[
        styles.field,
        { color: colors.ink, outlineColor: colors.faint },
        isFocused && styles.focused,
        style,
      ]}
    />
  );
}

/** On computers, Enter sends the message and Shift+Enter inserts a line break. */
const submitWithEnter = (submit: () => void) => (event: NativeSyntheticEvent<TextInputKeyPressEventData>) => {
  // In browsers the native event is the DOM's keyboard event, which has more fields than React
  // Native's type declares. `isComposing` is true while an input method is assembling characters:
  // Enter then confirms the choice and mustn't send.
  const { key, shiftKey, isComposing } = event.nativeEvent as unknown as KeyboardEvent;
  if (key !== "Enter" || shiftKey || isComposing) return;
  // Without this, the browser would also insert a line break.
  event.preventDefault();
  submit();
};

/**
 * One line takes 22 + 11 + 11 = 44, the minimum height. The maximum of 120 leaves (120 - 22) / 22,
 * or about four lines, before the text scrolls.
 */
const styles = StyleSheet.create({
  field: {
    ...fontStyle("Nunito", 400),
    // In browsers it would be covered by the bar's background.
    position: "relative",
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    maxHeight: 120,
    paddingHorizontal: 10,
    paddingTop: 11,
    paddingBottom: 11,
    fontSize: 16,
    lineHeight: 22,
    textAlignVertical: "center",
    borderRadius: 14,
    outlineWidth: 0,
    outlineStyle: "solid",
    ...(Platform.OS === "web" && ({ scrollPaddingBottom: 11 } as TextStyle)),
  },
  focused: { outlineWidth: 1.5 },
});
