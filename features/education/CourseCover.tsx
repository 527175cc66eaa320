/*
 * Draws the cover shared by course cards and the course page. The picture or icon comes first and
 * the children after it, so that a label can lie on top.
 */
import { getMediaUrl } from "core/api/media";
import { FillingPicture } from "core/ui/FillingPicture";
import { useTheme } from "core/ui/useTheme";
import BookOpen from "lucide-react-native/icons/book-open";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { Course } from "./educationRecords";

interface Props {
  course: Course;
  /** Rendered above the picture. */
  children?: ReactNode;
}

/** A course's picture, or an icon if it has none. */
export function CourseCover({ course, children }: Props) {
  const { colors, inks } = useTheme();
  // A course without a usable address gets the icon on the soft accent background.
  const picture = getMediaUrl(course.image_url);
  return (
    <View style={[styles.cover, { backgroundColor: colors.accentSoft }]}>
      {picture ? (
        <FillingPicture address={picture} />
      ) : (
        <BookOpen size={48} strokeWidth={1.3} color={inks.accent} style={styles.sign} />
      )}
      {children}
    </View>
  );
}

/**
 * The height follows the width until the cap: 320 wide gives 180 high, and from about 533 wide it
 * stays at 300.
 */
const styles = StyleSheet.create({
  cover: { aspectRatio: 16 / 9, maxHeight: 300, overflow: "hidden" },
  sign: { margin: "auto" },
});
