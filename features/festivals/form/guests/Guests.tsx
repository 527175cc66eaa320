/*
 * Lets the author of a festival pick preachers and linked services, and shows what is picked. The
 * form holds ids alone; titles come from a query that reads channels and services together. A
 * button opens one of two pickers, and saving there writes the new ids into the form. Channels
 * that follow from the owners of linked services are counted for display and not added to the
 * form.
 */
import { useTradition } from "core/godMode/useTradition";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import type { Form } from "core/ui/FormField";
import { Text } from "core/ui/Text";
import { channelService } from "features/channels";
import { servicesService } from "features/services";
import Link from "lucide-react-native/icons/link";
import UserPlus from "lucide-react-native/icons/user-plus";
import { useState } from "react";
import { festivalsKey } from "../../festivalsService";
import type { FestivalValues } from "../festivalValues";
import { FestivalPreacherPickerModal, FestivalServicePickerModal } from "./FestivalPickers";
import { findChannelsOfServices } from "./guests";

/** Preachers who come to a festival, and the services that can be booked there. */
export function Guests({ form: { values, change } }: { form: Form<FestivalValues> }) {
  const { t } = useTranslation();
  const [open, setOpen] = useState<"preachers" | "services">();
  const references = useReferences();
  // Until the lists have loaded, both are empty: titles are absent, while the counts on the
  // buttons are right, as they come from the ids in the form.
  const { channels = [], services = [] } = references.data ?? {};
  const { preacherChannelIds, linkedServiceIds } = values;
  // Two linked services of one owner add one channel, not two. A linked service that isn't in the
  // loaded list adds none.
  const added = findChannelsOfServices(linkedServiceIds, services, channels).length;
  // Opens the sheet without waiting for the new lists. Rows already loaded can be ticked
  // meanwhile.
  const show = (picker: typeof open) => {
    setOpen(picker);
    void references.refetch();
  };
  // Unmounts the open picker, so the next opening starts from the ids in the form.
  const close = () => setOpen(undefined);
  return (
    <>
      <Button
        kind="secondary"
        icon={UserPlus}
        title={`${t("ads.festivals.pickPreachers")} (${preacherChannelIds.length})`}
        onPress={() => show("preachers")}
      />
      <Titles of={channels.filter(({ ID }) => preacherChannelIds.includes(ID))} />
      <Button
        kind="secondary"
        icon={Link}
        title={`${t("ads.festivals.pickLinkedServices")} (${linkedServiceIds.length})`}
        onPress={() => show("services")}
      />
      <Titles of={services.filter(({ id }) => linkedServiceIds.includes(id))} />
      {added > 0 ? (
        <Text kind="label" tone="accent">{`${t("ads.festivals.autoPreachers")}: ${added}`}</Text>
      ) : null}
      {open === "preachers" ? (
        <FestivalPreacherPickerModal
          query={references}
          channels={channels}
          selectedIds={preacherChannelIds}
          onClose={close}
          onApply={(preacherChannelIds) => change({ preacherChannelIds })}
        />
      ) : null}
      {open === "services" ? (
        <FestivalServicePickerModal
          query={references}
          services={services}
          selectedIds={linkedServiceIds}
          onClose={close}
          onApply={(linkedServiceIds) => change({ linkedServiceIds })}
        />
      ) : null}
    </>
  );
}

/** Channels and services, read together. */
function useReferences() {
  const tradition = useTradition();
  // The key begins with that of the festivals, so invalidating those reads the guests again. The
  // tradition is part of it because the services depend on it; without it, a switch would show the
  // services of the former tradition.
  return useRead({
    queryKey: [...festivalsKey(useUserId()), "guests", tradition],
    queryFn: async () => {
      // If one of the two requests fails, the whole read fails. Each asks for a single page of
      // 200, so a selected id beyond that has no title or row here but stays in the form.
      const [channels, { services }] = await Promise.all([
        channelService.getChannels({ page: 1, limit: 200, sadhuSanga: true }),
        servicesService.getServices({ page: 1, limit: 200, math: tradition }),
      ]);
      // Services without the "event" format are neither offered nor counted.
      return { channels, services: services.filter(({ formats }) => formats.includes("event")) };
    },
  });
}

function Titles({ of }: { of: { title: string }[] }) {
  // Empty titles would leave stray commas in the line.
  const titles = of.map(({ title }) => title).filter(Boolean);
  if (titles.length === 0) return null;
  return (
    <Text kind="label" tone="secondary" lines={2}>
      {titles.join(", ")}
    </Text>
  );
}
