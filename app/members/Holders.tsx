import { open } from "core/navigation/open";
import { useRouteName } from "core/navigation/useRouteName";
import { registerCallEngine, useWebSocket, WebSocketContext, WebSocketProvider } from "core/realtime";
import { useUser } from "core/session/UserProvider";
import { settingChanges } from "core/settings/changes";
import { useSetting } from "core/settings/useSetting";
import { CafeCartContext, CafeCartProvider } from "features/cafes";
import { ChatProvider, SettingsDrawer } from "features/chat";
import { MiniPlayerPlace } from "features/multimedia";
import {
  NotificationManager,
  NotificationProvider,
  NotificationsContext,
  receivePushesInBackground,
} from "features/notifications";
import { PortalLayoutContext, PortalLayoutProvider } from "features/portal";
import { WalletContext, WalletProvider } from "features/wallet";
import { loadCode } from "platform/lazyCode";
import { askForLostPictures } from "platform/lostPictures";
import { useContext, useEffect, useLayoutEffect } from "react";
import { Platform } from "react-native";
import { type RouteName, routes } from "../routes";
import { handOver } from "./held";
import { useIncomingCalls } from "./useIncomingCalls";
import { useWayIn } from "./useWayIn";

// A phone has done so at its start. A page hears of pushes only from now on, those of the meantime included.
if (Platform.OS === "web") receivePushesInBackground();

registerCallEngine(async () => (await loadCode(() => import("features/calls"))).webRTCService);

export interface HoldersProps {
  /** Whether there are screens that can be opened. */
  hasStarted: boolean;
}

/**
 * The holders of what members share. Each may read those outside it, so their order matters. They stand beside the screens
 * and not around them: so their code can come after the log-in, and no screen begins anew when it does.
 */
export default function Holders({ hasStarted }: HoldersProps) {
  return (
    <NotificationProvider>
      <WebSocketProvider>
        <ChatProvider>
          <CafeCartProvider>
            <WalletProvider>
              <PortalLayoutProvider>
                <HandOver />
                {hasStarted ? <NotificationManager /> : null}
                <Doorbell hasStarted={hasStarted} />
                <Pictures />
                <Player />
                <Menu />
              </PortalLayoutProvider>
            </WalletProvider>
          </CafeCartProvider>
        </ChatProvider>
      </WebSocketProvider>
    </NotificationProvider>
  );
}

/** Whatever the holders above have to tell: the screens find it where they would if they stood here. */
function HandOver() {
  const notifications = useContext(NotificationsContext);
  const webSocket = useContext(WebSocketContext);
  const cafeCart = useContext(CafeCartContext);
  const wallet = useContext(WalletContext);
  const portalLayout = useContext(PortalLayoutContext);
  // Before anything is painted, or letters would appear a moment after their key.
  useLayoutEffect(() => {
    handOver([
      [NotificationsContext, notifications],
      [WebSocketContext, webSocket],
      [CafeCartContext, cafeCart],
      [WalletContext, wallet],
      [PortalLayoutContext, portalLayout],
    ]);
  }, [notifications, webSocket, cafeCart, wallet, portalLayout]);
  useLayoutEffect(() => () => handOver(), []);
  return null;
}

/** What leads somewhere by itself: calls, and what somebody came for. */
function Doorbell({ hasStarted }: HoldersProps) {
  const { isLoggedIn } = useUser();
  useIncomingCalls(isLoggedIn, hasStarted);
  useWayIn(isLoggedIn && hasStarted);
  return null;
}

/** Those that got lost on their way come when the line is back. */
function Pictures() {
  const { addOpenListener } = useWebSocket();
  useEffect(() => addOpenListener(askForLostPictures), [addOpenListener]);
  return null;
}

/** What plays stays in reach on every screen that doesn't show it itself. */
function Player() {
  const { isLoggedIn } = useUser();
  const routeName = useRouteName();
  const isAway = routeName === undefined || routes[routeName as RouteName]?.isPlayer === true;
  return isLoggedIn ? <MiniPlayerPlace isAway={isAway} /> : null;
}

function Menu() {
  const isMenuOpen = useSetting("isMenuOpen");
  return (
    <SettingsDrawer
      isVisible={isMenuOpen}
      onClose={() => settingChanges.setIsMenuOpen(false)}
      onNavigateToChat={() => open("Chat")}
    />
  );
}
