/*
 * Shows the catalogue of services as a paged list below the banner. The category and the search
 * text are kept here and passed to the feed query, so the circles and the search field only report
 * changes and the query does the filtering. Shortcuts, search and categories make up the list's
 * header. Pressing a card opens that service's details.
 */
import { GodModeStatusBanner } from "core/godMode/GodModeStatusBanner";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { FEATURE_FLAGS } from "core/query/featureFlags";
import { Button } from "core/ui/Button";
import { PagedList } from "core/ui/PagedList";
import { SearchField } from "core/ui/SearchField";
import { Empty } from "core/ui/states";
import { useColumns } from "core/ui/useColumns";
import Search from "lucide-react-native/icons/search";
import { useState } from "react";
import { ServicesScreen, useIsReduced } from "../ServicesScreen";
import { useServicesFeedQuery } from "../servicesQueries";
import { Banner } from "./Banner";
import { CategoryCircles } from "./CategoryCircles";
import { ServiceCard } from "./ServiceCard";
import { ServiceSkeletons } from "./ServiceSkeletons";
import { Shortcuts } from "./Shortcuts";

/** Catalogue of services. */
export default function ServicesHomeScreen() {
  const { t } = useTranslation();
  // Matches the first value offered by `CategoryCircles`, so that circle is highlighted at the
  // start.
  const [category, setCategory] = useState("all");
  const [search, setSearch] = useState("");
  const feed = useServicesFeedQuery({ category, search });
  // Switches the cards, the placeholders and the column count together. It is also the list's key,
  // so a change mounts a new list instead of turning tiles into rows in place. The category and
  // the search text survive this, because they are kept outside the list.
  const isReduced = useIsReduced();
  const columns = useColumns();
  return (
    <ServicesScreen header={<Banner />}>
      <GodModeStatusBanner />
      <PagedList
        key={String(isReduced)}
        query={feed}
        items={feed.data}
        isFast={FEATURE_FLAGS.flashlistServices}
        columns={isReduced ? undefined : columns}
        gap={14}
        renderItem={(service) => (
          <ServiceCard
            service={service}
            compact={isReduced}
            onPress={({ id }) => open("ServiceDetail", { serviceId: id })}
          />
        )}
        header={
          <>
            <Shortcuts />
            <SearchField
              value={search}
              onSearch={setSearch}
              placeholder={t("portal.servicesHome.searchPlaceholder")}
            />
            <CategoryCircles value={category} onChange={setCategory} />
          </>
        }
        loading={<ServiceSkeletons compact={isReduced} />}
        empty={<NothingFound />}
      />
    </ServicesScreen>
  );
}

/**
 * Shown for an empty search and an empty category alike, so its texts can't refer to either. The
 * button offers to create a service instead.
 */
function NothingFound() {
  const { t } = useTranslation();
  return (
    <Empty
      icon={Search}
      title={t("portal.servicesHome.empty.title")}
      body={t("portal.servicesHome.empty.subtitle")}
    >
      <Button
        kind="secondary"
        title={t("portal.servicesHome.empty.create")}
        onPress={() => open("CreateService")}
      />
    </Empty>
  );
}
