import { useScreenPlace } from "core/frame/ScreenPlace";
import { useTranslation } from "core/language/useTranslation";
import { Image, type ImageContentPosition, type ImageSource } from "expo-image";
import ArrowLeft from "lucide-react-native/icons/arrow-left";
import type { ReactNode } from "react";
import { StatusBar, StyleSheet, View } from "react-native";
import { IconButton } from "./IconButton";
import { Text } from "./Text";

interface Props {
  picture: ImageSource | number | string;
  /** What has to be seen of it. */
  position?: ImageContentPosition;
  title: string;
  detail: string;
  onBack: () => void;
  /** Stands at the right. */
  children?: ReactNode;
}

/** An area's name on its picture, which reaches up behind the phone's own bar. */
export function PictureHeader({ picture, position = "center", title, detail, onBack, children }: Props) {
  const { t } = useTranslation();
  const { top, isInFront } = useScreenPlace();
  return (
    <View style={[styles.banner, { marginTop: -top, paddingTop: top + 12 }]}>
      <Image source={picture} style={StyleSheet.absoluteFill} contentPosition={position} alt="" />
      <View style={[StyleSheet.absoluteFill, styles.veil]} />
      {isInFront ? <StatusBar barStyle="light-content" /> : null}
      <View style={styles.back}>
        <IconButton icon={ArrowLeft} label={t("common.back")} color="#FFFFFF" onPress={onBack} />
      </View>
      <View style={styles.titles}>
        <Text kind="title" lines={1} style={styles.title}>
          {title}
        </Text>
        <Text kind="caption" lines={2} style={styles.subtitle}>
          {detail}
        </Text>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 12,
    paddingBottom: 12,
    overflow: "hidden",
  },
  veil: { backgroundColor: "rgba(0, 0, 0, 0.4)" },
  back: { borderRadius: 22, backgroundColor: "rgba(255, 255, 255, 0.2)" },
  titles: { flex: 1 },
  title: { fontSize: 19, lineHeight: 25, color: "#FFFFFF" },
  subtitle: { fontSize: 11, lineHeight: 14, textTransform: "uppercase", color: "#FFFFFF" },
});
