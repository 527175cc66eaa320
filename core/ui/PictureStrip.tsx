/*
 * Form field that shows an add tile followed by one tile for each picture. It keeps no list of its
 * own: adding and removing both build a new array and pass it to `onChange`, and the strip changes
 * once the parent hands that array back as `pictures`.
 */
import { pickPhotos } from "core/files/pick";
import type { Picture } from "core/files/pictures";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { Image } from "expo-image";
import Plus from "lucide-react-native/icons/plus";
import X from "lucide-react-native/icons/x";
import type { PhotoSize } from "platform/files.types";
import { StyleSheet, View } from "react-native";
import { dialog } from "./dialog";
import { getSource } from "./PictureBox";
import { SideBySide } from "./SideBySide";
import { Touchable } from "./Touchable";
import { useTheme } from "./useTheme";

interface Props {
  pictures: Picture[];
  onChange: (pictures: Picture[]) => void;
  /** Maximum number of pictures. */
  max: number;
  /** Message shown when the user tries to add more. */
  fullTitle: string;
  fullText: string;
  /** Overrides the default maximum size. */
  size?: Partial<PhotoSize>;
}

/** Picture field of a form for several pictures. New ones are picked from the library, several at once. */
export function PictureStrip({ pictures, onChange, max, fullTitle, fullText, size }: Props) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  const add = useAction(async () => {
    // At the limit a message replaces the picker, so the limit computed below is at least 1.
    if (pictures.length >= max) return dialog.alert({ title: fullTitle, message: fullText });
    // With a `max` of 5 and 3 pictures, up to 2 more are requested.
    const picked = await pickPhotos("library", { ...size, limit: max - pictures.length });
    // An empty selection isn't reported, so the form sees no change.
    if (picked.length > 0) onChange([...pictures, ...picked]);
  });
  return (
    <SideBySide gap={10}>
      <Touchable
        label={t("app.photo.add")}
        onPress={add.run}
        style={[styles.tile, styles.add, { borderColor: colors.accent, backgroundColor: colors.surface }]}
      >
        <Plus size={28} color={inks.accent} />
      </Touchable>
      {pictures.map((picture, index) => {
        // The source is also the key, so after a removal the remaining tiles keep their loaded
        // images instead of taking over those of their neighbours.
        const source = getSource(picture);
        return (
          <View key={source} style={[styles.tile, { backgroundColor: colors.accentSoft }]}>
            <Image source={source} style={StyleSheet.absoluteFill} transition={120} alt="" />
            <Touchable
              label={t("app.photo.remove", { number: index + 1 })}
              onPress={() => onChange(pictures.toSpliced(index, 1))}
              style={styles.corner}
            >
              <View style={styles.remove}>
                <X size={14} color="#FFFFFF" strokeWidth={3} />
              </View>
            </Touchable>
          </View>
        );
      })}
    </SideBySide>
  );
}

/**
 * The padding of `corner` belongs to the touchable, so the 22-point button reacts on 34 by 34
 * points.
 */
const styles = StyleSheet.create({
  tile: { width: 96, height: 96, borderRadius: 16, overflow: "hidden" },
  add: { borderWidth: 1.5, borderStyle: "dashed", alignItems: "center", justifyContent: "center" },
  corner: { position: "absolute", top: 0, right: 0, alignItems: "flex-end", padding: 6 },
  remove: {
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#DC2626",
  },
});
