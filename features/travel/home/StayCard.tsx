/*
 * Turns a shelter record into the contents of a `TravelCard`: the first photo, two badges, three
 * facts, a price line and the press that opens the details. It keeps no state. The hooks supply
 * texts, number format, place names and colours, and the rest is joining the record's fields.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { open } from "core/navigation/open";
import { PictureLabel } from "core/ui/PictureLabel";
import { starColor } from "core/ui/RatingStar";
import { Text } from "core/ui/Text";
import { inkOnBright, useTheme } from "core/ui/useTheme";
import Heart from "lucide-react-native/icons/heart";
import House from "lucide-react-native/icons/house";
import MapPin from "lucide-react-native/icons/map-pin";
import Star from "lucide-react-native/icons/star";
import UsersRound from "lucide-react-native/icons/users-round";
import { View } from "react-native";
import type { Shelter } from "../shelterRecords";
import { getShelterTypeLabel } from "../vocabulary";
import { TravelCard } from "./TravelCard";

export function StayCard({ shelter }: { shelter: Shelter }) {
  const { t, language } = useTranslation();
  const { decimal } = useFormat();
  const names = usePlaceNames();
  const { colors } = useTheme();
  // `nearTemple` can be empty: `filter(Boolean)` then drops it along with its separator. An empty
  // `pricePerNight` gives way to the request to get in touch.
  const { title, type, city, nearTemple, rating, reviewsCount, capacity, rooms, pricePerNight } = shelter;
  const reviews = t("travel.home.reviews", { count: reviewsCount });
  // Joined into one fact, so a capacity of 4 and 2 rooms share a line, separated by a dot.
  const size = [t("travel.home.guests", { count: capacity }), t("travel.home.rooms", { count: rooms })];
  // `photos` may be an empty array, which leaves `picture` undefined. Without a seva exchange an
  // empty `View` takes the first badge's place, so the type label remains the second child.
  return (
    <TravelCard
      title={title}
      picture={shelter.photos[0]}
      icon={House}
      badges={
        <>
          {shelter.sevaExchange ? (
            <PictureLabel
              text={t("travel.home.seva")}
              icon={Heart}
              ground={colors.danger}
              ink={inkOnBright}
            />
          ) : (
            <View />
          )}
          <PictureLabel text={getShelterTypeLabel(type, language)} />
        </>
      }
      facts={[
        { icon: MapPin, text: [names.city(city), nearTemple].filter(Boolean).join(" • ") },
        { icon: Star, text: `${decimal(rating)} (${reviews})`, tint: starColor },
        { icon: UsersRound, text: size.join(" • ") },
      ]}
      foot={
        <Text kind="strong" tone="success" lines={1}>
          {pricePerNight || t("travel.home.contactForDetails")}
        </Text>
      }
      onPress={() => open("ShelterDetail", { shelterId: shelter.id })}
    />
  );
}
