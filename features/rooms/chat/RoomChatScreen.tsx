/*
 * Puts a room together from its parts: header, call, shared book or plain card, messages and
 * composer. The room query decides most of it: the role gives the header its actions, the book
 * code picks the card, and an error that closes the room replaces the messages with a reason and
 * removes the composer. Messages and call state live in hooks called here, so they outlast the
 * views that show them, for example while the open book hides the chat. Sheets are mounted only
 * while open, one at a time.
 */
import { failureText, isClosed, statusOf } from "core/api/failure";
import { KeyboardAwareContainer } from "core/frame/KeyboardAwareContainer";
import { useTranslation } from "core/language/useTranslation";
import { useStoredValue } from "core/query/useStoredValue";
import { talkColumn } from "core/ui/column";
import { Empty } from "core/ui/states";
import DoorClosed from "lucide-react-native/icons/door-closed";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { RoomSupportPrompt } from "../donation/RoomSupportPrompt";
import { useRoomLook } from "../look/useRoomLook";
import { InviteFriendModal } from "../members/InviteFriendModal";
import { ReadingCard } from "../reading/ReadingCard";
import { readerExpanded } from "../reading/readerExpanded";
import type { RoomChatParams } from "../routes";
import { RoomSettingsModal } from "../settings/RoomSettingsModal";
import { useRoom } from "../useRoom";
import { RoomVideoBar } from "../video/RoomVideoBar";
import { CompactCard } from "./CompactCard";
import { JoinButton } from "./JoinButton";
import { ListenerBanner } from "./ListenerBanner";
import { RoomMessages, topOverlap } from "./messages/RoomMessages";
import { useHasNews } from "./messages/useHasNews";
import { useRoomMessages } from "./messages/useRoomMessages";
import { RoomHeader } from "./RoomHeader";
import { RoomInput } from "./RoomInput";
import { useRoomVideo } from "./useRoomVideo";

/** A room: chat, shared reading and video call. */
export default function RoomChatScreen(params: RoomChatParams) {
  // The support prompt is on unless the caller passes false, and still waits for the room to load.
  const { roomId, isYatraChat, listenerMode, liveId, showSupportPrompt = true } = params;
  const { t } = useTranslation();
  // RoomInput pads itself by at least this inset, and the keyboard container gets the same value
  // as a negative offset.
  const { bottom } = useSafeAreaInsets();
  const { colors } = useRoomLook();
  const query = useRoom(roomId);
  // True for errors that shut the user out. Other failures leave the screen as it is, with
  // whatever data the query has.
  const isOutside = isClosed(query.error);
  // A missing room means that the live has ended only if the screen was opened for a live. Without
  // a liveId, the same 404 gets the general failure text.
  const isOver = liveId !== undefined && statusOf(query.error) === 404;
  const whyOutside = isOver
    ? t("portal.channelDetailsSadhu.alerts.liveEndedTitle")
    : failureText(query.error, t);
  // A query can keep data from an earlier load beside a later error. Dropping it here also removes
  // the role, the book and the support prompt for somebody who is shut out.
  const room = isOutside ? undefined : query.data;
  // Undefined until there is a stored value, which counts as expanded: a room with a book then
  // opens on the book.
  const [isExpanded = true, changeExpanded] = useStoredValue(readerExpanded);
  const talk = useRoomMessages(roomId, isOutside);
  const video = useRoomVideo(params);
  // One value for both sheets, so opening one replaces the other.
  const [sheet, setSheet] = useState<"members" | "settings">();

  // False while the room is loading, so the owner's actions appear only once the role is known.
  const isOwner = room?.myRole === "owner";
  // The parameter works at once, while yatraId is known only after the room has loaded.
  const isJourney = isYatraChat || room?.yatraId;
  // Lives and journeys pass a title for their rooms. Other rooms show their current name.
  const title = isJourney || liveId ? params.roomName : room?.name || params.roomName;
  // Owners and admins may invite, except in the chat of a journey, where nobody gets the button.
  const mayInvite = !isJourney && (isOwner || room?.myRole === "admin");
  /** The open book fills the screen. Folding it up shows the chat again. */
  const isReadingWhole = Boolean(room?.bookCode) && isExpanded;
  // The last argument is true only when the room is loaded and the messages are on screen. The
  // result goes to ReadingCard, which covers them while expanded.
  const hasNews = useHasNews(roomId, talk, room !== undefined && !isReadingWhole);
  /** Height between the header and the keyboard, little on a phone in landscape. */
  const [height, setHeight] = useState<number>();
  // The height is unknown before the first layout, which counts as roomy. Afterwards 380 is tight
  // and 400 is not. Tight makes the call small and drops the description.
  const isTight = height !== undefined && height < tight;
  const openSettings = () => setSheet("settings");
  const closeSettings = () => {
    // The settings also close after they were saved, when another sheet may be open.
    setSheet((current) => (current === "settings" ? undefined : current));
    // Runs on every close, saved or not, so that a new name, book or description shows up here.
    void query.refetch();
  };
  // Null while the call is open, for listeners and for people shut out. Both cards take the same
  // element, so the rule is kept in one place.
  const joinButton =
    video.isOpen || listenerMode || isOutside ? null : (
      <JoinButton isAvailable={video.isAvailable} onJoin={video.open} meetingLink={room?.meetingLink} />
    );

  return (
    <View style={[styles.fill, { backgroundColor: colors.canvas }]}>
      <RoomHeader
        title={title}
        onInvite={mayInvite ? () => setSheet("members") : undefined}
        onOpenSettings={isOwner ? openSettings : undefined}
      />
      <KeyboardAwareContainer style={styles.fill} extraOffset={-bottom}>
        <View style={styles.fill} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
          <View style={[styles.top, isReadingWhole && styles.fill]}>
            {video.isOpen ? (
              <RoomVideoBar
                roomId={roomId}
                isSmall={isTight}
                blockedByListener={listenerMode}
                onClose={video.close}
              />
            ) : null}
            {listenerMode ? <ListenerBanner /> : null}
            {room?.bookCode ? (
              <ReadingCard
                room={room}
                isExpanded={isExpanded}
                isTight={isTight}
                hasNews={hasNews}
                onToggle={() => void changeExpanded((isSo) => !isSo)}
                onOpenSettings={openSettings}
                joinButton={joinButton}
              />
            ) : isOutside ? null : (
              <CompactCard
                name={title}
                description={isTight ? undefined : room?.description}
                joinButton={joinButton}
              />
            )}
          </View>
          {isReadingWhole ? null : (
            <View style={[styles.fill, styles.beneath]}>
              {isOutside ? <Empty icon={DoorClosed} title={whyOutside} /> : <RoomMessages {...talk} />}
            </View>
          )}
          {isOutside ? null : <RoomInput roomId={roomId} />}
        </View>
      </KeyboardAwareContainer>
      {sheet === "members" ? <InviteFriendModal roomId={roomId} onClose={() => setSheet(undefined)} /> : null}
      {sheet === "settings" ? (
        <RoomSettingsModal roomId={roomId} roomName={title} onClose={closeSettings} />
      ) : null}
      {showSupportPrompt && room ? <RoomSupportPrompt roomId={roomId} /> : null}
    </View>
  );
}

/** Height in points below which a call's pictures would leave no room for reading and writing. */
const tight = 400;

/**
 * The top part has the higher zIndex because the messages are pulled up beneath it by topOverlap.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  top: { ...talkColumn, zIndex: 1 },
  // Messages scroll behind the rounded edge of the card above them.
  beneath: { marginTop: -topOverlap },
});
