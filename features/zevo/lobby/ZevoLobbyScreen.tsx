/*
 * Shows the lobby of a match and leaves it once the match status changes. useZevoMatchSession
 * supplies the snapshot, which feeds the ready check, the preparation card and the roster. The
 * ready button sends a request, but the screen counts the player as ready only when a snapshot
 * lists them. Failures of that request join those of the session in one ProblemCard.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useReplace } from "core/navigation/useReplace";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import MessageCircle from "lucide-react-native/icons/message-circle";
import { useEffect } from "react";
import { IconLine } from "../kit/IconLine";
import { ProblemCard } from "../kit/ProblemCard";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoPill } from "../kit/ZevoPill";
import { ZevoPrimaryButton } from "../kit/ZevoPrimaryButton";
import { ZevoScreenLayout } from "../kit/ZevoScreenLayout";
import { ZevoText } from "../kit/ZevoText";
import { modeTitle } from "../modes";
import type { MatchParams } from "../routes";
import { useZevoMatchSession } from "../session/useZevoMatchSession";
import { readyZevoLobby } from "../zevoClient";
import { zevoKeys } from "../zevoQueries";
import { Preparation } from "./Preparation";
import { ReadyCheck } from "./ReadyCheck";
import { Roster } from "./Roster";

/** Lobby in which the players confirm that they are ready. The server then starts the match. */
export default function ZevoLobbyScreen({ mode, matchCode }: MatchParams) {
  const { t } = useTranslation();
  const userId = useUserId();
  const replace = useReplace();
  // tellProblem puts an error into the same problem value that the session reports, so the screen
  // has a single place for messages.
  const { snapshot, connectionState, problem, tellProblem, retry } = useZevoMatchSession(matchCode);
  // Confirming also invalidates the user's bootstrap query, so data cached before the confirmation
  // isn't kept as current.
  const confirm = useAction(() => readyZevoLobby(matchCode), {
    invalidates: [zevoKeys.bootstrap(userId)],
    onFailure: tellProblem,
  });
  // Undefined before the first snapshot, which the button treats like false: gold, with the ready
  // label.
  const isReady = snapshot?.readyUserIds.includes(userId ?? 0);
  // Undefined until a snapshot arrives, so neither navigation below runs before then.
  const status = snapshot?.match.status;

  // biome-ignore lint/correctness/useExhaustiveDependencies: navigates once, when the status changes
  useEffect(() => {
    // The effect depends on the status alone, so further snapshots with the same status don't
    // navigate again. It also runs for the first known status: a lobby opened for a match that is
    // already active moves on at once.
    if (status === "active") replace("ZevoMatch", { mode, matchCode });
    if (status === "finished") replace("ZevoResults", { mode, matchCode });
  }, [status]);

  // matchCode can be missing. The ready button then does nothing, and the selectable code at the
  // bottom is left out.
  return (
    <ZevoScreenLayout
      badge={t("portal.zevo.badge")}
      title={t("portal.zevo.lobby.title")}
      subtitle={t("portal.zevo.lobby.subtitle")}
      headerRight={<ZevoPill tone="gold" label={t(modeTitle(mode))} />}
      footer={
        <ZevoPrimaryButton
          tone={isReady ? "night" : "gold"}
          label={
            confirm.isRunning
              ? t("common.loading")
              : t(isReady ? "portal.zevo.lobby.waiting" : "portal.zevo.actions.ready")
          }
          onPress={() => matchCode && void confirm.run()}
        />
      }
    >
      <ReadyCheck snapshot={snapshot} connectionState={connectionState} />
      <ProblemCard problem={problem} onRetry={retry} />
      <Preparation mode={mode} snapshot={snapshot} />
      <Roster mode={mode} snapshot={snapshot} />
      <ZevoCard tone="night">
        <IconLine icon={MessageCircle}>
          {t(mode === "sabha" ? "portal.zevo.lobby.consultHint" : "portal.zevo.lobby.instantHint")}
        </IconLine>
        {matchCode ? (
          <ZevoText kind="caption" quiet align="center" selectable>
            {matchCode}
          </ZevoText>
        ) : null}
      </ZevoCard>
      <ZevoPrimaryButton
        tone="night"
        label={t("portal.zevo.actions.backHome")}
        onPress={() => open("ZevoDezadaZeDuzadHome")}
      />
    </ZevoScreenLayout>
  );
}
