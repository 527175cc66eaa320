import { toLatinDigits } from "core/language/toLatinDigits";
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

/**
 * Text field. The placeholder is used as its accessible name if there is no label. `maxLength` defaults to the server's
 * limit.
 */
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
      // For fields without a visible label whose placeholder is an example.
      | "accessibilityLabel"
    > {
  onChange: (text: string) => void;
  icon?: LucideIcon;
  /** Password field with a button that shows the text. */
  secret?: boolean;
  /** Shows a button that clears the field, as in search fields. */
  isClearable?: boolean;
  /** Shows a spinner, e.g. while suggestions load. */
  busy?: boolean;
  /** A multiline field that starts small. */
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
  // No counter for short fields, such as times or codes.
  const isNearlyFull = !secret && maxLength > 10 && length >= maxLength * 0.9;
  // React Native's types lack these attributes of the web.
  const forBrowsers: object = {
    "aria-invalid": error ? true : undefined,
    "aria-describedby": message ? messageId : undefined,
  };
  // Disabled for URLs, codes and visible passwords, as keyboards would "correct" and learn them.
  const hasWords = !secret && (input.autoCapitalize ?? "sentences") === "sentences";
  const hasDigits = /pad|numeric|numbers/.test(input.keyboardType ?? "");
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
          onChangeText={hasDigits ? (text) => onChange(toLatinDigits(text)) : onChange}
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
  // Replaces the browser's focus outline. The width of 0 only works with a style.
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
