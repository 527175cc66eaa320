/*
 * Shows the translated queue status with a spinner, or a general hint without one. The queue
 * screen uses both forms: with a status at the top while the player waits, and without one further
 * down otherwise.
 */
import { useTranslation } from "core/language/useTranslation";
import Sparkles from "lucide-react-native/icons/sparkles";
import { ActivityIndicator } from "react-native";
import { ZEVO_COLORS } from "../kit/colors";
import { IconLine } from "../kit/IconLine";
import { ZevoCard } from "../kit/ZevoCard";
import { useQueueStatus } from "./useQueueStatus";

/** Status of the player's queue entry, or a hint that the server assigns the matches. */
export function QueueStatus({ status }: { status?: string }) {
  const { t } = useTranslation();
  const getStatus = useQueueStatus();
  // An empty status counts as no status, both for the text and for the spinner.
  return (
    <ZevoCard tone="gold">
      <IconLine icon={Sparkles}>
        {status
          ? t("portal.zevo.queue.queueState", { status: getStatus(status) })
          : t("portal.zevo.queue.serverAuthority")}
      </IconLine>
      {status ? <ActivityIndicator color={ZEVO_COLORS.gold} /> : null}
    </ZevoCard>
  );
}
