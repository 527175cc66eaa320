/*
 * Lets the user write, attach, record and send. The text is a draft kept outside the component
 * under the chat's `talk`, so it doesn't depend on this component's state. One button at the right
 * sends, stops an answer or records, depending on text, focus and the chat's state. Menu choices
 * for photos and files are handled here, and the others go to the parent.
 */
import { getTranslation } from "core/language/useTranslation";
import { ComposerField } from "core/talk/ComposerField";
import { changeDraft, useDraft } from "core/talk/drafts";
import { keepFocus } from "core/talk/keepFocus";
import { Blur } from "core/ui/Blur";
import { dialog } from "core/ui/dialog";
import { vibrateBriefly } from "platform/vibration";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { AudioRecorder } from "../../media/voice/AudioRecorder";
import { WaitingMedia } from "../../media/WaitingMedia";
import type { Chat } from "../../state/useChat";
import { useHeaderHeight } from "../header/ChatHeader";
import { useLasting } from "../list/useLasting";
import { useChatLook } from "../look/chatLook";
import { handlePickDocument, handleTakePhoto } from "./attachments";
import { ComposerMenu } from "./ComposerMenu";
import { MenuButton } from "./MenuButton";
import type { MenuOption } from "./menuIcons";
import { MicrophoneButton, SendButton } from "./SendButton";
import { useTypingIndicator } from "./useTypingIndicator";

interface Props {
  chat: Chat;
  isMenuOpen: boolean;
  onMenuToggle: (isOpen: boolean) => void;
  /** Called with the options that the composer doesn't handle itself. */
  onMenuOption: (option: MenuOption) => void;
}

/** Composer for messages to people and to the assistant. */
export function ChatInput({ chat, isMenuOpen, onMenuToggle, onMenuOption }: Props) {
  const { talk, person, isAnswering, isUploading, isRecording } = chat;
  const inputText = useDraft(talk);
  const { glass, isOnPicture, mode } = useChatLook();
  const { bottom } = useSafeAreaInsets();
  const [isFocused, setFocused] = useState(false);
  const headerHeight = useHeaderHeight();
  // Upper edge of the composer within its parent, updated on layout. The menu gets the space
  // between it and the header: 700 with a header of 100 leaves 600.
  const [top, setTop] = useState(0);
  const tellTyping = useTypingIndicator(person?.ID);

  // The draft and the typing indicator must both see each change; sending reports an empty text to
  // the indicator.
  const handleTextChange = (text: string) => {
    changeDraft(talk, text);
    tellTyping(text);
  };
  const canStop = useLasting(isAnswering);
  const onSendPress = () => {
    // `canStop` comes late, so the second tap of a double tap doesn't stop the request.
    if (canStop) return chat.handleStopRequest();
    void chat.handleSendMessage();
    tellTyping("");
  };
  const onMicPress = async () => {
    onMenuToggle(false);
    // Voice messages need a person to receive them, so with the assistant the button explains this
    // instead of recording.
    if (!person) return explainVoice();
    vibrateBriefly(30);
    await (isRecording ? chat.stopRecording() : chat.startRecording());
  };
  // While the field has focus, the send button covers the microphone even if nothing is written. A
  // long press then records, but not during an answer or upload, or with text that could be sent.
  const onSendLongPress = () => {
    if (!isAnswering && !isUploading && !inputText.trim()) void onMicPress();
  };
  const choose = (option: MenuOption) => {
    // Closes the menu before acting, so it doesn't stay open behind a camera, file picker or
    // sheet.
    onMenuToggle(false);
    if (option === "contacts.takePhoto") void handleTakePhoto(chat);
    else if (option === "contacts.attachFile") void handlePickDocument(chat);
    else onMenuOption(option);
  };

  // Focus alone is enough to show the send button. While recording, the microphone button stays,
  // because it is what stops the recording.
  const canSend = (inputText !== "" || isFocused) && !isRecording;
  // Stays undefined for the assistant but is an empty string for a person without names. The menu
  // tells the two kinds of chat apart by `undefined`, so a nameless person still gets the menu for
  // people.
  const personName = person && (person.spiritualName || person.karmicName || "");
  return (
    <View onLayout={({ nativeEvent }) => setTop(nativeEvent.layout.y)}>
      {isMenuOpen ? (
        <ComposerMenu room={top - headerHeight} personName={personName} onChoose={choose} />
      ) : null}
      {/* Hidden while recording: its buttons look like those of the recording bar, which would lie over them. */}
      {isRecording ? null : <WaitingMedia {...chat} colors={glass} />}
      <View style={[styles.bar, { borderColor: glass.border, paddingBottom: 6 + bottom }]}>
        {isOnPicture ? <Blur mode="dark" /> : null}
        <View style={[StyleSheet.absoluteFill, { backgroundColor: glass.ground }]} />
        {isRecording ? (
          <View style={styles.gap} />
        ) : (
          <>
            <MenuButton person={person} isOpen={isMenuOpen} onPress={() => onMenuToggle(!isMenuOpen)} />
            <ComposerField
              value={inputText}
              onChange={handleTextChange}
              onFocusChange={setFocused}
              onSubmit={onSendPress}
              isOpen={!isAnswering}
              colors={glass}
              mode={mode}
            />
          </>
        )}
        <View {...keepFocus}>
          {canSend ? (
            <SendButton
              canStop={canStop}
              isUploading={isUploading}
              onPress={onSendPress}
              onLongPress={onSendLongPress}
            />
          ) : (
            <MicrophoneButton isRecording={isRecording} onPress={onMicPress} />
          )}
        </View>
      </View>
      <AudioRecorder {...chat} />
    </View>
  );
}

/**
 * Runs from a press rather than during rendering, so it can't use the translation hook.
 */
function explainVoice(): Promise<void> {
  const { t } = getTranslation();
  return dialog.alert({ title: t("chat.media.unavailable"), message: t("chat.attach.voiceNeedsPerson") });
}

/**
 * While recording, `gap` takes the place of the menu button and field. It keeps the microphone at
 * the right, and its height of 48 keeps the bar from collapsing.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: 56,
    paddingTop: 6,
    paddingHorizontal: 8,
    flexDirection: "row",
    alignItems: "flex-end",
    gap: 6,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  gap: { flex: 1, height: 48 },
});
