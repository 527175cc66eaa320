/*
 * Offers the actions below an ad: marking it as a favorite and, for ads of other people, reporting
 * it. The two work differently. The heart takes its state from useFavorite and handles only
 * failures here, while a report first asks for a reason, then sends it and confirms the result in
 * a dialog.
 */
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import Flag from "lucide-react-native/icons/flag";
import Heart from "lucide-react-native/icons/heart";
import { StyleSheet, View } from "react-native";
import type { Ad } from "../adRecords";
import { adsService } from "../adsService";
import { useFavorite } from "../useFavorite";

/** The heart, and reporting an ad. */
export function PageButtons({ ad, isOwn }: { ad: Ad; isOwn: boolean }) {
  return (
    <View style={styles.buttons}>
      <FavoriteButton ad={ad} />
      {isOwn ? null : <ReportButton adId={ad.ID} />}
    </View>
  );
}

function FavoriteButton({ ad }: { ad: Ad }) {
  const { t } = useTranslation();
  const { isFavorite, toggle } = useFavorite(ad);
  // toggle returns a promise that press does not wait for. A failure has to be caught here, or it
  // would become an unhandled rejection and the user would hear nothing of it.
  const press = () => void toggle().catch((error) => showFailure(error, "ads.detail.favoriteFailed"));
  return (
    <Touchable onPress={press} style={styles.button}>
      <Heart size={21} color="#FF5252" fill={isFavorite ? "#FF5252" : "none"} />
      <Text kind="strong" style={styles.title}>
        {t(isFavorite ? "ads.detail.removeFromFavorites" : "ads.detail.addToFavorites")}
      </Text>
    </Touchable>
  );
}

function ReportButton({ adId }: { adId: number }) {
  const { t } = useTranslation();
  // The reason is the argument of run, so the action can start only after ask has obtained one.
  // The button is busy while sending, not while the dialog is open.
  const report = useAction((reason: string) => adsService.reportAd(adId, reason), {
    onSuccess: () => void dialog.alert({ title: t("ads.detail.reported"), message: t("ads.detail.thanks") }),
    onFailure: (error) => showFailure(error, "ads.detail.reportFailed"),
  });
  // The choice resolves to the `value`, which goes to the server as it stands. Only the titles are
  // translated.
  const ask = async () => {
    const reason = await dialog.choose({
      title: t("ads.detail.report"),
      message: t("ads.detail.reportReason"),
      choices: [
        { value: "inappropriate", title: t("ads.detail.inappropriate") },
        { value: "spam", title: t("ads.detail.spam") },
      ],
    });
    // Closing the dialog without a choice gives no reason, and nothing is sent.
    if (reason) await report.run(reason);
  };
  return (
    <Button
      kind="quiet"
      icon={Flag}
      title={t("ads.detail.report")}
      onPress={() => void ask()}
      busy={report.isRunning}
    />
  );
}

const styles = StyleSheet.create({
  buttons: { gap: 4 },
  button: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 10, minHeight: 52 },
  title: { flexShrink: 1 },
});
