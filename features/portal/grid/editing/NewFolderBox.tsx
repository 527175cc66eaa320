/*
 * Shows a small form over the grid, keeps the typed name in local state and hands the trimmed
 * result to onCreate. The keyboard's done key and the create button share one path. Cancelling
 * goes through onCancel, from the button or from useCloseOnBack. The box does not hide itself, so
 * the parent has to unmount it after either callback.
 */
import { KeyboardAwareContainer } from "core/frame/KeyboardAwareContainer";
import { useTranslation } from "core/language/useTranslation";
import { useCloseOnBack } from "core/navigation/useCloseOnBack";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { Field } from "core/ui/Field";
import { useTheme } from "core/ui/useTheme";
import { useState } from "react";
import { StyleSheet, View } from "react-native";

interface Props {
  onCreate: (name: string) => void;
  onCancel: () => void;
}

/** Asks for the new folder's name. Not modal: the grid behind it stays usable. */
export function NewFolderBox({ onCreate, onCancel }: Props) {
  const { t } = useTranslation();
  const { brand, colors } = useTheme();
  useCloseOnBack(true, onCancel);
  const [name, setName] = useState("");
  // A name of only spaces is ignored and the box stays open. " Music " is passed on as "Music".
  const create = () => {
    if (name.trim()) onCreate(name.trim());
  };
  return (
    <KeyboardAwareContainer style={styles.ground}>
      <View style={styles.above} />
      <View
        style={[
          styles.box,
          brand.shadows.medium,
          { backgroundColor: colors.background, borderColor: colors.border },
        ]}
      >
        <Field
          value={name}
          onChange={setName}
          placeholder={t("portal.grid.folderNamePlaceholder")}
          onSubmitEditing={create}
          returnKeyType="done"
          autoFocus
        />
        <ButtonRow>
          <Button title={t("portal.grid.cancel")} kind="quiet" onPress={onCancel} />
          <Button title={t("portal.grid.create")} onPress={create} />
        </ButtonRow>
      </View>
      <View style={styles.below} />
    </KeyboardAwareContainer>
  );
}

/**
 * The ground covers the whole grid but takes no touches itself, nor do the two spacers, so only
 * the box catches them. With 400 points left over, 140 go above the box and 260 below it.
 */
const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, paddingHorizontal: 40, pointerEvents: "box-none" },
  // Divides the space above the keyboard.
  above: { flex: 35, pointerEvents: "none" },
  below: { flex: 65, pointerEvents: "none" },
  box: { borderRadius: 24, borderWidth: 1, padding: 16, gap: 12 },
});
