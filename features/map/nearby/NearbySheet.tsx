/*
 * Lists the map's points in a sheet with three stops. The parent owns the points, the query and
 * the current stop; only the title is derived here, and a press on a row goes back to the parent
 * together with that row's point.
 */
import { useTranslation } from "core/language/useTranslation";
import type { MapMarker } from "core/map/map.types";
import { PagedList } from "core/ui/PagedList";
import { PeekSheet } from "core/ui/PeekSheet";
import type { ComponentProps } from "react";
import { PointRow } from "./PointRow";

interface Props {
  points: MapMarker[];
  query: ComponentProps<typeof PagedList>["query"];
  /**
   * Index into `stops`, not a height: 0 stands for 0.1.
   */
  stop: number;
  onStop: (stop: number) => void;
  onFocus: (point: MapMarker) => void;
  onRoute: (point: MapMarker) => void;
}

const stops = [0.1, 0.5, 0.9] as const;

/** List of the points on the map, nearest first. */
export function NearbySheet({ points, query, stop, onStop, onFocus, onRoute }: Props) {
  const { t } = useTranslation();
  // Shows no count while it is unknown: during loading and after a failure.
  const isKnown = points.length > 0 || !(query.isPending || query.isError);
  const name = t("map.near_objects");
  // The failure is named only at the lowest stop, and the plain name stays at the others. If there
  // are points despite a failed query, the title shows their count instead.
  const unknown = query.isError && stop === 0 ? t("app.failed") : name;
  return (
    <PeekSheet
      title={isKnown ? `${name} (${points.length})` : unknown}
      stops={stops}
      stop={stop}
      onStop={onStop}
    >
      {(hidden) => (
        <PagedList
          query={query}
          items={points}
          keyOf={({ type, id }) => `${type} ${id}`}
          renderItem={(point) => (
            <PointRow point={point} onFocus={() => onFocus(point)} onRoute={() => onRoute(point)} />
          )}
          emptyText={t("map.no_markers_visible")}
          gap={4}
          endSpace={hidden + 24}
        />
      )}
    </PeekSheet>
  );
}
