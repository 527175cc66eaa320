/*
 * Renders a square button of 44 whose content depends on `person`: their avatar in a conversation
 * with a person, three dots with the assistant. The label follows the same condition. The open
 * state belongs to the parent, which passes it in as `isOpen` and changes it in `onPress`.
 */
import type { Contact } from "core/directory/contact";
import { useTranslation } from "core/language/useTranslation";
import { Avatar } from "core/ui/Avatar";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet } from "react-native";
import { useChatLook } from "../look/chatLook";
import { getInitial } from "../person/initial";

interface Props {
  /** Undefined with the assistant. */
  person?: Contact;
  isOpen: boolean;
  onPress: () => void;
}

export function MenuButton({ person, isOpen, onPress }: Props) {
  const { t } = useTranslation();
  // `useChatLook` throws without a `ChatLookProvider` above, so the button can't be rendered
  // outside a conversation.
  const { ink } = useChatLook().glass;
  const { accent } = useTheme().colors;
  return (
    <Touchable
      label={t(person ? "chat.menuTitle" : "chat.newChat")}
      expanded={isOpen}
      onPress={onPress}
      style={styles.button}
    >
      {person ? (
        <Avatar size={32} name="" url={person.avatarUrl} initials={getInitial(person)} ground={accent} />
      ) : (
        <Text kind="strong" style={[styles.dots, { color: ink }]}>
          •••
        </Text>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
  dots: { letterSpacing: 1 },
});
