import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import BookOpen from "lucide-react-native/icons/book-open";
import Camera from "lucide-react-native/icons/camera";
import Car from "lucide-react-native/icons/car";
import Flag from "lucide-react-native/icons/flag";
import HeartHandshake from "lucide-react-native/icons/heart-handshake";
import Leaf from "lucide-react-native/icons/leaf";
import Music from "lucide-react-native/icons/music";
import PawPrint from "lucide-react-native/icons/paw-print";
import Soup from "lucide-react-native/icons/soup";
import Waves from "lucide-react-native/icons/waves";
import { StyleSheet, View } from "react-native";

const icons = new Map<string, LucideIcon>([
  ["harinama", Music],
  ["prasadam", Soup],
  ["transport", Car],
  ["media", Camera],
  ["festival", Flag],
  ["garden", Leaf],
  ["books", BookOpen],
  ["reading", BookOpen],
  ["animals", PawPrint],
  ["river", Waves],
]);

/** Tells at a glance what kind of help it is. */
export function CategorySign({ category }: { category: string }) {
  const { colors, inks } = useTheme();
  const Icon = icons.get(category) ?? HeartHandshake;
  return (
    <View style={[styles.disc, { backgroundColor: colors.accentSoft }]}>
      <Icon size={20} color={inks.accent} />
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { width: 40, height: 40, borderRadius: 14, alignItems: "center", justifyContent: "center" },
});
