/*
 * Puts together the cafe overview: a picture banner, a scrolling head with search and sorting, and
 * a paged grid of cards. Sort order and search text live here, because the head changes them and
 * useCafes reads them. A change in the head therefore re-renders the screen, gives a different
 * query and refills the grid, while a press on a card opens that cafe's page by id.
 */
import banner from "assets/cafe_banner_bg.jpg";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr, open } from "core/navigation/open";
import { GridSkeleton } from "core/ui/GridSkeleton";
import { PagedList } from "core/ui/PagedList";
import { PictureHeader } from "core/ui/PictureHeader";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import { useColumns } from "core/ui/useColumns";
import { AssistantChatButton } from "features/chat";
import { BalancePill } from "features/wallet";
import Coffee from "lucide-react-native/icons/coffee";
import { useState } from "react";
import { CafeListCard } from "./CafeListCard";
import { ListHead, type Sort } from "./ListHead";
import { useCafes } from "./useCafes";

/** List of cafes. */
export default function CafeListScreen() {
  const { t } = useTranslation();
  const [sort, setSort] = useState<Sort>("rating");
  const [search, setSearch] = useState("");
  const columns = useColumns();
  // Pages arrive one at a time and are flattened into one list for the grid. Before the first page
  // the items are undefined rather than an empty array, so "not loaded" stays distinct from
  // "nothing found".
  const cafes = useCafes(sort, search);
  return (
    <Screen header={<Banner />}>
      <PagedList
        query={cafes}
        items={cafes.data?.pages.flatMap((page) => page.cafes)}
        renderItem={(cafe) => (
          <CafeListCard cafe={cafe} onPress={() => open("CafeDetail", { cafeId: cafe.id })} />
        )}
        columns={columns}
        isPlain
        gap={12}
        header={<ListHead sort={sort} onSort={setSort} search={search} onSearch={setSearch} />}
        loading={<GridSkeleton />}
        failedText={t("cafe.loadError")}
        empty={<Empty icon={Coffee} title={t("cafe.list.empty")} body={t("cafe.list.emptySubtext")} />}
      />
    </Screen>
  );
}

/**
 * Passed as the screen's header and not the list's, unlike ListHead.
 */
function Banner() {
  const { t } = useTranslation();
  return (
    <PictureHeader
      picture={banner}
      title={t("cafe.list.title")}
      detail={t("cafe.list.subtitle")}
      onBack={() => goBackOr("Portal")}
    >
      <AssistantChatButton size={36} />
      <BalancePill size="small" lightMode />
    </PictureHeader>
  );
}
