/*
 * Puts the home screen together: the bootstrap data feed the play button in the footer and,
 * through `WithBootstrap`, the sections in between. Realtime messages whose type starts with
 * "game_" fetch the data again, which updates both. The buttons for profile, store and pass stand
 * outside `WithBootstrap`, so they also work while the data are loading or after an error.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useWebSocket } from "core/realtime";
import { useEffect } from "react";
import { ZevoPrimaryButton } from "../kit/ZevoPrimaryButton";
import { ZevoScreenLayout } from "../kit/ZevoScreenLayout";
import { RewardCard } from "../RewardCard";
import { useBootstrap } from "../useBootstrap";
import { WithBootstrap } from "../WithBootstrap";
import { DailyGoals } from "./DailyGoals";
import { ExitButton } from "./ExitButton";
import { FirstMatch } from "./FirstMatch";
import { findPlayAction } from "./findPlayAction";
import { Journey } from "./Journey";
import { Modes } from "./Modes";
import { PlayNow } from "./PlayNow";
import { Standing } from "./Standing";

/** Start screen of the game. The button for the next match stays visible while scrolling. */
export default function ZevoDezadaZeDuzadHomeScreen() {
  const { t } = useTranslation();
  // What `addListener` returns becomes the cleanup of the effect below, so it has to be the
  // function that removes the listener.
  const { addListener } = useWebSocket();
  // Read here as well because the footer lies outside `WithBootstrap`. This `bootstrap` may be
  // undefined, unlike the one passed to the sections.
  const { bootstrap, refetch } = useBootstrap();
  // Before the data arrive, this leads to the queue for a duel, the default of `findPlayAction`.
  const play = findPlayAction(bootstrap);

  // A match can still start for a player who has just left the queue.
  useEffect(
    () => addListener(({ type }) => void (type.startsWith("game_") && refetch())),
    [addListener, refetch],
  );
  // The layout's own back button is off because `ExitButton` takes its place: its guard would
  // ignore an ordinary step back.
  return (
    <ZevoScreenLayout
      badge={t("portal.zevo.badge")}
      title={t("portal.zevo.home.title")}
      subtitle={t("portal.zevo.home.subtitle")}
      showBack={false}
      headerRight={<ExitButton />}
      footer={<ZevoPrimaryButton label={t(play.label)} onPress={play.go} />}
    >
      <WithBootstrap until={<PlayNow />}>
        {(bootstrap) => (
          <>
            <Standing bootstrap={bootstrap} />
            <PlayNow bootstrap={bootstrap} />
            {bootstrap.tutorialState.completed ? null : <FirstMatch />}
            <RewardCard title={t("portal.zevo.home.latestRewardTitle")} bootstrap={bootstrap} />
            <Journey bootstrap={bootstrap} />
            <Modes bootstrap={bootstrap} />
            <DailyGoals bootstrap={bootstrap} />
          </>
        )}
      </WithBootstrap>
      <ZevoPrimaryButton
        tone="night"
        label={t("portal.zevo.actions.profile")}
        onPress={() => open("ZevoProfile")}
      />
      <ZevoPrimaryButton label={t("portal.zevo.actions.store")} onPress={() => open("ZevoStore")} />
      <ZevoPrimaryButton
        tone="night"
        label={t("portal.zevo.actions.pass")}
        onPress={() => open("ZevoPass")}
      />
    </ZevoScreenLayout>
  );
}
