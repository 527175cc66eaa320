import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import Music from "lucide-react-native/icons/music";
import Radio from "lucide-react-native/icons/radio";
import { StyleSheet, View } from "react-native";

interface Props {
  address?: string;
  size: number;
  radius: number;
  isRadio?: boolean;
}

/** The picture of a sound. Where there is none, or no line to load it, a symbol stands in its place. */
export function Artwork({ address, size, radius, isRadio }: Props) {
  const { colors } = useTheme();
  const Icon = isRadio ? Radio : Music;
  return (
    <View
      style={[
        styles.box,
        { width: size, height: size, borderRadius: radius, backgroundColor: colors.accentSoft },
      ]}
    >
      <Icon size={size * 0.4} color={colors.accent} strokeWidth={1.5} />
      {address ? (
        <Image source={address} style={StyleSheet.absoluteFill} contentFit="cover" transition={150} alt="" />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
});
