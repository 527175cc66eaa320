/*
 * Shows a searchable list of trips or stays with a switch between the two. The tab and the search
 * text live here: TravelHead changes them, both queries read the search text, and the tab picks
 * the query, items, texts and create action that go to the list.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import Building2 from "lucide-react-native/icons/building-2";
import Plus from "lucide-react-native/icons/plus";
import Tent from "lucide-react-native/icons/tent";
import { useState } from "react";
import { useWindowDimensions } from "react-native";
import type { Shelter } from "../shelterRecords";
import { useSheltersQuery, useYatrasQuery } from "../travelQueries";
import type { Yatra } from "../yatraRecords";
import { StayCard } from "./StayCard";
import { TravelHead, type TravelTab } from "./TravelHead";
import { TravelSkeleton } from "./TravelSkeleton";
import { TripCard } from "./TripCard";

/** Open trips, and stays for pilgrims. */
export default function TravelHomeScreen() {
  const { t } = useTranslation();
  const [tab, setTab] = useState<TravelTab>("yatras");
  const [search, setSearch] = useState("");
  // Both hooks run on each render, whichever tab is open, because hooks must not be called
  // conditionally. They share one search text, so it carries over when the tab changes.
  const yatras = useYatrasQuery(search);
  const shelters = useSheltersQuery(search);
  // One column for each full 340 points of window width: 800 gives 2, 390 gives 1 and 320 gives 0.
  // Both 0 and 1 are passed to the list as undefined.
  const columns = Math.floor(useWindowDimensions().width / 340);
  const isTrips = tab === "yatras";
  const createTitle = t(isTrips ? "travel.home.createTrip" : "travel.home.addStay");
  const create = () => open(isTrips ? "CreateYatra" : "CreateShelter");
  // Stays undefined until there is data, which is distinct from an empty list. The prefix keeps a
  // trip and a stay with the same number from sharing an id.
  const trips = yatras.data?.yatras.map((yatra) => ({ id: `yatra-${yatra.id}`, yatra }));
  const stays = shelters.data?.shelters.map((shelter) => ({ id: `shelter-${shelter.id}`, shelter }));
  return (
    <Screen>
      <PagedList<Item>
        query={isTrips ? yatras : shelters}
        items={isTrips ? trips : stays}
        renderItem={(item) =>
          "yatra" in item ? <TripCard yatra={item.yatra} /> : <StayCard shelter={item.shelter} />
        }
        columns={columns > 1 ? columns : undefined}
        gap={16}
        header={
          <TravelHead
            tab={tab}
            onTab={setTab}
            search={search}
            onSearch={setSearch}
            createTitle={createTitle}
            onCreate={create}
          />
        }
        loading={<TravelSkeleton />}
        empty={
          <Empty
            icon={isTrips ? Tent : Building2}
            title={t(isTrips ? "travel.home.noTrips" : "travel.home.noStays")}
            body={t(isTrips ? "travel.home.noTripsHint" : "travel.home.noStaysHint")}
          >
            <Button icon={Plus} title={createTitle} onPress={create} />
          </Empty>
        }
      />
    </Screen>
  );
}

/**
 * An item holds either a trip or a stay, and renderItem tells them apart by the presence of the
 * yatra key.
 */
type Item = { id: string } & ({ yatra: Yatra } | { shelter: Shelter });
