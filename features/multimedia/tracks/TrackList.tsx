/*
 * Gives the audio and video catalogues their common frame: a titled screen, a header with a banner
 * and the filters, and the list below. The caller owns the query and decides how a track, the
 * loading state and the empty state look.
 */
import { GodModeStatusBanner } from "core/godMode/GodModeStatusBanner";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import type { ReactElement } from "react";
import { StyleSheet, View } from "react-native";
import type { MediaTrack } from "../catalogue/mediaRecords";
import type { useTracks } from "./useTracks";

interface Props {
  title: string;
  /**
   * Taken from the return type of useTracks, so it follows changes there; the import is of the
   * type only.
   */
  query: ReturnType<typeof useTracks>["query"];
  renderItem: (track: MediaTrack) => ReactElement;
  /**
   * Decides the layout too. With columns the gap is 14 and the placeholders are padded by 7 to
   * line up with the cards; without them the gap is 10 and no padding is added.
   */
  columns?: number;
  loading: ReactElement;
  empty: ReactElement;
  /** Search field and filters. */
  children: ReactElement[];
}

/** Screen with filters and a list of tracks. */
export function TrackList({ title, query, renderItem, columns, loading, empty, children }: Props) {
  return (
    <Screen title={title} variant="media">
      <PagedList
        query={query}
        items={query.data}
        columns={columns}
        gap={columns ? 14 : 10}
        renderItem={renderItem}
        header={
          <View style={styles.header}>
            <GodModeStatusBanner />
            {children}
          </View>
        }
        loading={<View style={columns ? styles.besideCards : undefined}>{loading}</View>}
        empty={empty}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  header: { gap: 12 },
  // Each card has half of the gap as its margin.
  besideCards: { paddingHorizontal: 7 },
});
