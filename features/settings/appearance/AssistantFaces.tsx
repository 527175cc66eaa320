/*
 * Lets the user choose an assistant from a row of round portraits. One table supplies the stored
 * key, the name and the two colours of a card, and the same key finds the portrait in
 * personaPictures. The card whose key equals the assistantType setting gets its own colours and a
 * tick, and the others take the neutral colours of the theme. A press only writes the setting, and
 * the new mark follows from reading it back.
 */
import { type TextKey, useTranslation } from "core/language/useTranslation";
import { settingChanges } from "core/settings/changes";
import type { Choices } from "core/settings/storedSettings";
import { useSetting } from "core/settings/useSetting";
import { OptionGroup } from "core/ui/OptionGroup";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import { personaPictures } from "features/chat";
import Check from "lucide-react-native/icons/check";
import { StyleSheet, View } from "react-native";

interface Assistant {
  /**
   * Typed by the setting, so an assistant that can't be stored doesn't compile. It must also have
   * a picture in personaPictures.
   */
  key: Choices["assistantType"];
  title: TextKey;
  /**
   * Colours the frame of the chosen card and the badge behind its tick.
   */
  border: string;
  /**
   * The border colour at a tenth of its opacity: #10B981 is 16,185,129. Change the two together.
   */
  ground: string;
}

/**
 * The order here is the order on the screen, from the start of the row.
 */
const assistants: Assistant[] = [
  {
    key: "suvrin2",
    title: "settings.appScreen.assistants.suvrin2",
    border: "#10B981",
    ground: "rgba(16,185,129,0.1)",
  },
  {
    key: "suvrin",
    title: "settings.appScreen.assistants.suvrin",
    border: "#00838F",
    ground: "rgba(0,131,143,0.1)",
  },
  {
    key: "smiley",
    title: "settings.appScreen.assistants.smiley",
    border: "#F59E0B",
    ground: "rgba(245,158,11,0.1)",
  },
];

/** The assistants to choose from. Two of them differ only in their looks. */
export function AssistantFaces() {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const assistantType = useSetting("assistantType");
  return (
    <OptionGroup label={t("settings.appScreen.assistant.sectionTitle")} style={styles.faces}>
      {assistants.map(({ key, title, border, ground }) => {
        const isChosen = key === assistantType;
        return (
          <Touchable
            key={key}
            role="radio"
            selected={isChosen}
            onPress={() => void settingChanges.setAssistantType(key)}
            style={[
              styles.card,
              {
                backgroundColor: isChosen ? ground : colors.surface,
                borderColor: isChosen ? border : colors.border,
              },
            ]}
          >
            <Image source={personaPictures[key]} alt="" style={styles.face} />
            <Text kind="label" align="center">
              {t(title)}
            </Text>
            {isChosen ? (
              <View style={[styles.badge, { backgroundColor: border }]}>
                <Check size={12} color="#FFFFFF" strokeWidth={3} />
              </View>
            ) : null}
          </Touchable>
        );
      })}
    </OptionGroup>
  );
}

/**
 * The frame is equally wide in both states, so choosing a card doesn't move its content. Radii of
 * 28 for 56 and 10 for 20 make the portrait and the badge circles.
 */
const styles = StyleSheet.create({
  faces: { flexDirection: "row" },
  card: {
    flex: 1,
    alignItems: "center",
    gap: 6,
    paddingVertical: 12,
    paddingHorizontal: 4,
    borderRadius: 16,
    borderWidth: 1.5,
  },
  face: { width: 56, height: 56, borderRadius: 28 },
  badge: {
    position: "absolute",
    top: 6,
    right: 6,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: "center",
    justifyContent: "center",
  },
});
