import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { closeSwipedRow } from "core/ui/SwipeRow";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import Archive from "lucide-react-native/icons/archive";
import ArchiveRestore from "lucide-react-native/icons/archive-restore";
import Pin from "lucide-react-native/icons/pin";
import PinOff from "lucide-react-native/icons/pin-off";
import Volume2 from "lucide-react-native/icons/volume-2";
import VolumeX from "lucide-react-native/icons/volume-x";
import { StyleSheet, View } from "react-native";
import type { Conversation } from "../inbox/Conversation";
import { chatInboxService } from "../inbox/chatInboxService";
import { messageService } from "../messages/messageService";

const buttonWidth = 84;
export const preferenceButtonsWidth = 3 * buttonWidth;

/** Swipe actions: archive, pin and mute, or their opposites. */
export function PreferenceButtons({ conversation }: { conversation: Conversation }) {
  const { t } = useTranslation();
  const { role, onAccent } = useTheme();
  const { peerUserId, archived = false, pinned, muted } = conversation;
  return (
    <View style={styles.buttons}>
      <SwipeButton
        icon={archived ? ArchiveRestore : Archive}
        title={t(archived ? "chat.inbox.unarchive" : "chat.inbox.archive")}
        color={archived ? "#475569" : "#7C3AED"}
        peerId={peerUserId}
        change={{ archived: !archived }}
      />
      <SwipeButton
        icon={pinned ? PinOff : Pin}
        title={t(pinned ? "chat.inbox.unpin" : "chat.inbox.pin")}
        color={pinned ? "#475569" : role.accent}
        ink={pinned ? undefined : onAccent}
        peerId={peerUserId}
        change={{ pinned: !pinned }}
      />
      <SwipeButton
        icon={muted ? Volume2 : VolumeX}
        title={t(muted ? "chat.inbox.unmute" : "chat.inbox.mute")}
        color={muted ? "#334155" : "#0F766E"}
        peerId={peerUserId}
        change={{ muted: !muted }}
      />
    </View>
  );
}

interface ButtonProps {
  icon: LucideIcon;
  title: string;
  color: string;
  ink?: string;
  peerId: number;
  change: { archived: boolean } | { pinned: boolean } | { muted: boolean };
}

function SwipeButton({ icon: Icon, title, color, ink = "#FFFFFF", peerId, change }: ButtonProps) {
  const { run } = useAction(
    async () => {
      closeSwipedRow();
      const answer = await messageService.updateChatPreference(peerId, change);
      await chatInboxService.updateConversationPatch(peerId, answer);
    },
    { onFailure: () => {} }, // the row stays as it was
  );
  return (
    <Touchable label={title} onPress={run} style={[styles.button, { backgroundColor: color }]}>
      <Icon size={20} color={ink} />
      <Text kind="caption" lines={2} align="center" style={[styles.title, { color: ink }]}>
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  buttons: { flex: 1, flexDirection: "row", gap: 6, paddingLeft: 8 },
  button: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: 4,
    borderRadius: 16,
    paddingHorizontal: 2,
  },
  title: { fontSize: 12, lineHeight: 15, fontWeight: "600" },
});
