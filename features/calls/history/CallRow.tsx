/*
 * Draws one call of the history, with the person on the left and a button to call back on the
 * right. The entry itself supplies the time, the type and a name, which is enough to show the row
 * at once. Details such as the picture and the online state come from the query cache and fill in
 * once the person is there. Colours depend on the type of the call and on the background behind
 * the list.
 */
import { personQuery } from "core/directory/personQuery";
import { useFormat, useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { open } from "core/navigation/open";
import { resolveUserDisplayInitial, resolveUserDisplayName } from "core/people/displayNames";
import { isOnline } from "core/people/lastSeen";
import { stringToColor } from "core/people/stringToColor";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { useDarkMode } from "core/settings/SettingsProvider";
import { useBackground } from "core/settings/useSetting";
import { Avatar } from "core/ui/Avatar";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import ArrowDownLeft from "lucide-react-native/icons/arrow-down-left";
import ArrowUpRight from "lucide-react-native/icons/arrow-up-right";
import Phone from "lucide-react-native/icons/phone";
import PhoneMissed from "lucide-react-native/icons/phone-missed";
import { StyleSheet, View } from "react-native";
import { describeCaller } from "./callerLine";
import type { CallHistoryEntry } from "./callHistoryService";
import { formatCallHistoryTime } from "./callHistoryTime";

/**
 * The keys are the call types, which also select the text under "calls.", so a new type needs an
 * entry here and a translation. The ground and the edge are paler versions of the icon's colour.
 */
const looks = {
  incoming: {
    icon: ArrowDownLeft,
    color: "#10B981",
    ground: "rgba(16, 185, 129, 0.2)",
    edge: "rgba(16, 185, 129, 0.4)",
  },
  outgoing: {
    icon: ArrowUpRight,
    color: "#3B82F6",
    ground: "rgba(59, 130, 246, 0.2)",
    edge: "rgba(59, 130, 246, 0.4)",
  },
  missed: {
    icon: PhoneMissed,
    color: "#FF4500",
    ground: "rgba(255, 69, 0, 0.25)",
    edge: "rgba(255, 69, 0, 0.6)",
  },
};

export function CallRow({ call }: { call: CallHistoryEntry }) {
  const { t, language } = useTranslation();
  const format = useFormat();
  // One moment for the whole row, so the time of the call, the description and the online state
  // agree.
  const now = useNow();
  const names = usePlaceNames();
  const { brand } = useTheme();
  const inks = useInks();
  const { userId: personId, name, type, timestamp } = call;
  // Never sends a request from here, since the query is disabled; it only shows what the screen
  // has prefetched. This keeps a long list from starting one request per row. The 0 merely
  // completes the key for calls without a user id.
  const { data: person } = useRead({ ...personQuery(useUserId(), personId ?? 0), enabled: false });
  // Someone who isn't in the cache yet can still be reached; only a missing id or a deleted
  // account disables both the profile and the call button.
  const canReach = !!personId && !person?.isDeleted;

  const fallback = { fallbackLabel: t("contacts.userFallback") };
  // Uses the name from the history until the person is known, so the name may change while the
  // list is open. The avatar's colour is derived from the shown name and changes with it. The call
  // screen gets the name from the history in either case.
  const shownName = person ? resolveUserDisplayName(person, fallback) : name;
  // Empty while the person is unknown, and the line is then left out.
  const about = person ? describeCaller(person, now, t, format, names) : "";
  const when = `${formatCallHistoryTime(timestamp, language, now)} • ${t(`calls.${type}`)}`;
  const { icon: Icon, color, ground, edge } = looks[type];

  return (
    <View style={[styles.row, { backgroundColor: inks.row, borderColor: brand.colors.divider }]}>
      <Touchable
        disabled={!canReach}
        onPress={() => personId && open("ContactProfile", { userId: personId })}
        style={styles.person}
      >
        <Avatar
          name={shownName}
          url={person?.avatarUrl}
          initials={resolveUserDisplayInitial(person ?? { nickname: name }, fallback)}
          ground={stringToColor(shownName)}
          online={person ? isOnline(person, now) : false}
          size={44}
          square
        />
        <View style={styles.texts}>
          <Text kind="strong" lines={1} style={{ color: inks.text }}>
            {shownName}
          </Text>
          {about ? (
            <Text kind="caption" lines={1} style={{ color: inks.soft }}>
              {about}
            </Text>
          ) : null}
          <View style={styles.when}>
            <View style={[styles.tag, { backgroundColor: ground, borderColor: edge }]}>
              <Icon size={13} color={color} strokeWidth={2.6} />
            </View>
            <Text kind="caption" lines={2} style={[styles.time, { color: inks.soft }]}>
              {when}
            </Text>
          </View>
        </View>
      </Touchable>
      <Touchable
        label={`${t("calls.callback")}: ${shownName}`}
        disabled={!canReach}
        onPress={() => open("CallScreen", { targetId: personId, isIncoming: false, callerName: name })}
        style={[styles.call, { backgroundColor: inks.button, borderColor: inks.buttonEdge }]}
      >
        <Phone size={20} color={inks.sign} />
      </Touchable>
    </View>
  );
}

/** White on the photo that dark mode shows behind the portal. */
function useInks() {
  // The list lies on the portal's background, so that setting decides the colours here.
  const { type } = useBackground("portal");
  const isDarkMode = useDarkMode();
  const { colors } = useTheme().brand;
  // Both conditions are needed: an image that is set while dark mode is off doesn't switch the
  // texts to white.
  if (isDarkMode && type === "image")
    return {
      text: "#FFFFFF",
      soft: "rgba(255, 255, 255, 0.7)",
      row: colors.glass,
      button: "rgba(255, 255, 255, 0.15)",
      buttonEdge: "rgba(255, 255, 255, 0.3)",
      sign: "#FFFFFF",
    };
  // Otherwise the theme's own colours are readable. The button's border is transparent rather than
  // absent, so the button looks the same size with both sets of colours.
  return {
    text: colors.text,
    soft: colors.textSecondary,
    row: isDarkMode ? colors.glass : colors.surface,
    button: colors.accentSoft,
    buttonEdge: "transparent",
    sign: colors.primary,
  };
}

/**
 * The vertical padding belongs to the person and not to the row, so the touchable area reaches
 * from the top to the bottom of the row. The call button sits beside that area rather than inside
 * it, which keeps the two presses apart. Its radius is half its size of 44, which makes it a
 * circle.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 10,
    borderRadius: 18,
    borderWidth: StyleSheet.hairlineWidth,
  },
  person: { flex: 1, flexDirection: "row", alignItems: "center", gap: 10, paddingVertical: 10 },
  texts: { flex: 1, gap: 2 },
  when: { flexDirection: "row", alignItems: "center", gap: 6 },
  tag: {
    width: 20,
    height: 20,
    borderRadius: 6,
    borderWidth: 1,
    alignItems: "center",
    justifyContent: "center",
  },
  time: { flex: 1, fontSize: 12, lineHeight: 16 },
  call: {
    width: 44,
    height: 44,
    borderRadius: 22,
    borderWidth: 1,
    alignItems: "center",
    justifyContent: "center",
  },
});
