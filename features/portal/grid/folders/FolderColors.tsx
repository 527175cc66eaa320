/*
 * Offers the folder palette as a radio group and reports the chosen colour without storing it; the
 * mark follows the color prop.
 */
import { useTranslation } from "core/language/useTranslation";
import { Touchable } from "core/ui/Touchable";
import { StyleSheet, View } from "react-native";
import { FOLDER_COLORS } from "../../layout/defaultLayout";

interface Props {
  color: string;
  onChoose: (color: string) => void;
}

export function FolderColors({ color: current, onChoose }: Props) {
  const { t } = useTranslation();
  // The circles carry no text, so each gets a label with its number, counted from 1. The mark
  // needs an exact string match: "#ffad66" would not match "#FFAD66".
  return (
    <View style={styles.row} role="radiogroup" aria-label={t("portal.folderModal.color")}>
      {FOLDER_COLORS.map((color, index) => (
        <Touchable
          key={color}
          role="radio"
          label={`${t("portal.folderModal.color")} ${index + 1}`}
          selected={color === current}
          onPress={() => onChoose(color)}
          style={styles.target}
        >
          <View style={[styles.color, { backgroundColor: color }, color === current && styles.current]} />
        </Touchable>
      ))}
    </View>
  );
}

/**
 * On a screen 320 wide, the sheet's margins of 12 and the row's padding of 14 leave 268, or 33.5
 * for each of eight targets, enough for a circle of 28.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "space-between", paddingHorizontal: 14, height: 52 },
  // Eight targets have to fit the width of a small phone.
  target: { minWidth: 0, flexGrow: 1, alignItems: "center", justifyContent: "center" },
  color: { width: 28, height: 28, borderRadius: 14 },
  current: { borderWidth: 3, borderColor: "#FFFFFF", boxShadow: "0px 0px 0px 1px rgba(0,0,0,0.25)" },
});
