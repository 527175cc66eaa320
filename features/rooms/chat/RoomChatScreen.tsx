import { KeyboardAwareContainer } from "core/frame/KeyboardAwareContainer";
import { useRead } from "core/query/useRead";
import { useStoredValue } from "core/query/useStoredValue";
import { useUserId } from "core/session/UserProvider";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { RoomSupportPrompt } from "../donation/RoomSupportPrompt";
import { useRoomLook } from "../look/useRoomLook";
import { InviteFriendModal } from "../members/InviteFriendModal";
import { ReadingCard } from "../reading/ReadingCard";
import { readerExpanded } from "../reading/readerExpanded";
import { isShutOut, roomQuery } from "../roomQueries";
import type { RoomChatParams } from "../routes";
import { RoomSettingsModal } from "../settings/RoomSettingsModal";
import { RoomVideoBar } from "../video/RoomVideoBar";
import { CompactCard } from "./CompactCard";
import { JoinButton } from "./JoinButton";
import { ListenerBanner } from "./ListenerBanner";
import { RoomMessages, topOverlap } from "./messages/RoomMessages";
import { useRoomMessages } from "./messages/useRoomMessages";
import { RoomHeader } from "./RoomHeader";
import { RoomInput } from "./RoomInput";
import { useRoomVideo } from "./useRoomVideo";

/** A room: its talk, and all that people do there together. */
export default function RoomChatScreen(params: RoomChatParams) {
  const { roomId, isYatraChat, listenerMode, liveId, showSupportPrompt = true } = params;
  const { bottom } = useSafeAreaInsets();
  const { colors } = useRoomLook();
  const { data, error, refetch } = useRead(roomQuery(useUserId(), roomId));
  const room = isShutOut(error) ? undefined : data;
  const [isExpanded = true, changeExpanded] = useStoredValue(readerExpanded);
  const talk = useRoomMessages(roomId);
  const video = useRoomVideo(params);
  const [sheet, setSheet] = useState<"members" | "settings">();

  const isOwner = room?.myRole === "owner";
  const isJourney = isYatraChat || room?.yatraId;
  // Lives and journeys lend their rooms a title; every other room goes by its name, which can change.
  const title = isJourney || liveId ? params.roomName : room?.name || params.roomName;
  const mayInvite = !isJourney && (isOwner || room?.myRole === "admin");
  /** The book takes the larger part, and the talk goes on beneath it. */
  const isReadingWhole = Boolean(room?.bookCode) && isExpanded;
  const openSettings = () => setSheet("settings");
  const closeSettings = () => {
    // Their form also closes when it has been saved, and something else can be open by then.
    setSheet((current) => (current === "settings" ? undefined : current));
    void refetch();
  };
  const joinButton =
    video.isOpen || listenerMode ? null : <JoinButton isAvailable={video.isAvailable} onJoin={video.open} />;

  return (
    <View style={[styles.fill, { backgroundColor: colors.canvas }]}>
      <RoomHeader
        title={title}
        onInvite={mayInvite ? () => setSheet("members") : undefined}
        onOpenSettings={isOwner ? openSettings : undefined}
      />
      <KeyboardAwareContainer style={styles.fill} extraOffset={-bottom}>
        <View style={[styles.top, isReadingWhole && styles.book]}>
          {video.isOpen ? (
            <RoomVideoBar roomId={roomId} blockedByListener={listenerMode} onClose={video.close} />
          ) : null}
          {listenerMode ? <ListenerBanner /> : null}
          {room?.bookCode ? (
            <ReadingCard
              room={room}
              isExpanded={isExpanded}
              onToggle={() => void changeExpanded((isSo) => !isSo)}
              onOpenSettings={openSettings}
              joinButton={joinButton}
            />
          ) : (
            <CompactCard name={title} description={room?.description} joinButton={joinButton} />
          )}
        </View>
        <View style={[styles.fill, styles.beneath]}>
          <RoomMessages {...talk} />
        </View>
        <View style={styles.input}>
          <RoomInput roomId={roomId} />
        </View>
      </KeyboardAwareContainer>
      {sheet === "members" ? <InviteFriendModal roomId={roomId} onClose={() => setSheet(undefined)} /> : null}
      {sheet === "settings" ? (
        <RoomSettingsModal roomId={roomId} roomName={title} onClose={closeSettings} />
      ) : null}
      {showSupportPrompt ? <RoomSupportPrompt roomId={roomId} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // Between a call and the keyboard there is hardly space for it, and none to lose for what is being written.
  top: { flexShrink: 1, zIndex: 1 },
  book: { flex: 2 },
  // Over the card, which may need more than a call and the keyboard leave it.
  input: { zIndex: 2 },
  // The messages pass behind the round edge of the card above them.
  beneath: { marginTop: -topOverlap, minHeight: topOverlap },
});
