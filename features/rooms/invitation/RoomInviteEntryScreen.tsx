import { ApiFailure } from "core/api/failure";
import { getTranslation, useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { startAbove } from "core/navigation/open";
import { useIfSeen } from "core/navigation/useIfSeen";
import { useReplace } from "core/navigation/useReplace";
import { useUser } from "core/session/UserProvider";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { useEffect, useEffectEvent, useRef } from "react";
import { ActivityIndicator, StatusBar, StyleSheet, View } from "react-native";
import { forgetInvite, joinByInvite, keepInvite } from "./invites";

/** Entry screen of invitation links. */
export default function RoomInviteEntryScreen({ token = "" }: { token?: string }) {
  const { t } = useTranslation();
  const { isLoggedIn } = useUser();
  const replace = useReplace();
  const ifSeen = useIfSeen();
  const hasStarted = useRef(false);
  const invite = token.trim();

  const lead = useEffectEvent(() => replace(isLoggedIn ? "RoomsHome" : "Login"));
  const enterRoom = useEffectEvent(async () => {
    const room = await joinRoom(invite);
    const isInside = room && ifSeen(() => startAbove("RoomsHome", "RoomChat", room));
    if (!isInside) replace("RoomsHome");
  });

  useEffect(() => {
    if (invite && isLoggedIn) {
      if (!hasStarted.current) void enterRoom();
      hasStarted.current = true;
      return;
    }
    // Wait at least one tick: when this is the first screen, the navigator isn't ready during the first render.
    const kept = invite ? keepInvite(invite) : Promise.resolve();
    void kept.then(() => lead());
  }, [invite, isLoggedIn]);

  const status = !invite ? "preparing" : isLoggedIn ? "joining" : "signIn";
  return (
    // Without an invitation the screen only flashes up, so it stays light like the log-in.
    <View style={[styles.screen, invite ? styles.night : undefined]}>
      {invite ? <StatusBar barStyle="light-content" /> : null}
      <ActivityIndicator size="large" color="#FF8A3D" />
      <Text isTitle align="center" style={invite ? styles.white : undefined}>
        {t(`chat.rooms.invite.${status}`)}
      </Text>
    </View>
  );
}

/** Returns the room, or shows why the user can't join it. */
async function joinRoom(invite: string): Promise<{ roomId: number; roomName: string } | undefined> {
  const { t } = getTranslation();
  try {
    const { roomId, roomName } = await joinByInvite(invite);
    return roomId ? { roomId, roomName: roomName || t("chat.rooms.invite.room") } : undefined;
  } catch (error) {
    log.failure("Failed to join a room by invitation:", error);
    // With an expired session, the log-in follows and then uses the invitation.
    const isSignedOut = error instanceof ApiFailure && error.status === 401;
    await (isSignedOut ? keepInvite(invite) : forgetInvite().catch(() => {}));
    showFailure(error, "chat.rooms.invite.failed");
    return undefined;
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: "center", justifyContent: "center", padding: 32, gap: 18 },
  night: { backgroundColor: "#0F172A" },
  white: { color: "#FFFFFF" },
});
