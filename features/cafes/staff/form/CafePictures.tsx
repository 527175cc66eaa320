/*
 * Lets the user pick the cafe's cover and logo and shows the current choice of each. A picked file
 * goes into the form values through change, and nothing is sent from here. The pencil is mere
 * decoration, since the logo's PictureBox handles the tap.
 */
import { useTranslation } from "core/language/useTranslation";
import type { Form } from "core/ui/FormField";
import { PictureBox } from "core/ui/PictureBox";
import { useTheme } from "core/ui/useTheme";
import Camera from "lucide-react-native/icons/camera";
import Pencil from "lucide-react-native/icons/pencil";
import Utensils from "lucide-react-native/icons/utensils";
import { StyleSheet, View } from "react-native";
import type { CafeValues } from "./cafeValues";

/** Cover picture with the logo overlapping its edge. */
export function CafePictures({ form: { values, change } }: { form: Form<CafeValues> }) {
  const { t } = useTranslation();
  const { colors, onAccent } = useTheme();
  return (
    <View style={styles.pictures}>
      <PictureBox
        label={t("cafe.form.addCover")}
        icon={Camera}
        picture={values.cover}
        size={{ maxWidth: 1200, maxHeight: 675 }}
        onPick={(cover) => change({ cover })}
        style={styles.cover}
      />
      <View style={styles.corner}>
        <PictureBox
          label={t("market.shop.logo")}
          icon={Utensils}
          picture={values.logo}
          size={{ maxWidth: 500, maxHeight: 500 }}
          onPick={(logo) => change({ logo })}
          style={[styles.logo, { backgroundColor: colors.surfaceElevated }]}
        />
        <View style={[styles.pencil, { backgroundColor: colors.accent, borderColor: colors.background }]}>
          <Pencil size={14} color={onAccent} />
        </View>
      </View>
    </View>
  );
}

/**
 * The bottom padding makes room for the logo: 220 of cover plus 40 gives a height of 260, so the
 * 100 point logo spans 160 to 260 and overlaps the cover by 60. The pencil lies on top of the logo
 * and ignores touches, otherwise it would swallow taps meant for the box below.
 */
const styles = StyleSheet.create({
  pictures: { paddingBottom: 40 },
  cover: { height: 220 },
  corner: { position: "absolute", left: 16, bottom: 0 },
  logo: { width: 100, height: 100 },
  pencil: {
    position: "absolute",
    right: -6,
    bottom: -6,
    width: 30,
    height: 30,
    borderRadius: 15,
    borderWidth: 2,
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "none",
  },
});
