/*
 * Creates an ad, or edits the one that adId names. useRecordForm reads the ad, keeps the values
 * and runs the save, and the parts of the screen work on those values through one form object. A
 * press on the button looks for a fault first and gives check both the result and the save to run.
 * An ad of somebody else shows a notice in place of the form.
 */
import { UserError } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { useClose } from "core/navigation/useClose";
import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { useFault } from "core/ui/FormField";
import { showFailure } from "core/ui/showFailure";
import { Empty, ReadState } from "core/ui/states";
import { FestivalFields } from "features/festivals";
import { useState } from "react";
import type { Ad } from "../adRecords";
import { adsKeys } from "../adsQueries";
import { adsService } from "../adsService";
import { SaffronScreen } from "../SaffronScreen";
import { About } from "./About";
import { type AdValues, emptyAd, fillAd, findAdFault, maxPhotos, writeAd } from "./adValues";
import { PriceAndPlace } from "./PriceAndPlace";
import { Topic } from "./Topic";

interface Props {
  /** Missing for a new ad. */
  adId?: number;
  /** "events" for a new festival, whose category is fixed. */
  initialCategory?: string;
}

export default function CreateAdScreen({ adId, initialCategory }: Props) {
  const { t } = useTranslation();
  const userId = useUserId();
  const close = useClose();
  // Fixed on the first render, so the times that emptyAd and fillAd derive from it stay the same
  // however often fill runs.
  const [openedAt] = useState(() => Date.now());
  const { check, formOf } = useFault<AdValues>();
  const title = t(adId ? "common.edit" : "ads.create.title");
  // Holds for new ads only: an ad being edited keeps a category that can be changed, whatever
  // initialCategory says.
  const isFestival = !adId && initialCategory === "events";

  const fill = (ad: Ad | null): AdValues =>
    ad ? fillAd(ad, openedAt) : emptyAd(openedAt, isFestival ? "events" : undefined);
  const { values, change, save, query } = useRecordForm({
    queryKey: [...adsKeys.all(userId), "form", adId],
    // A new ad has nothing to read: null goes on to fill, which makes an empty form of it.
    queryFn: async () => (adId ? adsService.getAd(adId) : null),
    fill,
    pictures: { photos: adsService.uploadPhoto },
    write: writeAd,
    save: async (ad) => {
      // The form merges photos that another device has added.
      if (ad.photos.length > maxPhotos) throw new UserError(t("ads.create.limit"));
      await (adId ? adsService.updateAd(adId, ad) : adsService.createAd(ad));
    },
    isNew: !adId,
    invalidates: [adsKeys.all(userId)],
    whileOpen: true,
    // Closes after the message has been awaited, so the screen stays while it is shown.
    onSaved: async () => {
      const message = t(adId ? "ads.create.updated" : "ads.create.success");
      await dialog.alert({ title: t("common.success"), message });
      close();
    },
    onFailure: (error) => showFailure(error, "ads.create.failed"),
  });
  // Without data this is false, both while the ad loads and for a new one. A loading ad then shows
  // the read's state and not the notice.
  const isOthers = query.data ? query.data.userId !== userId : false;
  if (!values || isOthers)
    return (
      <SaffronScreen title={title}>
        {isOthers ? (
          <Empty title={t("ads.create.notYours")} />
        ) : (
          <ReadState query={query} failedText={t("ads.create.loadFailed")} />
        )}
      </SaffronScreen>
    );

  // From here on the values are there and the ad is new or the user's own, as the return above
  // covers the rest.
  const form = formOf(values, change, !adId && save.isRunning);
  const submit = () => check(findAdFault(values), save.run);
  return (
    <SaffronScreen title={title} scroll>
      <Topic form={form} isFestival={isFestival} />
      <About form={form} />
      {values.category === "events" ? <FestivalFields form={form} /> : null}
      <PriceAndPlace form={form} />
      <Button
        title={t(adId ? "ads.create.saveChanges" : "ads.create.publish")}
        onPress={submit}
        busy={save.isRunning}
      />
    </SaffronScreen>
  );
}
