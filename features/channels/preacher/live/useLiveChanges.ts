/*
 * Provides the actions behind the team's broadcast controls, from scheduling to ending. They share
 * one runner, which sends the request, writes the returned session to the query cache, invalidates
 * the channel queries and confirms with an alert. The kind passed to it selects the texts for
 * success and failure. Sharing the runner also gives the actions a single busy flag.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUser } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import type { Channel, ChannelLiveSession } from "../../channelRecords";
import { channelService } from "../../channelService";
import { channelsKeys } from "../../channelsQueries";
import { preacherKeys } from "../preacherQueries";
import { broadcastLanguages, readLanguage, useLanguageName } from "./useLanguageName";

const hour = 3_600_000;

/**
 * Stems of translation keys: liveEnded leads to liveEndedTitle, liveEndedText and liveEndedFailed.
 * A new kind needs its texts under the same pattern.
 */
type Change = "liveCreated" | "liveStarted" | "liveEnded" | "liveCancelled" | "liveLanguage";

/** The team's broadcast actions, one at a time. */
export function useLiveChanges(channel: Channel, live: ChannelLiveSession | null) {
  const { t } = useTranslation();
  const { user } = useUser();
  const cache = useQueryClient();
  const nameLanguage = useLanguageName();

  const change = useAction(
    async (kind: Change, send: () => Promise<ChannelLiveSession>) => {
      // The failure text depends on the kind, which is known here. The error is thrown again so
      // that the cache isn't written and no success alert follows.
      const changed = await send().catch((error) => {
        showFailure(error, `portal.channelDetailsSadhu.alerts.${kind}Failed`);
        throw error;
      });
      // Readers of this key get the new status from the reply, without waiting for a refetch.
      cache.setQueryData(preacherKeys.live(user?.ID, channel.ID), changed);
      return { kind, language: nameLanguage(changed.broadcastLanguage) };
    },
    {
      invalidates: [channelsKeys.all(user?.ID)],
      onSuccess: ({ kind, language }) =>
        void dialog.alert({
          title: t(`portal.channelDetailsSadhu.alerts.${kind}Title`),
          message:
            kind === "liveLanguage"
              ? t("portal.channelDetailsSadhu.alerts.liveLanguageText", { language })
              : t(`portal.channelDetailsSadhu.alerts.${kind}Text`),
        }),
      onFailure: () => {}, // each action above shows its own failure
    },
  );
  const { ID, title } = channel;
  // 0 only satisfies the type when there is no broadcast. Actions other than schedule need a real
  // one, and LiveSection offers them only then.
  const id = live?.id ?? 0;

  const chooseLanguage = async () => {
    // Normalised like the listed codes, so " EN" matches "en": that choice gets the check mark,
    // and picking it again sends no request.
    const current = readLanguage(live?.broadcastLanguage);
    const broadcastLanguage = await dialog.choose({
      title: t("portal.channelDetailsSadhu.live.broadcastLanguage"),
      message: t("portal.channelDetailsSadhu.live.changeLanguage"),
      choices: broadcastLanguages.map((value) => ({
        value,
        title: value === current ? `${nameLanguage(value)} ✓` : nameLanguage(value),
      })),
    });
    if (broadcastLanguage && broadcastLanguage !== current)
      await change.run("liveLanguage", () => channelService.updateChannelLive(ID, id, { broadcastLanguage }));
  };

  return {
    isBusy: change.isRunning,
    chooseLanguage,
    // Sets the start one hour from now without asking for a time. toISOString writes it in UTC, so
    // the device's time zone doesn't shift the moment. A user without a language gets "ru".
    schedule: () =>
      change.run("liveCreated", () =>
        channelService.createChannelLive(ID, {
          title: t("portal.channelDetailsSadhu.live.newTitle", {
            title: title || t("portal.channelRoadmapManage.channelFallback"),
          }),
          description: t("portal.channelDetailsSadhu.live.newDescription"),
          broadcastLanguage: readLanguage(user?.language),
          scheduledAt: new Date(Date.now() + hour).toISOString(),
          accessPolicy: "followers",
        }),
      ),
    start: () => change.run("liveStarted", () => channelService.startChannelLive(ID, id)),
    end: () => change.run("liveEnded", () => channelService.endChannelLive(ID, id)),
    cancel: () => change.run("liveCancelled", () => channelService.cancelChannelLive(ID, id)),
  };
}
