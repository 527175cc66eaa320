/*
 * Shows what an opportunity is about as up to three blocks: the description, a card that leads to
 * its community, and a card with the reasons for the match. The last two appear only if there is
 * something to put in them. It holds no state and takes its content from the opportunity passed
 * in, returning a fragment so that the surrounding screen lays out the blocks.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Check from "lucide-react-native/icons/check";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import UsersRound from "lucide-react-native/icons/users-round";
import { StyleSheet, View } from "react-native";
import type { ConnectOpportunity } from "../connectRecords";
import { describeKind } from "../labels";
import { PlaceLine } from "../PlaceLine";

/** Details of an opportunity: task, place, format and reasons for the match. */
export function About({ opportunity }: { opportunity: ConnectOpportunity }) {
  const { t, find } = useTranslation();
  const { inks } = useTheme();
  // A missing community drops its card, and so does an empty why list, which would otherwise leave
  // a heading with nothing below. The list itself must be present, since its length is read
  // without a check. Reasons also serve as React keys, so they have to differ from one another.
  const { title, description, locationLabel, community, why } = opportunity;
  return (
    <>
      <View style={styles.about}>
        <Text kind="display">{title}</Text>
        <Text kind="label" tone="accent">
          {describeKind(opportunity, find)}
        </Text>
        <Text selectable>{description}</Text>
        <PlaceLine place={locationLabel} />
      </View>
      {community ? (
        <Card onPress={() => open("ConnectCommunityDetails", { communityId: community.id })}>
          <View style={styles.community}>
            <UsersRound size={20} color={inks.accent} />
            <Text kind="heading" isHeading={false} style={styles.fill}>
              {community.name}
            </Text>
            <ChevronRight size={20} color={inks.accent} />
          </View>
          <Text tone="secondary">{community.description}</Text>
        </Card>
      ) : null}
      {why.length > 0 ? (
        <Card>
          <Text kind="heading">{t("portal.connect.details.why")}</Text>
          {why.map((reason) => (
            <View key={reason} style={styles.reason}>
              <Check size={18} color={inks.accent} style={styles.check} />
              <Text style={styles.fill}>{reason}</Text>
            </View>
          ))}
        </Card>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  about: { gap: 10 },
  community: { flexDirection: "row", alignItems: "center", gap: 10 },
  reason: { flexDirection: "row", gap: 8 },
  check: { marginTop: 3 },
  fill: { flex: 1, minWidth: 0 },
});
