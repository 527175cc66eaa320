/*
 * Turns a candidate's record into the block of texts on the card. The mode decides what is picked:
 * business shows the industry and prefers the business goal to the bio, the other modes show the
 * tradition, and only the family mode shows the age. Facts without a text are left out together
 * with their icons, while the description falls back to a general sentence.
 */
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { inscription } from "core/theme/inscription";
import { MaxFontScale, Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { useOptionTitle } from "features/account";
import BriefcaseBusiness from "lucide-react-native/icons/briefcase-business";
import MapPin from "lucide-react-native/icons/map-pin";
import Sparkles from "lucide-react-native/icons/sparkles";
import { StyleSheet, View } from "react-native";
import { type DatingCandidate, type DatingMode, isWoman } from "../datingRecords";

interface Props {
  item: DatingCandidate;
  mode: DatingMode;
  /**
   * Comes with the card's fallback for unnamed people already applied, so `spiritualName` isn't
   * read here.
   */
  name: string;
}

/** The facts about a person that matter in this mode. */
export function Facts({ item, mode, name }: Props) {
  const { t, find } = useTranslation();
  const { colors } = useTheme();
  const places = usePlaceNames();
  const titleOf = useOptionTitle();
  const isBusiness = mode === "business";
  const Icon = isBusiness ? BriefcaseBusiness : Sparkles;
  const vaisnava = t(isWoman(item) ? "dating.vaisnavaWoman" : "dating.vaisnava");
  // An empty industry leaves the tag out. In the other modes a general word for a woman or a man
  // steps in when the tradition has no title.
  const tag = isBusiness ? item.industry : titleOf(item.madh) || vaisnava;
  // Outside the business mode the first part is false, so the bio comes next. A business card with
  // an empty `lookingForBusiness` also falls back to the bio, and then to the general sentence.
  const about = (isBusiness && item.lookingForBusiness) || item.bio || t("dating.seekingResonance");
  // Only the first post is shown. For an empty list `post` is undefined and its line is left out.
  const [post] = item.datingPosts;
  // `filter` drops empty facts and options that `find` doesn't know, whereas an unknown love
  // language is shown by its raw key. With no children's intent, an unknown element and the
  // unknown languages "a" and "b", the single line "a · b" remains. Each text also serves as a
  // React key, so the entries have to differ.
  const details = [
    item.childrenIntent && find(`dating.childrenOptions.${item.childrenIntent}`),
    item.elementalPrimary && find(`dating.elementOptions.${item.elementalPrimary}`),
    item.loveLanguages.map((key) => find(`dating.loveLanguageOptions.${key}`) ?? key).join(" · "),
  ].filter(Boolean);
  // The name has its own `MaxFontScale` of 1, apart from the limit of 1.2 that the card sets
  // around the whole block. An age of 0 means that it is unknown.
  return (
    <View style={styles.facts}>
      <View style={[styles.row, styles.names]}>
        <MaxFontScale value={1}>
          <Text lines={1} shrinks style={[styles.name, inscription(name)]}>
            {name}
          </Text>
        </MaxFontScale>
        {mode === "family" && item.age > 0 ? (
          <Text lines={1} style={styles.age}>{`, ${item.age}`}</Text>
        ) : null}
      </View>
      {item.city ? (
        <View style={styles.row}>
          <MapPin size={16} color={colors.accent} />
          <Text kind="label" lines={1} style={styles.place}>
            {places.city(item.city)}
          </Text>
        </View>
      ) : null}
      {tag ? (
        <View style={styles.tag}>
          <Icon size={13} color={colors.accent} />
          <Text kind="caption" lines={1} style={styles.tagText}>
            {tag}
          </Text>
        </View>
      ) : null}
      <Text lines={3} style={styles.about}>
        {about}
      </Text>
      {details.map((detail) => (
        <Text key={detail} kind="caption" lines={1} style={styles.detail}>
          {detail}
        </Text>
      ))}
      {post ? (
        <Text kind="label" lines={2} style={styles.post}>
          {post.body}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * The age's margin of -6 cancels the row's gap, so that the comma directly follows the name. A
 * long name shrinks while the age keeps its width. `pointerEvents` lets presses on the texts reach
 * the photo zones below.
 */
const styles = StyleSheet.create({
  // With a large font size the last lines are cut, not the name.
  facts: { flexShrink: 1, gap: 6, overflow: "hidden", pointerEvents: "none" },
  row: { flexDirection: "row", alignItems: "center", gap: 6 },
  names: { alignItems: "baseline" },
  name: { fontSize: 34, lineHeight: 42, color: "#FFFFFF", flexShrink: 1 },
  age: { fontSize: 24, lineHeight: 42, color: "rgba(255,255,255,0.75)", marginLeft: -6, flexShrink: 0 },
  place: { color: "rgba(255,255,255,0.85)", flexShrink: 1 },
  tag: {
    alignSelf: "flex-start",
    maxWidth: "100%",
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: "rgba(255,255,255,0.14)",
  },
  tagText: { color: "#FFFFFF", fontWeight: "700", textTransform: "uppercase", flexShrink: 1 },
  about: { color: "#FFFFFF", fontSize: 15, lineHeight: 21 },
  detail: { color: "rgba(255,255,255,0.8)" },
  post: { color: "rgba(255,255,255,0.9)", fontStyle: "italic", fontWeight: "400" },
});
