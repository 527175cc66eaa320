/*
 * Edits a draft of the folder name and passes it on only when the done key or the check button is
 * pressed. The text goes out as typed; FolderHeader trims it and ignores blanks.
 */
import { useTranslation } from "core/language/useTranslation";
import { Field } from "core/ui/Field";
import { Touchable } from "core/ui/Touchable";
import { inkOn } from "core/ui/useTheme";
import Check from "lucide-react-native/icons/check";
import { useState } from "react";
import { StyleSheet, View } from "react-native";

interface Props {
  name: string;
  /** The folder's colour. */
  color: string;
  onSave: (typed: string) => void;
}

export function FolderNameField({ name, color, onSave }: Props) {
  const { t } = useTranslation();
  // Read once on mounting, so a later change of name does not reach the draft without a new key.
  const [typed, setTyped] = useState(name);
  const save = () => onSave(typed);
  // A fragment makes field and button direct children of the header row, where the field takes the
  // width the button leaves.
  return (
    <>
      <View style={styles.field}>
        <Field
          value={typed}
          onChange={setTyped}
          placeholder={t("portal.grid.folderNamePlaceholder")}
          onSubmitEditing={save}
          returnKeyType="done"
          selectTextOnFocus
          autoFocus
        />
      </View>
      <Touchable label={t("common.save")} onPress={save} style={[styles.save, { backgroundColor: color }]}>
        <Check size={20} color={inkOn(color)} />
      </Touchable>
    </>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, marginRight: 10 },
  save: { width: 44, height: 44, borderRadius: 22, alignItems: "center", justifyContent: "center" },
});
