/*
 * Lists opportunities for staff by state, starting with those that await moderation. The chips
 * change the state, which is part of the query key, so each state is read and cached separately.
 */
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { ChipRow } from "core/ui/ChipRow";
import { useState } from "react";
import { connectKeys } from "../connectQueries";
import { connectService } from "../connectService";
import { ReviewList } from "./ReviewList";

const states = ["moderation", "active", "paused"] as const;

export function Queue() {
  const { t } = useTranslation();
  const userId = useUserId();
  const [state, setState] = useState<(typeof states)[number]>("moderation");
  // Holds one id, so at most one opportunity is marked open. Changing the state doesn't clear it.
  const [openId, setOpenId] = useState<number>();
  // The key begins with connectKeys.all, the key that DecisionSheet invalidates, so a decision
  // covers each cached state of the queue. With a staleTime of 0, cached data counts as stale at
  // once.
  const queue = useRead({
    queryKey: [...connectKeys.all(userId), "queue", state],
    queryFn: () => connectService.getModerationQueue(state),
    staleTime: 0,
  });
  return (
    <ReviewList
      title={t("portal.connect.moderation.title")}
      subtitle={t("portal.connect.moderation.subtitle")}
      failedText={t("portal.connect.moderation.loadError")}
      query={queue}
      opportunities={queue.data}
      openId={openId}
      onOpen={setOpenId}
    >
      <ChipRow
        options={states.map((value) => ({ value, title: t(`portal.connect.moderation.filters.${value}`) }))}
        value={state}
        onChange={setState}
        solid
      />
    </ReviewList>
  );
}
