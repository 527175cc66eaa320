/*
 * Lists the user's figures and settings as rows, each leading to a screen of its own. The counts
 * and the reminder city come from the loaded figures, while the profile's city and `madh` come
 * from the session's user. Every row shares one layout, which shows either a text on the right or
 * a count in a badge.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { open } from "core/navigation/open";
import { useUser } from "core/session/UserProvider";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { translateCity } from "../facets/facets";
import { useOpenTab } from "../frame/SadhuSangaLayout";
import type { Figures } from "./useFigures";

/** The user's followed preachers, favourites and questions, with links to each. */
export function Rows({ followed, saved, questions, reminderCity }: Figures) {
  const { t } = useTranslation();
  const { user } = useUser();
  const names = usePlaceNames();
  const openTab = useOpenTab();
  // `||` also skips the empty string that a missing reminder city arrives as, and moves on to the
  // profile's city. The row below then tries the translated name, the city as saved and finally
  // the "not specified" text.
  const city = reminderCity || user?.city || "";
  return (
    <Card style={styles.card}>
      <Row name="subscriptions" count={followed} onPress={() => openTab("home")} />
      <Row name="savedLectures" count={saved} onPress={() => open("FavoritesScreen")} />
      <Row name="myQuestions" count={questions} onPress={() => open("SupportInbox")} />
      <Row
        name="myCity"
        value={translateCity(city, names) || city || t("portal.sadhuSangaProfile.notSpecified")}
        onPress={() => open("SadhuSangaSmartPush")}
      />
      <Row
        name="myMath"
        value={user?.madh?.trim() || t("portal.sadhuSangaProfile.notSpecified")}
        onPress={() => open("EditProfile")}
        isLast
      />
    </Card>
  );
}

interface RowProps {
  /**
   * Completes the translation key of the title, so a new name also needs a text under `cards`.
   */
  name: "subscriptions" | "savedLectures" | "myQuestions" | "myCity" | "myMath";
  /** Undefined if it couldn't be loaded. */
  count?: number;
  /**
   * Decides the layout: a string, even an empty one, is shown as text, and undefined shows the
   * count badge instead.
   */
  value?: string;
  /**
   * Leaves out the line below the row, which would otherwise double the card's edge.
   */
  isLast?: boolean;
  onPress: () => void;
}

/**
 * Give either `count` or `value`. If both are given, `value` wins and the count isn't shown.
 */
function Row({ name, count, value, isLast, onPress }: RowProps) {
  const { t } = useTranslation();
  const { number } = useFormat();
  const { colors } = useTheme();
  const title = t(`portal.sadhuSangaProfile.cards.${name}`);
  return (
    <Touchable
      onPress={onPress}
      style={[
        styles.row,
        { borderColor: colors.border, borderBottomWidth: isLast ? 0 : StyleSheet.hairlineWidth },
      ]}
    >
      <Text kind="strong" style={styles.title}>
        {title}
      </Text>
      {value === undefined ? (
        <View style={styles.badge}>
          <Text kind="label" style={styles.count}>
            {number(count)}
          </Text>
        </View>
      ) : (
        <Text tone="secondary" align="right" lines={2} style={styles.value}>
          {value}
        </Text>
      )}
    </Touchable>
  );
}

/**
 * The title takes the free width and the value at most 58%, so a long city name wraps instead of
 * squeezing the title out. The badge's background and ink are both fixed, so they keep their
 * contrast whatever the theme.
 */
const styles = StyleSheet.create({
  card: { paddingVertical: 4, gap: 0 },
  row: { minHeight: 58, flexDirection: "row", alignItems: "center", gap: 12 },
  title: { flex: 1 },
  value: { maxWidth: "58%" },
  badge: {
    minWidth: 36,
    borderRadius: 14,
    paddingHorizontal: 12,
    paddingVertical: 4,
    alignItems: "center",
    backgroundColor: "#FFF1C4",
  },
  count: { color: "#9A4A00", fontWeight: "700" },
});
