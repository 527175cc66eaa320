import { useTranslation } from "core/language/useTranslation";
import { fontStyle } from "core/theme/fonts";
import type { LucideIcon } from "lucide-react-native";
import Eye from "lucide-react-native/icons/eye";
import EyeOff from "lucide-react-native/icons/eye-off";
import { type Ref, useId, useState } from "react";
import { ActivityIndicator, StyleSheet, TextInput, type TextInputProps, View } from "react-native";
import lengths from "../lengths.json";
import { ClearButton } from "./ClearButton";
import { FieldFrame, type FieldFrameProps, fieldGrowth } from "./FieldFrame";
import { IconButton } from "./IconButton";
import { useTheme } from "./useTheme";

/** A field without a label is named by its placeholder. One without a limit has that of the server. */
interface Props
  extends FieldFrameProps,
    Pick<
      TextInputProps,
      | "value"
      | "placeholder"
      | "keyboardType"
      | "autoComplete"
      | "autoCapitalize"
      | "returnKeyType"
      | "onSubmitEditing"
      | "onBlur"
      | "maxLength"
      | "multiline"
      | "autoFocus"
      | "selectTextOnFocus"
      | "testID"
      // Where no label stands above it, and the placeholder is an example.
      | "accessibilityLabel"
    > {
  onChange: (text: string) => void;
  icon?: LucideIcon;
  /** Hides what is typed, with a button that shows it. */
  secret?: boolean;
  /** Offers to empty the field with one press, as searches do. */
  isClearable?: boolean;
  /** Something is looked up for what was typed. */
  busy?: boolean;
  /** Several lines that take little room until they are filled. */
  isLow?: boolean;
  ref?: Ref<TextInput>;
}

export function Field({
  label,
  onChange,
  icon: Icon,
  error,
  hint,
  secret,
  isClearable,
  busy,
  isLow,
  disabled,
  ref,
  multiline,
  maxLength = multiline ? lengths.paragraph : lengths.line,
  ...input
}: Props) {
  const { t } = useTranslation();
  const { colors, dark } = useTheme();
  const [isFocused, setFocused] = useState(false);
  const [isShown, setShown] = useState(false);
  const messageId = useId();
  const message = error || hint;
  const length = input.value?.length ?? 0;
  // Whoever types an hour or a code sees its end without being told.
  const isNearlyFull = !secret && maxLength > 10 && length >= maxLength * 0.9;
  // React Native's types leave out what only browsers know.
  const forBrowsers: object = {
    "aria-invalid": error ? true : undefined,
    "aria-describedby": message ? messageId : undefined,
  };
  // Keyboards would "correct" addresses and codes, and learn passwords that are shown.
  const hasWords = !secret && (input.autoCapitalize ?? "sentences") === "sentences";
  return (
    <FieldFrame
      label={label}
      error={error}
      hint={hint}
      disabled={disabled}
      isFocused={isFocused}
      messageId={messageId}
      count={isNearlyFull ? `${length} / ${maxLength}` : undefined}
    >
      <View style={styles.content}>
        {Icon && <Icon size={20} color={isFocused ? colors.focusRing : colors.textSecondary} />}
        <TextInput
          {...input}
          ref={ref}
          accessibilityLabel={label ?? input.accessibilityLabel ?? input.placeholder}
          accessibilityHint={message}
          {...forBrowsers}
          editable={!disabled}
          multiline={multiline}
          maxLength={maxLength}
          maxFontSizeMultiplier={fieldGrowth}
          autoCorrect={hasWords}
          spellCheck={hasWords}
          onChangeText={onChange}
          onFocus={() => setFocused(true)}
          onBlur={(event) => {
            setFocused(false);
            input.onBlur?.(event);
          }}
          secureTextEntry={secret && !isShown}
          placeholderTextColor={colors.textSecondary}
          keyboardAppearance={dark ? "dark" : "light"}
          style={[
            styles.input,
            fontStyle("Nunito", 400),
            multiline && [styles.lines, !isLow && styles.tall],
            { color: colors.textPrimary },
          ]}
        />
        {secret ? (
          <IconButton
            icon={isShown ? EyeOff : Eye}
            label={t(isShown ? "app.hidePassword" : "app.showPassword")}
            onPress={() => setShown(!isShown)}
            color={colors.textSecondary}
            size={20}
          />
        ) : null}
        {busy ? <ActivityIndicator size="small" color={colors.textSecondary} /> : null}
        {isClearable && input.value ? <ClearButton onPress={() => onChange("")} /> : null}
      </View>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, paddingLeft: 16, flexDirection: "row", alignItems: "center", gap: 10 },
  // The browser's own focus ring would stand beside ours. It has no width only when it has a style.
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 48,
    paddingRight: 12,
    fontSize: 16,
    outlineWidth: 0,
    outlineStyle: "solid",
  },
  lines: { paddingTop: 14, paddingBottom: 14, textAlignVertical: "top" },
  tall: { minHeight: 96 },
});
