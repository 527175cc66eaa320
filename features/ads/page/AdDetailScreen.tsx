/*
 * Loads one ad by its id and shows it, or shows why it can't be shown. AdDetailScreen chooses
 * between a notice that the ad is gone, the loaded page and the loading or failure state. AdPage
 * receives only an ad that has arrived and lays out its parts. Whether the ad belongs to the
 * current user is worked out once there and decides which actions are offered.
 */
import { isGone } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { useUserId } from "core/session/UserProvider";
import { Gallery } from "core/ui/Gallery";
import { Empty, ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { FestivalPart } from "features/festivals";
import ImageIcon from "lucide-react-native/icons/image";
import SearchX from "lucide-react-native/icons/search-x";
import { StyleSheet, View } from "react-native";
import type { Ad } from "../adRecords";
import { useAd } from "../adsQueries";
import { SaffronScreen } from "../SaffronScreen";
import { AdHead } from "./AdHead";
import { AuthorCard } from "./AuthorCard";
import { MessageButton } from "./MessageButton";
import { PageButtons } from "./PageButtons";

export default function AdDetailScreen({ adId }: { adId: number }) {
  const { t } = useTranslation();
  const ad = useAd(adId);
  // Comes before the data check, so an ad reported as gone is not shown even if data for it is
  // still held.
  if (isGone(ad.error))
    return (
      <SaffronScreen title={t("ads.title")}>
        <Empty icon={SearchX} title={t("ads.detail.notFound")} />
      </SaffronScreen>
    );
  // Data wins over any other error, so a failed reload leaves the page readable.
  if (ad.data) return <AdPage ad={ad.data} />;
  return (
    <SaffronScreen title={t("ads.title")}>
      <ReadState query={ad} failedText={t("ads.detail.loadFailed")} />
    </SaffronScreen>
  );
}

function AdPage({ ad }: { ad: Ad }) {
  const { t } = useTranslation();
  // Owners get no message button here, and PageButtons leaves out reporting for them.
  const isOwn = ad.userId === useUserId();
  const pictures = ad.photos.map(({ photoUrl }) => photoUrl);
  // The gallery is 300 high with at least one picture and shrinks to 120 when there is none.
  return (
    <SaffronScreen
      title={t("ads.title")}
      name={ad.title}
      scroll
      footer={isOwn ? undefined : <MessageButton adId={ad.ID} />}
    >
      <Gallery
        pictures={pictures}
        name={ad.title}
        height={pictures.length > 0 ? 300 : 120}
        icon={ImageIcon}
      />
      <AdHead ad={ad} />
      {ad.category === "events" ? <FestivalPart festival={ad} /> : null}
      <View style={styles.part}>
        <Text kind="heading">{t("ads.create.description")}</Text>
        <Text selectable>{ad.description}</Text>
      </View>
      {ad.author ? <AuthorCard author={ad.author} postedAt={ad.CreatedAt} /> : null}
      <PageButtons ad={ad} isOwn={isOwn} />
    </SaffronScreen>
  );
}

const styles = StyleSheet.create({ part: { gap: 8 } });
