/*
 * Adds buttons below the content of a message: ask again, go to a section, show a place on the
 * map. Each depends on its own field of the message, so several can appear together, or none.
 * `Link` gives them a common look, and the handlers pass the field's value on to the assistant or
 * to navigation.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { inkOnBright } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import ArrowRight from "lucide-react-native/icons/arrow-right";
import MapPin from "lucide-react-native/icons/map-pin";
import RotateCw from "lucide-react-native/icons/rotate-cw";
import { StyleSheet, View } from "react-native";
import { openSearchedSection } from "../../assistant/asking/searchTabs";
import type { BubbleColors } from "../look/chatLook";

interface Props {
  message: DisplayMessage;
  colors: BubbleColors;
  /** Called with a question for the assistant. */
  onAsk: (question: string) => void;
}

/** Buttons of a message, mostly links to other parts of the app. */
export function MessageLinks({ message, colors, onAsk }: Props) {
  const { t } = useTranslation();
  const { navTab, mapData, unanswered } = message;
  // Takes the first marker that has both coordinates. One check of the sum is enough: 55 +
  // undefined is NaN and fails, while 0 + 0 is finite and passes.
  const place = mapData?.markers?.find(({ latitude, longitude }) => Number.isFinite(latitude + longitude));
  // An empty `unanswered` or `navTab` counts as missing, so no button can send an empty question
  // or lead to a nameless section.
  return (
    <>
      {unanswered ? (
        <Link
          icon={RotateCw}
          title={t("chat.askAgain")}
          ground={colors.accent}
          onPress={() => onAsk(unanswered)}
        />
      ) : null}
      {navTab ? (
        <Link
          icon={ArrowRight}
          title={t("chat.goToSection")}
          ground={colors.accent}
          onPress={() => openSearchedSection(navTab)}
        />
      ) : null}
      {place ? (
        <Link
          icon={MapPin}
          title={t("chat.showOnMap")}
          ground="#4ADE80"
          onPress={() => open("MapGeoapify", { focusMarker: place })}
        />
      ) : null}
    </>
  );
}

interface LinkProps {
  icon: LucideIcon;
  title: string;
  /**
   * Has to be a bright color, since icon and title are drawn in `inkOnBright` whatever the theme.
   */
  ground: string;
  onPress: () => void;
}

function Link({ icon: Icon, title, ground, onPress }: LinkProps) {
  return (
    <Touchable onPress={onPress} style={styles.link}>
      <View style={[styles.pill, { backgroundColor: ground }]}>
        <Icon size={16} color={inkOnBright} />
        <Text kind="label" style={{ color: inkOnBright }}>
          {title}
        </Text>
      </View>
    </Touchable>
  );
}

/**
 * `alignSelf` keeps the touch area as wide as the pill instead of the whole bubble. The radius of
 * 18 is half of the minimum height of 36, which makes the ends round.
 */
const styles = StyleSheet.create({
  link: { alignSelf: "flex-start", justifyContent: "center", marginTop: 4 },
  pill: {
    minHeight: 36,
    paddingHorizontal: 14,
    borderRadius: 18,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
  },
});
