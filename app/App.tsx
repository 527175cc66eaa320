import { NetworkStatusProvider } from "core/network/NetworkStatusProvider";
import { QueryProvider } from "core/query/QueryProvider";
import { UserProvider } from "core/session/UserProvider";
import { SettingsProvider } from "core/settings/SettingsProvider";
import { ChatProvider } from "features/chat";
import { NotificationProvider } from "features/notifications";
import { PortalLayoutProvider } from "features/portal";
import { WebSocketProvider } from "features/realtime";
import { WalletProvider } from "features/wallet";
import { KeyboardProvider } from "platform/keyboard";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { AppContent } from "./AppContent";

/** The holders of what the whole app shares. Each may read those outside it, so their order matters. */
export function App() {
  return (
    <SafeAreaProvider>
      <KeyboardProvider>
        <QueryProvider>
          <UserProvider>
            <SettingsProvider>
              <NotificationProvider>
                <NetworkStatusProvider>
                  <WebSocketProvider>
                    <ChatProvider>
                      <WalletProvider>
                        <PortalLayoutProvider>
                          <AppContent />
                        </PortalLayoutProvider>
                      </WalletProvider>
                    </ChatProvider>
                  </WebSocketProvider>
                </NetworkStatusProvider>
              </NotificationProvider>
            </SettingsProvider>
          </UserProvider>
        </QueryProvider>
      </KeyboardProvider>
    </SafeAreaProvider>
  );
}
