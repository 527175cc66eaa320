/*
 * Builds the search screen around one useSearch object, which the list head and the sheets receive
 * and change. A search changes search.asked, this changes the candidates query, and the list shows
 * the new result. Edits that haven't been applied stay in search.filters and don't touch the list.
 * Sheets and the compatibility window are drawn on top, according to two pieces of local state.
 */
import { useTradition } from "core/godMode/useTradition";
import { useRead } from "core/query/useRead";
import { ProtectedScreen } from "core/session/ProtectedScreen";
import { useUser } from "core/session/UserProvider";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Look } from "core/ui/useTheme";
import { useState } from "react";
import { useWindowDimensions } from "react-native";
import { DatingCandidateCard } from "../card/DatingCandidateCard";
import { candidatesQuery } from "../datingQueries";
import { CompatibilityModal } from "../meeting/CompatibilityModal";
import { Banner, Ground } from "./Banner";
import { CountsSheet } from "./CountsSheet";
import { countFilters } from "./candidateFilters";
import { FilterSheet } from "./FilterSheet";
import { ListHead } from "./ListHead";
import { MoreSheet } from "./MoreSheet";
import { NoCandidates } from "./NoCandidates";
import { PreviewSheet } from "./PreviewSheet";
import { useSearch } from "./useSearch";

/**
 * One value for all sheets, so at most one is open. Opening the preview from the "more" sheet
 * replaces that sheet without a separate close.
 */
type Layer = "counts" | "filters" | "more" | "preview";

/** Dating section: search results, with everything that opens from there. */
export default function DatingScreen() {
  return (
    <ProtectedScreen requireCompleteProfile>
      <Look value="roleGround">
        <Discovery />
      </Look>
    </ProtectedScreen>
  );
}

/**
 * Separate from DatingScreen so that its hooks run only when ProtectedScreen renders its content,
 * and so that it lies inside Look.
 */
function Discovery() {
  const { user } = useUser();
  const tradition = useTradition();
  const search = useSearch();
  // Taken from the asked filters, not the edited ones, so the cards match the list that was
  // requested.
  const { mode } = search.asked;
  const [layer, setLayer] = useState<Layer>();
  // ID of the person being compared, held apart from the layer because it opens from a card. The
  // window finds the candidate in the current list, and gets undefined if a reload has removed
  // that person.
  const [compared, setCompared] = useState<number>();
  const candidates = useRead(candidatesQuery(user?.ID, tradition, search.asked));
  const close = () => setLayer(undefined);
  // Counts what the list was asked for, so the number doesn't move while someone is still editing.
  // Each age counts for itself: a city with the ages 25 and 40 gives 3.
  const filterCount = countFilters(search.asked);
  return (
    <Screen backdrop={<Ground />} header={<Banner onCounts={() => setLayer("counts")} />}>
      <PagedList
        query={candidates}
        items={candidates.data}
        renderItem={(candidate) => (
          <DatingCandidateCard item={candidate} mode={mode} onCheckCompatibility={setCompared} />
        )}
        columns={useCardColumns()}
        gap={16}
        header={
          <ListHead
            search={search}
            filterCount={filterCount}
            onFilter={() => setLayer("filters")}
            onMore={() => setLayer("more")}
          />
        }
        empty={<NoCandidates search={search} />}
      />
      {layer === "counts" ? <CountsSheet search={search} onClose={close} /> : null}
      {layer === "filters" ? <FilterSheet search={search} onClose={close} /> : null}
      {layer === "more" ? <MoreSheet onPreview={() => setLayer("preview")} onClose={close} /> : null}
      {layer === "preview" ? <PreviewSheet mode={mode} onClose={close} /> : null}
      {compared ? (
        <CompatibilityModal
          candidateId={compared}
          candidate={candidates.data?.find(({ ID }) => ID === compared)}
          onClose={() => setCompared(undefined)}
        />
      ) : null}
    </Screen>
  );
}

/** Undefined for a single column, as on phones. */
function useCardColumns(): number | undefined {
  // Each column needs at least 360 points. A width of 390 gives 1 and so undefined, 800 gives 2
  // and 1100 gives 3. The value follows the window, for instance when a tablet is turned.
  const columns = Math.floor(useWindowDimensions().width / 360);
  return columns > 1 ? columns : undefined;
}
