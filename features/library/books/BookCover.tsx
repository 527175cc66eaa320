/*
 * Shows one of five bundled images as a book's cover, in a fixed size with a soft shadow. The
 * image depends on nothing but the code.
 */
import feather from "assets/covers/feather.jpg";
import lamp from "assets/covers/lamp.jpg";
import lotus from "assets/covers/lotus.jpg";
import mandala from "assets/covers/mandala.jpg";
import wheel from "assets/covers/wheel.jpg";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";

/**
 * The order matters, because the code is hashed to an index: "bg" gives 98 * 31 + 103 = 3141, and
 * 3141 % 5 = 1 picks `wheel`. Adding or moving images changes the covers of existing books.
 */
const covers = [lamp, wheel, mandala, feather, lotus];

/** Derived from the book's code, so that a book always has the same cover. */
const chooseCover = (code: string): number =>
  covers[[...code].reduce((sum, letter) => sum * 31 + letter.charCodeAt(0), 0) % covers.length] ?? lotus;

export function BookCover({ code }: { code: string }) {
  const { brand } = useTheme();
  return (
    <View style={[styles.book, brand.shadows.soft]}>
      <Image source={chooseCover(code)} style={styles.cover} contentFit="cover" alt="" />
    </View>
  );
}

const shape = {
  borderTopLeftRadius: 3,
  borderBottomLeftRadius: 3,
  borderTopRightRadius: 7,
  borderBottomRightRadius: 7,
};

const styles = StyleSheet.create({
  book: { ...shape, width: 75, height: 105, backgroundColor: "#5B3A2E" },
  cover: { ...shape, width: "100%", height: "100%" },
});
