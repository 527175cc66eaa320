/*
 * Shows three profile counts in a sheet: all, those of the user's city and the new ones. The
 * counts come from statsQuery, and a press on a tile closes the sheet and passes filter changes to
 * the shared search, which reloads the list behind it. Until the counts are there, PartState
 * stands in for the tiles.
 */
import { useTradition } from "core/godMode/useTradition";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { useRead } from "core/query/useRead";
import { useUser } from "core/session/UserProvider";
import { Card } from "core/ui/Card";
import { Sheet } from "core/ui/Sheet";
import { PartState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import { statsQuery } from "../datingQueries";
import type { Search } from "./useSearch";

interface Props {
  search: Search;
  onClose: () => void;
}

/** Number of profiles. Each number opens a search for the people it counts. */
export function CountsSheet({ search: { filters, search }, onClose }: Props) {
  const { t } = useTranslation();
  const { user } = useUser();
  const names = usePlaceNames();
  const tradition = useTradition();
  // An empty city becomes undefined, so that it counts as no city instead of a city named "".
  const stats = useRead(statsQuery(user?.ID, tradition, user?.city || undefined));
  const city = user?.city ?? "";
  // Builds a press handler, so it is called while rendering and acts only on the press. Without
  // changes the sheet just closes, as for the city tile of a user who has no city. The changes are
  // merged into the edited filters, so those not named, such as the ages, stay in force.
  const go = (changes?: Parameters<typeof search>[0]) => () => {
    onClose();
    if (changes) search(changes);
  };
  // The tile for new profiles is a switch. If isNew is off, it turns it on and clears the city; if
  // it is on, it only turns it off and leaves the city alone.
  const counts = stats.data;
  return (
    <Sheet title={t("dating.totalProfiles")} onClose={onClose}>
      {counts ? (
        <View style={styles.tiles}>
          <Tile count={counts.total} name={t("dating.total")} onPress={go({ city: "", isNew: false })} />
          <Tile
            count={counts.city}
            name={`${t("dating.in")} ${names.city(city)}`}
            onPress={go(city ? { city, isNew: false } : undefined)}
          />
          <Tile
            count={counts.new}
            name={t("dating.new24h")}
            onPress={go(filters.isNew ? { isNew: false } : { city: "", isNew: true })}
          />
        </View>
      ) : (
        <PartState query={stats} />
      )}
    </Sheet>
  );
}

/**
 * The tiles have equal flex, so the three share the row evenly whatever the length of their names.
 */
function Tile({ count, name, onPress }: { count: number; name: string; onPress: () => void }) {
  return (
    <Card onPress={onPress} style={styles.tile}>
      <Text kind="title" tone="accent">
        {count}
      </Text>
      <Text kind="caption" tone="secondary" align="center">
        {name}
      </Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: "row", gap: 10 },
  tile: { flex: 1, alignItems: "center", gap: 4, paddingHorizontal: 4 },
});
