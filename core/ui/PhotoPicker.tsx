import { pickPhoto } from "core/files/pick";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { Image } from "expo-image";
import Camera from "lucide-react-native/icons/camera";
import Images from "lucide-react-native/icons/images";
import type { PickedFile } from "platform/files.types";
import { StyleSheet } from "react-native";
import { dialog } from "./dialog";
import { Text } from "./Text";
import { Touchable } from "./Touchable";
import { useTheme } from "./useTheme";

interface Props {
  photo?: PickedFile;
  onChange: (photo: PickedFile) => void;
}

/** Picks a photo of the user from the camera or the library. It is uploaded when the form is saved. */
export function PhotoPicker({ photo, onChange }: Props) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  const choices = [
    { value: "camera" as const, title: t("common.camera"), icon: Camera },
    { value: "library" as const, title: t("common.gallery"), icon: Images },
  ];
  const pick = useAction(async () => {
    const from = await dialog.choose({
      title: t("app.photo.title"),
      message: t("app.photo.source"),
      choices,
    });
    const picked = from && (await pickPhoto(from, { isSelfie: true, keepsShot: true }));
    if (picked) onChange(picked);
  });
  return (
    <Touchable
      label={t("app.photo.add")}
      onPress={pick.run}
      style={[
        styles.frame,
        { borderColor: colors.accent, backgroundColor: colors.surface },
        photo && styles.filled,
      ]}
    >
      {photo ? (
        <Image source={photo.uri} style={styles.photo} alt="" />
      ) : (
        <>
          <Camera size={28} color={inks.accent} />
          <Text kind="caption" tone="accent" align="center">
            {t("app.photo.add")}
          </Text>
        </>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: 120,
    height: 120,
    borderRadius: 60,
    borderWidth: 2,
    borderStyle: "dashed",
    alignSelf: "center",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
    overflow: "hidden",
  },
  filled: { borderStyle: "solid" },
  photo: { width: "100%", height: "100%" },
});
