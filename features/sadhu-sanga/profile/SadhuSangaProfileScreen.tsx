/*
 * Shows the user's own page: a greeting, rows with figures and a link to the charity projects. All
 * three wait for the figures, and until these arrive the layout holds the state of the query
 * instead. A single figure that fails arrives as undefined rather than as an error, so it doesn't
 * keep the rest of the page back.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUser } from "core/session/UserProvider";
import { Avatar } from "core/ui/Avatar";
import { ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import { SadhuSangaLayout } from "../frame/SadhuSangaLayout";
import { Rows } from "./Rows";
import { SupportCard } from "./SupportCard";
import { useFigures } from "./useFigures";

/** The user's own page in the preachers' section. */
export default function SadhuSangaProfileScreen() {
  const { t } = useTranslation();
  // The presence of `data` decides both what is shown and whether the layout scrolls.
  const figures = useFigures();
  return (
    <SadhuSangaLayout tab="profile" subtitle={t("portal.sadhuSangaProfile.subtitle")} scroll={!!figures.data}>
      {figures.data ? (
        <>
          <Greeting />
          <Rows {...figures.data} />
          <SupportCard />
        </>
      ) : (
        <ReadState query={figures} />
      )}
    </SadhuSangaLayout>
  );
}

/**
 * Reads the user from the session, so it needs nothing from the figures.
 */
function Greeting() {
  const { t } = useTranslation();
  const { user } = useUser();
  // `||` rather than `??`, so that an empty name also moves on to the next choice.
  const name = user?.spiritualName || user?.karmicName || t("portal.sadhuSangaProfile.fallbackName");
  // Destructuring takes the first whole code point, where `name[0]` could cut a surrogate pair in
  // half. A name of nothing but spaces trims to an empty string, which leaves `initial` undefined
  // and brings up the fallback letter.
  const [initial] = name.trim();
  return (
    <View style={styles.greeting}>
      {user?.avatarUrl ? (
        <Avatar name={name} url={user.avatarUrl} size={72} />
      ) : (
        <View style={styles.circle} aria-hidden>
          <Text kind="title" style={styles.initial}>
            {initial?.toUpperCase() ?? t("portal.sadhuSangaProfile.fallbackLetter")}
          </Text>
        </View>
      )}
      <View style={styles.fill}>
        <Text kind="title" lines={2}>
          {name}
        </Text>
        <Text kind="label" tone="secondary">
          {t("portal.sadhuSangaProfile.status")}
        </Text>
      </View>
    </View>
  );
}

/**
 * The circle is as large as the avatar it replaces, 72, so the name beside it sits in the same
 * place either way. Its radius is half of that.
 */
const styles = StyleSheet.create({
  greeting: { flexDirection: "row", alignItems: "center", gap: 16 },
  circle: {
    width: 72,
    height: 72,
    borderRadius: 36,
    borderWidth: 1,
    borderColor: "#F3D771",
    backgroundColor: "#FFF1C4",
    alignItems: "center",
    justifyContent: "center",
  },
  initial: { color: "#E38500", fontSize: 30, lineHeight: 38 },
  fill: { flex: 1 },
});
