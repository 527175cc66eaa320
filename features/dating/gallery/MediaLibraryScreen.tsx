/*
 * Shows one person's photos as a grid of three columns, with a full-screen viewer for the tapped
 * one. The photos are read once and feed both the grid and the viewer, which finds its picture by
 * index in the same array. For the owner, an extra tile that adds a photo follows the pictures,
 * and the header has a button for the same action. Both share one useAddPhoto instance, so they
 * turn busy together.
 */
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { column } from "core/ui/column";
import { Header } from "core/ui/Header";
import { PagedList } from "core/ui/PagedList";
import { PictureViewer } from "core/ui/PictureViewer";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import { Text } from "core/ui/Text";
import Images from "lucide-react-native/icons/images";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { datingKeys } from "../datingKeys";
import type { MediaPhoto } from "../datingRecords";
import { datingService } from "../datingService";
import { AddTile, PhotoTile } from "./PhotoTile";
import { useAddPhoto } from "./useAddPhoto";

interface Props {
  /** Owner of the photos. */
  userId: number;
  /**
   * Hides the adding and editing controls even when the owner is looking.
   */
  readOnly?: boolean;
}

/** Photos of a dating profile. The owner manages them here, others can only look at them. */
export default function MediaLibraryScreen({ userId: owner, readOnly }: Props) {
  const { t } = useTranslation();
  const userId = useUserId();
  // The key holds the viewer as well as the owner, so two accounts on one device don't share a
  // cached gallery.
  const photos = useRead({
    queryKey: datingKeys.photos(userId, owner),
    queryFn: () => datingService.getPhotos(owner),
  });
  // Index of the photo in the viewer, or undefined when it is closed. Compare it with undefined
  // and not by truthiness, since 0 is the first photo.
  const [shown, setShown] = useState<number>();
  // Looked up again on each render, so if the list shrinks below the index, the result is
  // undefined and the viewer disappears instead of failing.
  const shownPhoto = shown === undefined ? undefined : photos.data?.[shown];
  const add = useAddPhoto(owner);
  const isOwn = owner === userId && !readOnly;
  // Tells a loaded, non-empty list from one that is loading or empty. The grid gets the tiles only
  // in that case. With no photos, an owner's tiles would still hold the add tile, the list would
  // count one item, and the empty state with its invitation would not appear.
  const hasPhotos = photos.data !== undefined && photos.data.length > 0;
  // The add tile comes last, so the index of a photo here equals its index in photos.data, which
  // the viewer relies on. With 5 photos the owner gets 6 items, and index 5 is the add tile. It is
  // recognised by object identity, not by its ID, so this must be the same addTile object that
  // renderItem compares with.
  const tiles: (MediaPhoto | typeof addTile)[] = [...(photos.data ?? []), ...(isOwn ? [addTile] : [])];

  return (
    <Screen
      header={
        <Header
          title={t("dating.media")}
          actions={
            isOwn ? (
              <Button
                kind="quiet"
                title={t("common.add")}
                onPress={add.run}
                busy={add.isRunning}
                style={styles.add}
              />
            ) : undefined
          }
        />
      }
    >
      <View style={styles.grid}>
        <PagedList
          query={photos}
          items={hasPhotos ? tiles : photos.data}
          columns={3}
          gap={12}
          inset={12}
          header={
            isOwn && photos.data ? (
              <Text kind="caption" tone="secondary" align="center">
                {t("dating.longPressOptions")}
              </Text>
            ) : undefined
          }
          renderItem={(photo, index) =>
            photo === addTile ? (
              <AddTile onPress={add.run} busy={add.isRunning} />
            ) : (
              <PhotoTile
                photo={photo as MediaPhoto}
                number={index + 1}
                isOwn={isOwn}
                onPress={() => setShown(index)}
              />
            )
          }
          empty={
            <Empty
              icon={Images}
              title={t("dating.noMediaYet")}
              body={t(isOwn ? "dating.addFirstPhoto" : "dating.noPhotos")}
            >
              {isOwn ? (
                <View style={styles.first}>
                  <AddTile onPress={add.run} busy={add.isRunning} />
                </View>
              ) : null}
            </Empty>
          }
        />
      </View>
      {shownPhoto && shown !== undefined ? (
        <PictureViewer
          source={datingService.getMediaUrl(shownPhoto.url)}
          label={t("dating.photo", { number: shown + 1 })}
          onClose={() => setShown(undefined)}
        />
      ) : null}
    </Screen>
  );
}

/** Shown after the photos. */
const addTile = { ID: 0 } as const;

/**
 * An AddTile takes the full width of its parent, so the one in the empty state needs a wrapper of
 * fixed width to stay tile-sized.
 */
const styles = StyleSheet.create({
  add: { minHeight: 44, paddingHorizontal: 12 },
  grid: { flex: 1, ...column },
  first: { width: 120 },
});
