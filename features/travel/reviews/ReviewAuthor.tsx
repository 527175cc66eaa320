/*
 * Draws the top line of a review: the avatar, the author's name and a star with the rating. The
 * name is the first that isn't empty of spiritual name, karmic name and the caller's fallback.
 */
import { useTranslation } from "core/language/useTranslation";
import { Avatar } from "core/ui/Avatar";
import { Text } from "core/ui/Text";
import Star from "lucide-react-native/icons/star";
import { StyleSheet, View } from "react-native";
import type { TravelPerson } from "../yatraRecords";

interface Props {
  author: TravelPerson;
  /** Used if the person has no name. */
  fallbackName: string;
  rating: number;
  /** Colour of the star. */
  tint: string;
}

/** Author and rating of a review. */
export function ReviewAuthor({ author, fallbackName, rating, tint }: Props) {
  const { t } = useTranslation();
  const name = author.spiritualName || author.karmicName || fallbackName;
  // Star and number are grouped as one image with a label, so that a screen reader can announce
  // the rating as a phrase and not as a bare number.
  return (
    <View style={styles.line}>
      <Avatar name={name} url={author.avatarUrl} size={30} />
      <Text kind="strong" lines={1} style={styles.name}>
        {name}
      </Text>
      <View role="img" aria-label={t("calls.feedback.stars", { stars: rating })} style={styles.rating}>
        <Star size={15} color={tint} fill={tint} />
        <Text kind="label">{rating}</Text>
      </View>
    </View>
  );
}

/**
 * The name takes the spare width and is limited to one line, which keeps the rating at the end of
 * the row.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  name: { flex: 1 },
  rating: { flexDirection: "row", alignItems: "center", gap: 4 },
});
