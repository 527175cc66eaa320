/*
 * Stacks a person's card from layers: the photo, the press zones over it, the panel with facts and
 * button, and finally the bars and the top buttons. `usePhotos` holds the position that the photo
 * layers share: a press on a zone changes it, and picture and bars follow. The order of the
 * children matters, because later siblings are drawn above earlier ones and receive presses first.
 * That is why the panel, the bars and the top row have `pointerEvents` settings.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Blur } from "core/ui/Blur";
import { MaxFontScale } from "core/ui/Text";
import { CardName } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import { Platform, StyleSheet, View } from "react-native";
import { type DatingCandidate, type DatingMode, isWoman } from "../datingRecords";
import { CompareButton } from "./CompareButton";
import { Facts } from "./Facts";
import { Photo, PhotoBars, PhotoZones } from "./Photo";
import { FavoriteButton, ShareButton } from "./TopButtons";
import { usePhotos } from "./usePhotos";

interface Props {
  item: DatingCandidate;
  mode: DatingMode;
  /** Shows the user's own card, on which only the photos react to a press. */
  isPreview?: boolean;
  /**
   * Receives the candidate's `ID`. Without this callback the compare button is still shown, but a
   * press has no effect.
   */
  onCheckCompatibility?: (candidateId: number) => void;
}

/** Card of a person: photos with the most important facts above them. */
export function DatingCandidateCard({ item, mode, isPreview, onCheckCompatibility }: Props) {
  const { t } = useTranslation();
  const { ID, spiritualName, avatarUrl } = item;
  // Falls back from the photos to the avatar, and then to an empty list. With no photos and the
  // avatar "a.jpg" the count is 1, so the bars stay hidden and the photos don't cycle.
  const urls = item.photos.length > 0 ? item.photos.map(({ url }) => url) : avatarUrl ? [avatarUrl] : [];
  const photos = usePhotos(urls.length);
  const { colors } = useTheme();
  // Undefined in the preview, which disables the middle zone and leaves the right one without a
  // gallery after the last photo.
  const openGallery = isPreview ? undefined : () => open("MediaLibrary", { userId: ID, readOnly: true });
  const name = spiritualName || t(isWoman(item) ? "dating.devoteeWoman" : "dating.devotee");
  // At the last photo `urls[photos.index + 1]` is undefined, so nothing is loaded ahead there.
  return (
    <CardName value={name}>
      <View style={[styles.card, { borderColor: colors.border }]}>
        <Photo url={urls[photos.index]} next={urls[photos.index + 1]} name={name} motion={photos.motion} />
        <PhotoZones photos={photos} count={urls.length} onGallery={openGallery} />
        <View style={styles.panel}>
          {Platform.OS === "ios" ? <Blur amount={15} mode="dark" /> : null}
          <LinearGradient
            colors={["rgba(0,0,0,0)", "rgba(0,0,0,0.7)", "rgba(0,0,0,0.94)"]}
            locations={[0, 0.34, 1]}
            style={[StyleSheet.absoluteFill, styles.veil]}
          />
          <MaxFontScale value={1.2}>
            <Facts item={item} mode={mode} name={name} />
            {isPreview ? null : <CompareButton mode={mode} onPress={() => onCheckCompatibility?.(ID)} />}
          </MaxFontScale>
        </View>
        <PhotoBars count={urls.length} index={photos.index} />
        {isPreview ? null : (
          <View style={styles.top}>
            <ShareButton candidate={item} />
            <FavoriteButton candidateId={ID} />
          </View>
        )}
      </View>
    </CardName>
  );
}

/**
 * `paddingTop` takes precedence over the general `padding`. At the panel's minimum height of 300
 * the veil reaches its opacity of 0.7 at 102 (0.34 × 300), about where the content may begin below
 * the padding of 96.
 */
const styles = StyleSheet.create({
  card: { height: 648, borderRadius: 34, borderWidth: 1, overflow: "hidden", backgroundColor: "#15121C" },
  // Lets presses between the texts through to the photo.
  panel: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    minHeight: 300,
    maxHeight: "100%",
    justifyContent: "flex-end",
    gap: 16,
    paddingTop: 96,
    padding: 20,
    pointerEvents: "box-none",
  },
  veil: { pointerEvents: "none" },
  top: {
    position: "absolute",
    top: 26,
    left: 16,
    right: 16,
    flexDirection: "row",
    justifyContent: "space-between",
    pointerEvents: "box-none",
  },
});
