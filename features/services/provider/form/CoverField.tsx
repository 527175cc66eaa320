/*
 * Lets the provider pick a cover picture for a service and writes it into the form. The same box
 * serves for adding and for replacing: without a cover, a hint stands below it, and with one, a
 * camera badge in the corner shows that it can still be changed.
 */
import type { Picture } from "core/files/pictures";
import { useTranslation } from "core/language/useTranslation";
import { shades } from "core/theme/shades";
import type { Form } from "core/ui/FormField";
import { PictureBox } from "core/ui/PictureBox";
import { Text } from "core/ui/Text";
import Camera from "lucide-react-native/icons/camera";
import { StyleSheet, View } from "react-native";

interface Props {
  form: Form<{ cover: Picture }>;
}

const size = { maxWidth: 1200, maxHeight: 800, quality: 0.8 };

export function CoverField({ form: { values, change } }: Props) {
  const { t } = useTranslation();
  const { cover } = values;
  return (
    <View style={styles.field}>
      <PictureBox
        label={t("portal.createService.cover.addCover")}
        icon={Camera}
        picture={cover}
        onPick={(cover) => change({ cover })}
        size={size}
        style={styles.box}
      />
      {cover ? (
        <View style={styles.badge}>
          <Camera size={18} color="#FFFFFF" />
        </View>
      ) : (
        <Text kind="caption" tone="secondary" align="center">
          {t("portal.createService.cover.recommended")}
        </Text>
      )}
    </View>
  );
}

/**
 * The badge is placed from the bottom of the whole field, which is the bottom of the box because
 * the hint is gone by then. It ignores touches, so a press on it reaches the box.
 */
const styles = StyleSheet.create({
  field: { gap: 6 },
  box: { width: "100%", aspectRatio: 2 },
  badge: {
    position: "absolute",
    right: 12,
    bottom: 12,
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: shades.words,
    pointerEvents: "none",
  },
});
