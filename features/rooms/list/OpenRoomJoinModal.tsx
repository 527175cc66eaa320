/*
 * Lets the user choose how to join a room and passes that choice to onJoin. The request itself is
 * up to the parent, which reports its progress through isJoining and removes the dialog.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { DialogCard } from "core/ui/DialogCard";
import { SwitchRow } from "core/ui/SwitchRow";
import { useState } from "react";
import { View } from "react-native";

/**
 * While isJoining is true, the join button is busy and the cancel button is disabled.
 */
interface Props {
  roomName: string;
  isJoining: boolean;
  onJoin: (asListener: boolean) => void;
  onClose: () => void;
}

/** Asks whether the user joins an open room as a listener. Mount it only while it is open. */
export function OpenRoomJoinModal({ roomName, isJoining, onJoin, onClose }: Props) {
  const { t } = useTranslation();
  // Lives as long as the dialog is mounted, so each opening starts with the switch off.
  const [isListener, setListener] = useState(false);
  return (
    <DialogCard title={roomName || t("chat.joinRoom")} onClose={onClose}>
      <View testID="open-room-listener-switch">
        <SwitchRow
          title={t("chat.joinAsListener")}
          detail={t("chat.joinAsListenerDesc")}
          value={isListener}
          onChange={setListener}
        />
      </View>
      <Button title={t("chat.joinRoom")} busy={isJoining} onPress={() => onJoin(isListener)} />
      <Button kind="quiet" title={t("common.cancel")} disabled={isJoining} onPress={onClose} />
    </DialogCard>
  );
}
