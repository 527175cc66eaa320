/*
 * Sets up the surroundings of a conversation: the chosen look is read once and given to everything
 * below it, while its mode sets the app's light or dark theme. The background lies behind the
 * container that makes room for the keyboard, so it isn't part of what that container lays out.
 */
import { KeyboardAwareContainer } from "core/frame/KeyboardAwareContainer";
import { ChatBackground } from "core/talk/ChatBackground";
import { FrontMode } from "core/ui/FrontMode";
import { Look } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { ChatRoutes } from "../routes";
import { Conversation } from "./Conversation";
import { ChatLookProvider, useChosenLook } from "./look/chatLook";

/** Chat screen on the background that the user has chosen, which decides between light and dark mode. */
export default function ChatScreen(route: NonNullable<ChatRoutes["Chat"]>) {
  const look = useChosenLook();
  // The composer already pads its lower edge by this inset, so the keyboard container gets it as a
  // negative offset: 34 becomes -34.
  const { bottom } = useSafeAreaInsets();
  return (
    <Look value={look.mode}>
      <ChatLookProvider value={look}>
        <View style={styles.fill}>
          <FrontMode />
          <ChatBackground ground={look.ground} />
          <KeyboardAwareContainer style={styles.fill} extraOffset={-bottom}>
            <Conversation {...route} />
          </KeyboardAwareContainer>
        </View>
      </ChatLookProvider>
    </Look>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
