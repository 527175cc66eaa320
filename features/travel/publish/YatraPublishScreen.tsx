/*
 * Lets an organiser publish a draft trip once they have agreed to its daily fee. The outer screen
 * loads the trip and covers the states without data, then hands over to Publishing, which shows
 * the fee and the consent switch. The button there starts the action from usePublishing, which
 * sends the request and deals with success and failure.
 */
import { ApiFailure, isGone } from "core/api/failure";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr, open } from "core/navigation/open";
import { useClose } from "core/navigation/useClose";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { Screen } from "core/ui/Screen";
import { SwitchRow } from "core/ui/SwitchRow";
import { showFailure } from "core/ui/showFailure";
import { Empty, ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import ShieldCheck from "lucide-react-native/icons/shield-check";
import Tent from "lucide-react-native/icons/tent";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { travelKeys, useYatra } from "../travelQueries";
import { useMayManage } from "../trip/rights";
import type { Yatra } from "../yatraRecords";
import { yatraService } from "../yatraService";

/** Publishes a trip after its organiser has agreed to the daily fee. */
export default function YatraPublishScreen({ yatraId }: { yatraId: number }) {
  const { t } = useTranslation();
  const yatra = useYatra(yatraId);
  // Data is checked before the error, so a failed reload doesn't replace the form or lose the
  // consent held in it. Without data, a missing id or 0 counts as not found at once, as does an
  // error that isGone recognises; the rest is left to ReadState.
  if (yatra.data) return <Publishing yatra={yatra.data} />;
  return (
    <Screen title={t("travel.publish.title")}>
      {!yatraId || isGone(yatra.error) ? (
        <Empty icon={Tent} title={t("travel.trip.notFound")}>
          <Button kind="secondary" title={t("travel.trip.toTrips")} onPress={() => goBackOr("TravelHome")} />
        </Empty>
      ) : (
        <ReadState query={yatra} failedText={t("travel.publish.failed")} />
      )}
    </Screen>
  );
}

function Publishing({ yatra }: { yatra: Yatra }) {
  // The key of a status name is built at run time, so it is looked up with find. If that yields
  // null or undefined, the raw status is shown instead.
  const { t, find } = useTranslation();
  const { number } = useFormat();
  const { colors } = useTheme();
  // Consent starts switched off each time the form is mounted. It isn't sent itself and just
  // unlocks the button.
  const [isAgreed, setAgreed] = useState(false);
  const mayManage = useMayManage(yatra);
  const publish = usePublishing(yatra);
  const { title, status, dailyFeeQmx } = yatra;
  // Publishing needs a draft, the right to manage it and consent. The footer explains the first
  // two: a status other than "draft" reads as already published, even for someone without rights,
  // and a draft they can't manage says that this is up to the organiser. Missing consent just
  // leaves the button disabled.
  const isDraft = status === "draft";
  return (
    <Screen
      title={t("travel.publish.title")}
      scroll
      footer={
        <>
          {mayManage && isDraft ? null : (
            <Text tone="secondary" align="center">
              {t(isDraft ? "travel.publish.onlyOrganizer" : "travel.publish.alreadyPublished")}
            </Text>
          )}
          <Button
            title={t("travel.publish.submit")}
            onPress={publish.run}
            busy={publish.isRunning}
            disabled={!mayManage || !isDraft || !isAgreed}
          />
        </>
      }
    >
      <Card>
        <View style={styles.line}>
          <ShieldCheck size={28} color={colors.success} />
          <Text kind="heading" style={styles.title}>
            {title}
          </Text>
        </View>
        <Text kind="strong">{t("travel.publish.dailyRate", { fee: number(dailyFeeQmx) })}</Text>
        <Text tone="secondary">
          {t("travel.publish.status", { status: find(`travel.publish.statuses.${status}`) ?? status })}
        </Text>
      </Card>
      <Card>
        <Text kind="heading">{t("travel.publish.consentTitle")}</Text>
        <Text tone="secondary">{t("travel.publish.consentText")}</Text>
        <SwitchRow title={t("travel.publish.consent")} value={isAgreed} onChange={setAgreed} />
      </Card>
    </Screen>
  );
}

/**
 * Sends the daily fee from the same record that the form displays, so the request names the amount
 * the user has seen and agreed to.
 */
function usePublishing({ id: yatraId, dailyFeeQmx }: Yatra) {
  const close = useClose();
  const { t } = useTranslation();
  const userId = useUserId();
  const publishing = useAction(() => yatraService.publishYatra(yatraId, dailyFeeQmx), {
    invalidates: [travelKeys.yatras(userId), [userId, "wallet"]],
    whileOpen: true,
    // The order matters: close runs first, and its result decides whether the trip still has to be
    // opened. The dialog comes last, after navigation has been requested, and nothing waits for it
    // to be dismissed.
    onSuccess: () => {
      if (close()) open("YatraDetail", { yatraId }); // does nothing if closing has already led back there
      void dialog.alert({ title: t("common.success"), message: t("travel.publish.published") });
    },
    // A request refused for lack of consent gets its own explanation. Any other error, including
    // one that isn't an ApiFailure, takes the general route through showFailure.
    onFailure: (error) => {
      if (!(error instanceof ApiFailure && error.code === "BILLING_CONSENT_REQUIRED"))
        return showFailure(error, "travel.publish.submitFailed");
      const [title, message] = [t("travel.publish.consentRequired"), t("travel.publish.consentRequiredText")];
      void dialog.alert({ title, message });
    },
  });
  // The consent switch doesn't count as an unsaved change, hence false; just the running request
  // is reported.
  useUnsavedChanges(false, publishing.isRunning);
  return publishing;
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 12 },
  title: { flex: 1 },
});
