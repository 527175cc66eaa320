/*
 * Lists the user's saved people and opens the stored compatibility reading of a tapped one. The
 * list comes from favoritesQuery, keyed by the signed-in user, and each row is a FavoriteCard.
 * Tapping a card puts its record into the screen's state, which mounts SavedReading as a dialog
 * over the list; closing clears that state. Removal runs inside the card and invalidates the same
 * query key, which is how the list learns that it has changed.
 */
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Avatar } from "core/ui/Avatar";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { DialogCard } from "core/ui/DialogCard";
import { IconButton } from "core/ui/IconButton";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { showFailure } from "core/ui/showFailure";
import { Empty } from "core/ui/states";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { useOptionTitle } from "features/account";
import Heart from "lucide-react-native/icons/heart";
import Trash2 from "lucide-react-native/icons/trash-2";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { favoritesQuery } from "../datingQueries";
import type { DatingFavorite } from "../datingRecords";
import { datingService } from "../datingService";

/** People whom the user has saved, with their compatibility readings. */
export default function DatingFavoritesScreen() {
  const { t } = useTranslation();
  const favorites = useRead(favoritesQuery(useUserId()));
  // Holds the record itself, not its position, so an open dialog keeps showing the same person
  // when the list reloads or gets shorter. Undefined means that no dialog is open.
  const [opened, setOpened] = useState<DatingFavorite>();
  return (
    <Screen title={t("dating.favoritesTitle")}>
      <PagedList
        query={favorites}
        items={favorites.data}
        renderItem={(favorite) => <FavoriteCard favorite={favorite} onOpen={() => setOpened(favorite)} />}
        empty={<Empty icon={Heart} title={t("dating.noFavorites")} />}
      />
      {opened ? <SavedReading favorite={opened} onClose={() => setOpened(undefined)} /> : null}
    </Screen>
  );
}

/**
 * Owns its removal action, so the busy state appears on this row's button while the other rows
 * stay usable. Opening is left to the parent, because one dialog serves the whole list.
 */
function FavoriteCard({ favorite, onOpen }: { favorite: DatingFavorite; onOpen: () => void }) {
  const { t } = useTranslation();
  const { inks } = useTheme();
  const places = usePlaceNames();
  const titleOf = useOptionTitle();
  // The tradition is stored under the field name madh and renamed here. It is an option value,
  // which titleOf turns into a readable title; the city likewise goes through places.city. Empty
  // results are filtered out before joining, so a person with just a city gets no stray bullet.
  const { spiritualName, madh: tradition, city, avatarUrl } = favorite.candidate;
  // Takes the ID of the favorite record, not that of the candidate inside it. The two are
  // different numbers, and removeFavorite works on the saved record.
  const removing = useAction(() => datingService.removeFavorite(favorite.ID), {
    invalidates: [favoritesQuery(useUserId()).queryKey],
    onFailure: (error) => showFailure(error, "dating.favoriteDeleteError"),
  });
  return (
    <View>
      <Card onPress={onOpen} style={styles.card}>
        <Avatar name={spiritualName} url={avatarUrl} size={64} />
        <View style={styles.person}>
          <Text kind="strong" lines={2}>
            {spiritualName}
          </Text>
          <Text kind="label" tone="secondary" lines={2}>
            {[titleOf(tradition), places.city(city)].filter(Boolean).join(" • ")}
          </Text>
        </View>
      </Card>
      {/* Beside the card, not inside it: screen readers can't find a button within a button. */}
      <View style={styles.remove}>
        <IconButton
          icon={Trash2}
          label={`${t("dating.removeFromFavorites")}: ${spiritualName}`}
          color={inks.danger}
          busy={removing.isRunning}
          onPress={removing.run}
        />
      </View>
    </View>
  );
}

/**
 * Shows the text that was stored with the favorite and requests nothing, so it opens at once and
 * the reading stays as it was when saved.
 */
function SavedReading({ favorite, onClose }: { favorite: DatingFavorite; onClose: () => void }) {
  const { t } = useTranslation();
  // The score is text, despite its name. A favorite with an empty or absent reading gets the
  // notice instead of a blank dialog.
  const { candidate, compatibilityScore } = favorite;
  return (
    <DialogCard title={t("dating.analysisFor", { name: candidate.spiritualName })} onClose={onClose}>
      <ScrollView style={styles.reading}>
        {compatibilityScore ? (
          <Text selectable>{compatibilityScore}</Text>
        ) : (
          <Text tone="secondary" align="center">
            {t("dating.noSavedAnalysis")}
          </Text>
        )}
      </ScrollView>
      <Button kind="secondary" title={t("dating.close")} onPress={onClose} />
    </DialogCard>
  );
}

/**
 * The remove button floats over the card, so the card's right padding of 60 keeps names from
 * running under it: 10 for the button's offset from the edge, which leaves 50 for the button and a
 * gap. Change these numbers together. Zero top and bottom stretch the wrapper to the card's
 * height, so that justifyContent can centre the button.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: 14, padding: 12, paddingRight: 60 },
  person: { flex: 1, gap: 2 },
  remove: { position: "absolute", right: 10, top: 0, bottom: 0, justifyContent: "center" },
  reading: { flexShrink: 1 },
});
