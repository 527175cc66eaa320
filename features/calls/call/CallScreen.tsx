/*
 * Ties a CallSession to the life of a screen and draws its live state. An incoming call shows the
 * ringing view until it is active, then the talk view; an outgoing one shows the talk view from
 * the start. The session decides the course of the call, while the effects here only hand it the
 * name, the parameters and the moments of mounting and unmounting. When it yields a finished call,
 * the feedback card appears on top.
 */
import { NavigationRouteContext } from "@react-navigation/native";
import { personQuery } from "core/directory/personQuery";
import { useTranslation } from "core/language/useTranslation";
import { useLiveValue } from "core/liveValue";
import { useClose } from "core/navigation/useClose";
import { resolveUserCallDisplayName } from "core/people/displayNames";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { FrontMode } from "core/ui/FrontMode";
import { HiddenTitle } from "core/ui/HiddenTitle";
import { Layer } from "core/ui/Layer";
import { Look } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import { useContext, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { CallFeedbackCard } from "../feedback/CallFeedbackCard";
import type { CallScreenParams } from "../routes";
import { CallSession } from "./CallSession";
import type { CallState } from "./callState";
import { RingingView } from "./RingingView";
import { TalkView } from "./TalkView";

/** Shows one call at a time: a call with another person replaces it. */
export default function CallScreen(params: CallScreenParams) {
  // A new key unmounts the old screen, which closes its session. New parameters for the same
  // person keep the session and reach it through `take`.
  return <Call key={params.targetId} {...params} />;
}

/** Covers all open dialogs and sheets. */
function Call(params: CallScreenParams) {
  const userId = useUserId() ?? 0;
  const leave = useClose();
  // The same object that was passed to `open`: it tells whether its call was already made.
  const wish = useContext(NavigationRouteContext)?.params ?? params;
  // The call starts in `open`, not in the constructor, so an extra session that strict mode builds
  // never places a call.
  const [call] = useState(() => new CallSession(wish, userId, leave));
  const state = useLiveValue(call.state);
  // Without a peer id nothing is read; the 0 only fills the key.
  const person = useRead({ ...personQuery(userId, call.peerId ?? 0), enabled: call.peerId !== undefined });
  const name = useName(person.data, params.callerName);
  const status = useStatus(state);

  // Must run before the effect that opens the call: a call without a target fails inside `open`
  // and goes into the history at once, with the name known by then.
  useEffect(() => call.setPeerName(name), [call, name]);
  useEffect(() => call.take(wish), [call, wish]);
  useEffect(() => call.open(), [call]);

  const peer = { name, pictureUrl: person.data?.avatarUrl, status };
  return (
    <Look value="dark">
      <FrontMode />
      <HiddenTitle>{name}</HiddenTitle>
      <Layer onClose={leave} staysOnEscape isStill>
        <View role="dialog" aria-label={name} style={styles.fill}>
          <LinearGradient
            colors={["#3A2615", "#1B1410", "#0C0A09"]}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 1 }}
            style={StyleSheet.absoluteFill}
          />
          {call.isIncoming && !state.isActive ? (
            <RingingView peer={peer} onAccept={call.accept} onDecline={call.hangUp} />
          ) : (
            <TalkView call={call} state={state} peer={peer} />
          )}
        </View>
      </Layer>
      {state.finished ? <CallFeedbackCard call={state.finished} onClose={leave} /> : null}
    </Look>
  );
}

function useName(person: Parameters<typeof resolveUserCallDisplayName>[0], callerName?: string): string {
  const { t } = useTranslation();
  const known = resolveUserCallDisplayName(person, { fallbackLabel: t("contacts.userFallback") });
  // An empty text, or a caller name of spaces, falls through to the next choice, which `??` would
  // not do.
  return known || callerName?.trim() || t("calls.unknownCaller");
}

function useStatus({ status, trackInfo, reason }: CallState): string {
  const { t } = useTranslation();
  // The reason tells more than the status: an "ended" call with the reason "talking" reads
  // `calls.status.talking`.
  if (reason) return t(`calls.status.${reason}`);
  return status === "connectedTrack"
    ? t("calls.status.connectedTrack", { trackInfo })
    : t(`calls.status.${status}`);
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
