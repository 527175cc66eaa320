import { NetworkStatusProvider } from "core/network/NetworkStatusProvider";
import { QueryProvider } from "core/query/QueryProvider";
import { UserProvider } from "core/session/UserProvider";
import { SettingsProvider } from "core/settings/SettingsProvider";
import { KeyboardProvider } from "platform/keyboard";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { AppContent } from "./AppContent";

/**
 * Context providers that guests need, too; those for members only are in members/MemberProviders.tsx. Each may read the
 * providers outside it, so their order matters.
 */
export function App() {
  return (
    <SafeAreaProvider>
      <KeyboardProvider>
        <QueryProvider>
          <UserProvider>
            <SettingsProvider>
              <NetworkStatusProvider>
                <AppContent />
              </NetworkStatusProvider>
            </SettingsProvider>
          </UserProvider>
        </QueryProvider>
      </KeyboardProvider>
    </SafeAreaProvider>
  );
}
