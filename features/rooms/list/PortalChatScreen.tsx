/*
 * Shows one list of rooms in two views and lets the user create a new one. A single query supplies
 * the rooms, and the tab only filters them, so switching tabs needs no request. The header, the
 * empty state and the list all follow from that filtered result, while the form for a new room is
 * mounted on top only when needed.
 */
import { usePressFeedback } from "core/frame/usePressFeedback";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { useDarkMode } from "core/settings/SettingsProvider";
import { useBackground } from "core/settings/useSetting";
import { ChatBackground } from "core/talk/ChatBackground";
import { Button } from "core/ui/Button";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import Plus from "lucide-react-native/icons/plus";
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { CreateRoomModal } from "../creation/CreateRoomModal";
import { useNewRoom } from "../creation/useNewRoom";
import { roomsQuery } from "../roomQueries";
import { NoRooms } from "./NoRooms";
import { RoomRow } from "./RoomRow";
import { RoomsHeader, type RoomsTab } from "./RoomsHeader";

/**
 * Passed on to the header as it is, so it may be missing where there is nothing to go back to.
 */
interface Props {
  onBackPress?: () => void;
}

/** Lists the user's rooms and the open ones. */
export function PortalChatScreen({ onBackPress }: Props) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const vibrate = usePressFeedback();
  // Loaded at each visit, but not when the user returns from a room.
  const rooms = useRead({ ...roomsQuery(useUserId()), refetchOnMount: "always", subscribed: true });
  const [tab, setTab] = useState<RoomsTab>("my");
  const picture = usePortalPicture();
  const [isCreating, setCreating] = useState(false);
  // Called here and not in the modal, so the hook stays mounted when the form is closed. Its
  // callback hides the form.
  const newRoom = useNewRoom(() => setCreating(false));

  // A public room the user belongs to appears under both tabs. Until the rooms have loaded this is
  // undefined and not an empty list, so the header gets no count instead of 0.
  const shown = rooms.data?.filter(({ isMember, isPublic }) => (tab === "my" ? isMember : isPublic));
  // Shared by the floating button and the one in the empty list, so both vibrate and open the same
  // form.
  const startCreating = () => {
    vibrate();
    setCreating(true);
  };
  // The button floats above the list, 16 over the safe area: an inset of 34 puts it at 50. The
  // list's end space lets the last row scroll clear of it.
  return (
    <Screen variant="chat" backdrop={picture}>
      <PagedList
        query={rooms}
        items={shown}
        renderItem={(room) => <RoomRow room={room} isOpenTab={tab === "open"} />}
        header={<RoomsHeader tab={tab} count={shown?.length} onChange={setTab} onBack={onBackPress} />}
        empty={<NoRooms tab={tab} onCreate={startCreating} />}
        endSpace={92}
      />
      <View style={[styles.create, { bottom: 16 + bottom }]}>
        <Button icon={Plus} title={t("chat.rooms.create")} onPress={startCreating} />
      </View>
      {isCreating ? (
        <CreateRoomModal form={newRoom} isOverPicture={!!picture} onClose={() => setCreating(false)} />
      ) : null}
    </Screen>
  );
}

/** In dark mode, the picture behind the portal is also shown behind the rooms. */
function usePortalPicture(): ReactNode {
  // Both hooks run before the condition, since hooks must be called in the same order at every
  // render.
  const { type, value } = useBackground("portal");
  const isDarkMode = useDarkMode();
  // Without a picture the screen gets no backdrop, and the form is told that it isn't over one.
  if (!isDarkMode || type !== "image") return undefined;
  return <ChatBackground ground={{ kind: "picture", address: value }} />;
}

const styles = StyleSheet.create({ create: { position: "absolute", right: 16 } });
