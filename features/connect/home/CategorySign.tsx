/*
 * Picks the icon for an opportunity's category by exact lookup in a fixed table, with a heart and
 * handshake for everything else.
 */
import { IconTile } from "core/ui/IconTile";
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

/**
 * Keys are category codes in lower case, so "Garden" gets the fallback icon. A Map has no
 * inherited keys, so a free-text category such as "constructor" misses as it should.
 */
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

/** Icon of a category. */
export const CategorySign = ({ category }: { category: string }) => (
  <IconTile icon={icons.get(category) ?? HeartHandshake} />
);
