/*
 * Loads a stay by its id and shows it as a page with cover, host, details, reviews and a contact
 * bar. The outer component deals with loading, failure and a stay that doesn't exist, and hands
 * over to `StayPage` once there is a record. `StayPage` compares the host with the current user,
 * and the result decides about the edit action and, through `StayReviews`, about writing a review.
 */
import { isGone } from "core/api/failure";
import { share } from "core/files/shareAndSave";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { goBackOr, open } from "core/navigation/open";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Screen } from "core/ui/Screen";
import { Empty, ReadState } from "core/ui/states";
import House from "lucide-react-native/icons/house";
import Pencil from "lucide-react-native/icons/pencil";
import Share2 from "lucide-react-native/icons/share-2";
import { StyleSheet } from "react-native";
import { coverOverlap } from "../page/Cover";
import { CoverPage } from "../page/CoverPage";
import { PersonCard } from "../page/PersonCard";
import type { Shelter } from "../shelterRecords";
import { useShelter } from "../travelQueries";
import { Amenities } from "./Amenities";
import { ContactBar } from "./ContactBar";
import { Description } from "./Description";
import { HouseRules } from "./HouseRules";
import { SevaBox } from "./SevaBox";
import { StayCover } from "./StayCover";
import { StayReviews } from "./StayReviews";

/** Details of a stay, for guests and its host. */
export default function ShelterDetailScreen({ shelterId }: { shelterId: number }) {
  const { t } = useTranslation();
  const shelter = useShelter(shelterId);
  // Data is checked before the error, so a stay that is already loaded stays on screen when a
  // later refresh fails. Below this line there is no record: an id of 0 or an error that `isGone`
  // recognises leads to the empty state with a way back to the stays, and everything else to
  // `ReadState`.
  if (shelter.data) return <StayPage shelter={shelter.data} refresh={shelter.refetch} />;
  return (
    <Screen title="" name={t("travel.home.stays")}>
      {!shelterId || isGone(shelter.error) ? (
        <Empty icon={House} title={t("travel.stay.notFound")}>
          <Button kind="secondary" title={t("travel.stay.toStays")} onPress={() => goBackOr("TravelHome")} />
        </Empty>
      ) : (
        <ReadState query={shelter} failedText={t("travel.stay.failed")} />
      )}
    </Screen>
  );
}

interface PageProps {
  shelter: Shelter;
  refresh: () => Promise<{ isSuccess: boolean }>;
}

/**
 * Being a component of its own lets its hooks rely on a loaded stay. In the screen above they
 * would have to come before the early return and cope with missing data.
 */
function StayPage({ shelter, refresh }: PageProps) {
  const { t } = useTranslation();
  const names = usePlaceNames();
  const { id, title, host, hostId } = shelter;
  // The ids must be of the same type, as the strict comparison doesn't convert them.
  const isOwn = hostId === useUserId();
  const place = names.place(shelter);
  // The message has the title on its first line and the place on its second.
  const sharing = useAction(() => share({ message: `${title}\n${place}` }));
  const edit = {
    icon: Pencil,
    label: t("common.edit"),
    // Passing the id makes `CreateShelterScreen` edit this stay; without it, the screen would
    // create a new one.
    onPress: () => open("CreateShelter", { shelterId: id }),
  };
  // Goes through `useAction` instead of calling `share` directly. The host gets this action after
  // the edit action, others get it alone.
  const handOn = { icon: Share2, label: t("chat.share"), onPress: sharing.run };
  return (
    <CoverPage
      title={title}
      actions={isOwn ? [edit, handOn] : [handOn]}
      cover={<StayCover shelter={shelter} place={place} />}
      footer={<ContactBar shelter={shelter} />}
      onRefresh={refresh}
    >
      <PersonCard
        title={t("travel.stay.host")}
        fallbackName={t("travel.stay.user")}
        userId={hostId}
        person={host}
        style={styles.host}
      />
      <Description shelter={shelter} />
      <Amenities amenities={shelter.amenities} />
      <HouseRules shelter={shelter} />
      <SevaBox shelter={shelter} />
      <StayReviews shelterId={id} isOwn={isOwn} />
    </CoverPage>
  );
}

/**
 * The first 16 cancels the page's own spacing, and `coverOverlap` then pulls the card up over the
 * cover. With an overlap of 24, for instance, the margin would be -40. If the page's spacing
 * changes, the 16 has to follow.
 */
const styles = StyleSheet.create({
  // The page adds 16 above its content.
  host: { marginTop: -16 - coverOverlap },
});
