import { useTranslation } from "core/language/useTranslation";
import { fontStyle } from "core/theme/fonts";
import type { LucideIcon } from "lucide-react-native";
import Eye from "lucide-react-native/icons/eye";
import EyeOff from "lucide-react-native/icons/eye-off";
import { type Ref, useState } from "react";
import { StyleSheet, TextInput, type TextInputProps, View } from "react-native";
import { IconButton } from "./IconButton";
import { Text } from "./Text";
import { useTheme } from "./useTheme";

interface Props
  extends Pick<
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
  > {
  /** Stands above the field and names it. A field without one is named by its placeholder. */
  label?: string;
  onChange: (text: string) => void;
  icon?: LucideIcon;
  /** What is wrong with the text, said below the field. */
  error?: string;
  hint?: string;
  /** Hides what is typed, with a button that shows it. */
  secret?: boolean;
  disabled?: boolean;
  ref?: Ref<TextInput>;
}

export function Field({
  label,
  onChange,
  icon: Icon,
  error,
  hint,
  secret,
  disabled,
  ref,
  multiline,
  ...input
}: Props) {
  const { t } = useTranslation();
  const { colors, dark } = useTheme();
  const [isFocused, setFocused] = useState(false);
  const [isShown, setShown] = useState(false);
  const edge = error ? colors.danger : isFocused ? colors.focusRing : colors.border;
  return (
    <View style={styles.field}>
      {label ? <Text kind="label">{label}</Text> : null}
      <View
        style={[
          styles.box,
          { backgroundColor: colors.surface, borderColor: edge },
          disabled && styles.disabled,
        ]}
      >
        {Icon && <Icon size={20} color={isFocused ? colors.focusRing : colors.textSecondary} />}
        <TextInput
          {...input}
          ref={ref}
          accessibilityLabel={label ?? input.placeholder}
          editable={!disabled}
          multiline={multiline}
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
            multiline && styles.tall,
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
      </View>
      {error || hint ? (
        <Text kind="caption" tone={error ? "danger" : "secondary"}>
          {error || hint}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 6 },
  box: {
    minHeight: 52,
    borderRadius: 16,
    borderWidth: 1.5,
    paddingLeft: 16,
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
  },
  disabled: { opacity: 0.5 },
  // The browser's own focus ring would stand beside ours.
  input: { flex: 1, minWidth: 0, minHeight: 48, paddingRight: 12, fontSize: 16, outlineWidth: 0 },
  tall: { minHeight: 96, paddingTop: 14, paddingBottom: 14, textAlignVertical: "top" },
});
