/*
 * Draws one person as a card: an avatar, the name and up to two caption lines, with room on the
 * right for the caller's buttons. A single isOnline result, taken at the time from useNow, decides
 * both the caption and the colour of the friend mark. The finished content is then wrapped in a
 * Touchable or a plain View, depending on whether a press handler was given.
 */
import type { Contact } from "core/directory/contact";
import { useFormat, useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import {
  resolveUserDisplayInitial,
  resolveUserDisplayName,
  resolveUserNicknameLabel,
} from "core/people/displayNames";
import { describeLastSeen, isOnline } from "core/people/lastSeen";
import { stringToColor } from "core/people/stringToColor";
import { Avatar } from "core/ui/Avatar";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Check from "lucide-react-native/icons/check";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

interface Props {
  contact: Contact;
  isFriend?: boolean;
  /**
   * The children lie outside the touchable part, so their own presses stay separate from this one.
   */
  onPress?: () => void;
  /** Buttons on the right. */
  children?: ReactNode;
}

/** A person in a list, with the last visit or the place of residence. */
export function PersonCard({ contact, isFriend = false, onPress, children }: Props) {
  const { t } = useTranslation();
  const format = useFormat();
  const now = useNow();
  const { colors } = useTheme();
  // Shared by the name and the initial, so that both fall back to the same label.
  const fallback = { fallbackLabel: t("contacts.userFallback") };
  const name = resolveUserDisplayName(contact, fallback);
  const isHere = isOnline(contact, now);
  const place = usePlaceNames().place(contact);
  // An online person gets an empty string here, so the next line falls through to the place. For
  // others the last visit wins, and the place shows only if describeLastSeen returns nothing.
  const presence = isHere ? "" : describeLastSeen(contact, now, t, format);
  // Empty parts are dropped, so a missing nickname or place leaves no blank line. The index sets
  // the line limit below: the first caption gets one line, the second two. Without a nickname
  // label, the presence or place moves up and is limited to one line.
  const lines = [resolveUserNicknameLabel(contact), presence || place].filter(Boolean);
  const person = (
    <>
      <View>
        <Avatar
          name={name}
          url={contact.avatarUrl}
          initials={resolveUserDisplayInitial(contact, fallback)}
          ground={stringToColor(name)}
          size={52}
        />
        {isFriend ? (
          <View
            style={[
              styles.friend,
              { backgroundColor: isHere ? "#4CAF50" : colors.accent, borderColor: colors.background },
            ]}
          >
            <Check size={11} color="#FFFFFF" strokeWidth={4} />
          </View>
        ) : null}
      </View>
      <View style={styles.texts}>
        <Text kind="strong" lines={1}>
          {name}
        </Text>
        {lines.map((line, index) => (
          <Text key={line} kind="caption" tone="secondary" lines={index + 1}>
            {line}
          </Text>
        ))}
      </View>
    </>
  );
  return (
    <View style={[styles.card, { backgroundColor: colors.surface, borderColor: colors.border }]}>
      {onPress ? (
        <Touchable onPress={onPress} style={styles.person}>
          {person}
        </Touchable>
      ) : (
        <View style={styles.person}>{person}</View>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    minHeight: 84,
    flexDirection: "row",
    alignItems: "center",
    paddingRight: 8,
    borderRadius: 18,
    borderWidth: StyleSheet.hairlineWidth,
  },
  person: {
    flex: 1,
    alignSelf: "stretch",
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    paddingVertical: 8,
    paddingLeft: 12,
  },
  texts: { flex: 1 },
  friend: {
    position: "absolute",
    right: -3,
    bottom: -3,
    width: 21,
    height: 21,
    borderRadius: 11,
    borderWidth: 2,
    alignItems: "center",
    justifyContent: "center",
  },
});
