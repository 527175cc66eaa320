/*
 * Shows the portal's chat screen inside ProtectedScreen, with a back action that gives press
 * feedback before it leaves, falling back on "Portal".
 */
import { usePressFeedback } from "core/frame/usePressFeedback";
import { goBackOr } from "core/navigation/open";
import { ProtectedScreen } from "core/session/ProtectedScreen";
import { PortalChatScreen } from "./PortalChatScreen";

export default function RoomsHomeScreen() {
  const vibrate = usePressFeedback();
  const goBack = () => {
    vibrate();
    goBackOr("Portal");
  };
  return (
    <ProtectedScreen>
      <PortalChatScreen onBackPress={goBack} />
    </ProtectedScreen>
  );
}
