/*
 * Shows one community as a card with its name, a caption from useCommunityLine and at most two
 * lines of description. Pressing the card opens the details page, which receives only the id.
 */
import { open } from "core/navigation/open";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useCommunityLine } from "../community/useCommunityLine";
import type { ConnectCommunity } from "../connectRecords";

export function CommunityCard({ community }: { community: ConnectCommunity }) {
  const { id, name, description } = community;
  const line = useCommunityLine(community);
  return (
    <Card onPress={() => open("ConnectCommunityDetails", { communityId: id })}>
      <Text kind="heading" isHeading={false} lines={2}>
        {name}
      </Text>
      <Text kind="caption" tone="secondary">
        {line}
      </Text>
      <Text lines={2}>{description}</Text>
    </Card>
  );
}
