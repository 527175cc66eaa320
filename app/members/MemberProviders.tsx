import { open } from "core/navigation/open";
import { useRouteName } from "core/navigation/useRouteName";
import { registerCallEngine, useWebSocket, WebSocketContext, WebSocketProvider } from "core/realtime";
import { useUser } from "core/session/UserProvider";
import { settingChanges } from "core/settings/changes";
import { useSetting } from "core/settings/useSetting";
import { CafeCartContext, CafeCartProvider } from "features/cafes";
import { ChatProvider, SettingsDrawer } from "features/chat";
import { LazyMiniPlayer } from "features/multimedia";
import {
  NotificationManager,
  NotificationProvider,
  NotificationsContext,
  receivePushesInBackground,
} from "features/notifications";
import { PortalLayoutContext, PortalLayoutProvider } from "features/portal";
import { WalletContext, WalletProvider } from "features/wallet";
import { retryFailedPictures } from "platform/failedPictures";
import { loadCode } from "platform/lazyCode";
import { useContext, useEffect, useLayoutEffect } from "react";
import { Platform } from "react-native";
import { type RouteName, routes } from "../routes";
import { provideContexts } from "./memberContexts";
import { useIncomingCalls } from "./useIncomingCalls";
import { usePendingTarget } from "./usePendingTarget";

// Phones register this handler at startup (app/earlyPushes.ts). In browsers it can wait: pushes never start the page.
if (Platform.OS === "web") receivePushesInBackground();

registerCallEngine(async () => (await loadCode(() => import("features/calls"))).webRTCService);

export interface MemberProvidersProps {
  /** Whether the navigator is ready to open screens. */
  hasStarted: boolean;
}

/**
 * Context providers for members. Each may read the providers outside it, so their order matters. They are rendered next
 * to the screens instead of around them, so that loading their code after the log-in doesn't remount any screen.
 */
export default function MemberProviders({ hasStarted }: MemberProvidersProps) {
  return (
    <NotificationProvider>
      <WebSocketProvider>
        <ChatProvider>
          <CafeCartProvider>
            <WalletProvider>
              <PortalLayoutProvider>
                <ContextBridge />
                {hasStarted ? <NotificationManager /> : null}
                <AutoNavigation hasStarted={hasStarted} />
                <PictureReload />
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

/** Passes the contexts' values on to `WithMemberContexts`, which provides them around the members' screens. */
function ContextBridge() {
  const notifications = useContext(NotificationsContext);
  const webSocket = useContext(WebSocketContext);
  const cafeCart = useContext(CafeCartContext);
  const wallet = useContext(WalletContext);
  const portalLayout = useContext(PortalLayoutContext);
  // Before the browser paints, or text would appear one frame after its key press.
  useLayoutEffect(() => {
    provideContexts([
      [NotificationsContext, notifications],
      [WebSocketContext, webSocket],
      [CafeCartContext, cafeCart],
      [WalletContext, wallet],
      [PortalLayoutContext, portalLayout],
    ]);
  }, [notifications, webSocket, cafeCart, wallet, portalLayout]);
  useLayoutEffect(() => () => provideContexts(), []);
  return null;
}

/**
 * Opens screens without a press: for incoming calls, and for a deep link or invitation that had to wait for the
 * sign-in.
 */
function AutoNavigation({ hasStarted }: MemberProvidersProps) {
  const { isLoggedIn } = useUser();
  useIncomingCalls(isLoggedIn, hasStarted);
  usePendingTarget(isLoggedIn && hasStarted);
  return null;
}

/** Reloads pictures that failed to load while the device was offline. */
function PictureReload() {
  const { addOpenListener } = useWebSocket();
  useEffect(() => addOpenListener(retryFailedPictures), [addOpenListener]);
  return null;
}

/** Mini player, shown on every screen that isn't a player itself. */
function Player() {
  const { isLoggedIn } = useUser();
  const routeName = useRouteName();
  const isAway = routeName === undefined || routes[routeName as RouteName]?.isPlayer === true;
  return isLoggedIn ? <LazyMiniPlayer isAway={isAway} /> : null;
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
