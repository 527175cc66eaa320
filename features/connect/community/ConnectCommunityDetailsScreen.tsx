/*
 * Loads one community with its opportunities and shows them as a page. The result of the read
 * decides between three outcomes: the page itself, a notice that the community is missing, or the
 * state of the read. `About` builds the upper part from the community record, and each opportunity
 * becomes a `RelatedCard` that leads to its own details screen.
 */
import { isGone } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Card } from "core/ui/Card";
import { Section } from "core/ui/Section";
import { Empty, ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import UsersRound from "lucide-react-native/icons/users-round";
import { StyleSheet, View } from "react-native";
import { ConnectScreen } from "../ConnectScreen";
import { connectKeys } from "../connectQueries";
import type { ConnectCommunity, ConnectOpportunity } from "../connectRecords";
import { connectService } from "../connectService";
import { describeKind } from "../labels";
import { useCommunityLine } from "./useCommunityLine";

export default function ConnectCommunityDetailsScreen({ communityId }: { communityId: number }) {
  const { t } = useTranslation();
  // The key extends `connectKeys.all`, for example [7, "connect", "community", 12] for user 7, so
  // invalidating that prefix reaches this page as well, and users don't share an entry.
  const page = useRead({
    queryKey: [...connectKeys.all(useUserId()), "community", communityId],
    queryFn: () => connectService.getCommunity(communityId),
  });
  const { community, opportunities = [] } = page.data ?? {};
  // Two cases mean that the community doesn't exist: an answer without one, and an error that
  // `isGone` recognizes. Loading and other failures go to `ReadState`, so they aren't reported as
  // a missing community.
  if (!community)
    return (
      <ConnectScreen>
        {page.data || isGone(page.error) ? (
          <Empty icon={UsersRound} title={t("portal.connect.community.missing")} />
        ) : (
          <ReadState query={page} />
        )}
      </ConnectScreen>
    );
  return (
    <ConnectScreen name={community.name} scroll>
      <About community={community} />
      <Section title={t("portal.connect.community.related")}>
        {opportunities.map((opportunity) => (
          <RelatedCard key={opportunity.id} opportunity={opportunity} />
        ))}
      </Section>
    </ConnectScreen>
  );
}

function About({ community }: { community: ConnectCommunity }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const line = useCommunityLine(community);
  // A flag that is off leaves `false` here, and the status may be an empty text; both are skipped
  // below. The text is also the React key, so the badges of one community must differ in wording.
  const badges = [
    community.newcomerFriendly && t("portal.connect.labels.newcomerFriendly"),
    community.mentorAvailable && t("portal.connect.labels.mentor"),
    community.verificationStatus,
  ];
  return (
    <View style={styles.about}>
      <Text kind="display">{community.name}</Text>
      <Text kind="label" tone="accent">
        {line}
      </Text>
      <Text selectable>{community.description}</Text>
      <View style={styles.badges}>
        {badges.map((badge) =>
          badge ? (
            <View key={badge} style={[styles.badge, { backgroundColor: colors.accentSoft }]}>
              <Text kind="label" tone="accent">
                {badge}
              </Text>
            </View>
          ) : null,
        )}
      </View>
    </View>
  );
}

function RelatedCard({ opportunity }: { opportunity: ConnectOpportunity }) {
  const { find } = useTranslation();
  const { id, title, description } = opportunity;
  return (
    <Card onPress={() => open("ConnectOpportunityDetails", { opportunityId: id })}>
      <Text kind="heading" isHeading={false} lines={3}>
        {title}
      </Text>
      <Text kind="caption" tone="secondary">
        {describeKind(opportunity, find, false)}
      </Text>
      <Text lines={2}>{description}</Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  about: { gap: 10 },
  badges: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  badge: { paddingHorizontal: 12, paddingVertical: 5, borderRadius: 14 },
});
