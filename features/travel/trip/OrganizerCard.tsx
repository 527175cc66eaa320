/*
 * Shows a trip's organiser in a card with two targets: the person opens their profile, and the
 * round button opens a direct chat with them. The display name, the place line and the chat's name
 * come from the organiser record inside the trip, while the profile, the chat and the badge go by
 * `organizerId`. When the signed-in user is the organiser, the chat button is left out.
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
import { StyleSheet, View } from "react-native";
import { OrganizerBadge } from "../OrganizerBadge";
import type { Yatra } from "../yatraRecords";

/** Who leads the trip: their page, and a chat with them. */
export function OrganizerCard({ yatra: { organizerId, organizer } }: { yatra: Yatra }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const names = usePlaceNames();
  // `||` also skips an empty spiritual name, so the karmic name steps in for it. The chat receives
  // this value rather than `name`, which keeps the translated label "organizer" from being handed
  // over as a person's name.
  const ownName = organizer.spiritualName || organizer.karmicName;
  const name = ownName || t("travel.trip.organizer");
  // Empty parts are dropped before joining, so a lone city or country has no stray comma:
  // "Vrindavan" and "India" give "Vrindavan, India", an empty city gives "India", and with neither
  // the line is omitted.
  const place = [names.city(organizer.city), names.country(organizer.country)].filter(Boolean).join(", ");
  // `useUserId` is called inside this markup, so an early return placed above it would change the
  // order of hooks between renders.
  return (
    <Card style={styles.card}>
      <Text kind="caption" tone="secondary" style={styles.label}>
        {t("travel.trip.organizer")}
      </Text>
      <View style={styles.row}>
        <Touchable
          label={name}
          onPress={() => open("ContactProfile", { userId: organizerId })}
          style={styles.person}
        >
          <Avatar name={name} url={organizer.avatarUrl} size={50} />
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
        {organizerId === useUserId() ? null : (
          <IconButton
            icon={MessageCircle}
            label={t("contacts.sendMessage")}
            color={colors.accent}
            filled
            onPress={() => navigateToDirectChatByUserId(organizerId, { name: ownName })}
          />
        )}
      </View>
      <View style={styles.badge}>
        <OrganizerBadge userId={organizerId} />
      </View>
    </Card>
  );
}

/**
 * `person` takes the free width of the row, which leaves the chat button at its end.
 */
const styles = StyleSheet.create({
  card: { gap: 10 },
  label: { textTransform: "uppercase", letterSpacing: 0.6, fontWeight: "700" },
  row: { flexDirection: "row", alignItems: "center", gap: 10 },
  person: { flex: 1, flexDirection: "row", alignItems: "center", gap: 12 },
  names: { flex: 1, gap: 1 },
  badge: { flexDirection: "row" },
});
