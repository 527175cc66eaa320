/*
 * Shows the person behind a trip or a stay: a caption with the role, then avatar, name and place,
 * with a chat button beside them. Pressing the person opens the profile. The chat button is left
 * out when the card shows the current user, and callers can add content below the row.
 */
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { open } from "core/navigation/open";
import { navigateToDirectChatByUserId } from "core/people/directChat";
import { useUserId } from "core/session/UserProvider";
import { Avatar } from "core/ui/Avatar";
import { Card } from "core/ui/Card";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import MessageCircle from "lucide-react-native/icons/message-circle";
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import type { TravelPerson } from "../yatraRecords";

interface Props {
  /** The person's role here. */
  title: string;
  /**
   * Profile, chat and the check for the current user go by this id, while name, avatar and place
   * come from person, so both must describe the same user.
   */
  userId: number;
  person: TravelPerson;
  /** Used if the person has no name. */
  fallbackName: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A trip's organiser or a stay's host, with links to their profile and a chat. */
export function PersonCard({ title, userId, person, fallbackName, style, children }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // Empty names are skipped like missing ones, which ?? would not do. The chat gets ownName
  // without the fallback, so that a general word isn't handed over as the person's name.
  const ownName = person.spiritualName || person.karmicName;
  const name = ownName || fallbackName;
  const place = usePlaceNames().place(person);
  // The current user's id is read by a hook inside the markup below. It has to stay outside any
  // condition, so that it runs on each render.
  return (
    <Card style={[styles.card, style]}>
      <Text kind="caption" tone="secondary" style={styles.label}>
        {title}
      </Text>
      <View style={styles.row}>
        <Touchable onPress={() => open("ContactProfile", { userId })} style={styles.person}>
          <Avatar name={name} url={person.avatarUrl} size={50} />
          <View style={styles.names}>
            <Text kind="strong" lines={2}>
              {name}
            </Text>
            {place ? (
              <Text kind="caption" tone="secondary" lines={1}>
                {place}
              </Text>
            ) : null}
          </View>
        </Touchable>
        {userId === useUserId() ? null : (
          <IconButton
            icon={MessageCircle}
            label={t("contacts.sendMessage")}
            color={colors.accent}
            filled
            onPress={() => navigateToDirectChatByUserId(userId, { name: ownName })}
          />
        )}
      </View>
      {children}
    </Card>
  );
}

/**
 * The person takes the width that the chat button leaves, so the touch area spans the rest of the
 * row and a long name wraps within it.
 */
const styles = StyleSheet.create({
  card: { gap: 10 },
  label: { textTransform: "uppercase", letterSpacing: 0.6, fontWeight: "700" },
  row: { flexDirection: "row", alignItems: "center", gap: 10 },
  person: { flex: 1, flexDirection: "row", alignItems: "center", gap: 12 },
  names: { flex: 1, gap: 1 },
});
