/*
 * Loads the feed for the given filters and shows it as one scrolling list under the hero. The list
 * mixes opportunities, a section title and communities, so listCards turns the feed into ready
 * elements and PagedList only has to place them. Hero and the opportunity count sit in the header
 * and read the same query.
 */
import { useTranslation } from "core/language/useTranslation";
import { PagedList } from "core/ui/PagedList";
import { Empty } from "core/ui/states";
import HeartHandshake from "lucide-react-native/icons/heart-handshake";
import { StyleSheet, View } from "react-native";
import { ConnectScreen } from "../ConnectScreen";
import { useConnectFeed } from "../connectQueries";
import type { ConnectFeed } from "../connectRecords";
import type { ConnectFeedFilters } from "../routes";
import { CommunityCard } from "./CommunityCard";
import { FeedSkeleton } from "./FeedSkeleton";
import { CommunitiesTitle, OpportunitiesTitle } from "./FeedTitles";
import { Hero } from "./Hero";
import { OpportunityCard } from "./OpportunityCard";

/**
 * Shared constant, so a screen opened without filters passes the same object to useConnectFeed on
 * each render.
 */
const noFilters: ConnectFeedFilters = {};

/** Feed of opportunities, best match first, and communities. */
export default function ConnectHomeScreen({ filters = noFilters }: { filters?: ConnectFeedFilters }) {
  const feed = useConnectFeed(filters);
  // The items stay undefined until data arrives, which differs from a loaded feed. The city comes
  // from the filters first and then from the profile, so an empty filter city falls back too.
  return (
    <ConnectScreen>
      <PagedList
        query={feed}
        items={feed.data && listCards(feed.data)}
        keyOf={({ key }) => String(key)}
        renderItem={(card) => card}
        gap={14}
        header={
          <View style={styles.head}>
            <Hero filters={filters} city={filters.city || feed.data?.profile?.city} />
            <OpportunitiesTitle count={feed.data?.opportunities.length} />
          </View>
        }
        loading={<FeedSkeleton />}
      />
    </ConnectScreen>
  );
}

/**
 * The element keys double as list keys through keyOf. The prefixes keep them unique when both
 * kinds share an id: "opportunity 7" and "community 7". The communities title is added even when
 * there are no communities.
 */
const listCards = ({ opportunities, communities }: ConnectFeed) => [
  ...opportunities.map((opportunity) => (
    <OpportunityCard key={`opportunity ${opportunity.id}`} opportunity={opportunity} />
  )),
  ...(opportunities.length > 0 ? [] : [<NoMatches key="none" />]),
  <CommunitiesTitle key="communities" />,
  ...communities.map((community) => (
    <CommunityCard key={`community ${community.id}`} community={community} />
  )),
];

function NoMatches() {
  const { t } = useTranslation();
  return (
    <Empty
      icon={HeartHandshake}
      title={t("portal.connect.empty.title")}
      body={t("portal.connect.empty.subtitle")}
    />
  );
}

const styles = StyleSheet.create({ head: { gap: 20 } });
