import { getMediaUrl } from "core/api/media";
import { pickPhoto } from "core/files/pick";
import type { Picture } from "core/files/pictures";
import { useAction } from "core/query/useAction";
import { Image } from "expo-image";
import type { LucideIcon } from "lucide-react-native";
import type { PhotoSize } from "platform/files.types";
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { Text } from "./Text";
import { Touchable } from "./Touchable";
import { useTheme } from "./useTheme";

interface Props {
  /** Accessible name, and the text shown while there is no picture. */
  label: string;
  icon: LucideIcon;
  picture: Picture;
  onPick: (photo: Picture) => void;
  /** Overrides the default maximum size. */
  size?: Partial<PhotoSize>;
  style?: StyleProp<ViewStyle>;
}

/** Picture field of a form. A press picks another picture. */
export function PictureBox({ label, icon: Icon, picture, onPick, size, style }: Props) {
  const { colors, inks } = useTheme();
  const pick = useAction(async () => {
    const photo = await pickPhoto("library", size);
    if (photo) onPick(photo);
  });
  const source = getSource(picture);
  return (
    <Touchable
      label={label}
      onPress={pick.run}
      style={[
        styles.box,
        { borderColor: colors.accent, backgroundColor: colors.surface },
        source && styles.filled,
        style,
      ]}
    >
      {source ? (
        <Image source={source} style={StyleSheet.absoluteFill} transition={120} alt="" />
      ) : (
        <>
          <Icon size={28} color={inks.accent} strokeWidth={1.6} />
          <Text kind="caption" tone="accent" align="center">
            {label}
          </Text>
        </>
      )}
    </Touchable>
  );
}

/** URL or local URI of a form's picture. */
export const getSource = (picture: Picture) =>
  typeof picture === "string" ? getMediaUrl(picture) : picture.uri;

const styles = StyleSheet.create({
  box: {
    borderRadius: 20,
    borderWidth: 1.5,
    borderStyle: "dashed",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
    padding: 8,
    overflow: "hidden",
  },
  filled: { borderStyle: "solid", borderWidth: 0 },
});
