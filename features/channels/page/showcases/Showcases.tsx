/*
 * Lists a channel's showcases under one heading, with a ShowcaseCard for each that loads its own
 * items. Nothing is rendered while the list loads or if it is empty, so the page shows no heading
 * without cards.
 */
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { PartState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { channelService } from "../../channelService";
import { channelsKeys } from "../../channelsQueries";
import { Section } from "../Section";
import { ShowcaseCard } from "./ShowcaseCard";

/** The channel's showcases of products and services. Most channels have none. */
export function Showcases({ channelId }: { channelId: number }) {
  const { t } = useTranslation();
  const query = useRead({
    queryKey: channelsKeys.showcases(useUserId(), channelId),
    queryFn: () => channelService.listShowcases(channelId),
  });
  const title = t("portal.channelPage.showcases.title");
  // A failed refetch can leave earlier data in place. The cards then stay, and the error appears
  // only if there is nothing else to show.
  if (query.isError && !query.data)
    return (
      <Section title={title}>
        <PartState query={query} />
      </Section>
    );
  // Covers undefined as well as an empty list.
  if (!query.data?.length) return null;
  return (
    <>
      <Text kind="heading">{title}</Text>
      {query.data.map((showcase) => (
        <ShowcaseCard key={showcase.ID} channelId={channelId} showcase={showcase} />
      ))}
    </>
  );
}
