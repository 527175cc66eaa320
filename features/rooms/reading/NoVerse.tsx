/*
 * Fills the reading card when there is no verse text to show. Folded, it is no more than the
 * settings button; expanded, it becomes a scrollable column with an explanation above the button
 * and the caller's children below. The state of `query` decides what appears: loading hides the
 * button, and loaded data without text gives the notice about missing verses.
 */
import { usePressFeedback } from "core/frame/usePressFeedback";
import { useTranslation } from "core/language/useTranslation";
import { ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import SlidersHorizontal from "lucide-react-native/icons/sliders-horizontal";
import type { ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { ROOM_CHAT_DENSITY as density } from "../look/roomTokens";
import { useRoomLook } from "../look/useRoomLook";
import type { Reading } from "./useReading";

interface Props {
  query: Reading["query"];
  isExpanded: boolean;
  onOpenSettings: () => void;
  /** Shown at the end. */
  children?: ReactNode;
}

/** Placeholder for a missing verse, with a button that leads to another one. */
export function NoVerse({ query, isExpanded, onOpenSettings, children }: Props) {
  const { t } = useTranslation();
  const { colors, styles: look } = useRoomLook();
  const vibrate = usePressFeedback();
  const open = () => {
    vibrate();
    onOpenSettings();
  };
  // While the query loads, the verse may still arrive, so no other one is offered. A folded card
  // then renders nothing here.
  const button = query.isLoading ? null : (
    <Touchable
      onPress={open}
      style={[styles.button, { backgroundColor: colors.accentSoft, borderColor: colors.accent }]}
    >
      <SlidersHorizontal size={18} color={colors.accent} />
      <Text lines={2} style={[look.semibold(15, 18), styles.words, { color: colors.readerPrimaryText }]}>
        {t("reader.settings")}
      </Text>
    </Touchable>
  );
  if (!isExpanded) return button;
  // An empty chapter loads as `[]`, which is truthy, so it gets the notice. Only when there is no
  // data at all does `ReadState` present the query.
  return (
    <ScrollView style={styles.fill} contentContainerStyle={styles.content}>
      {query.data ? (
        <Text align="center" style={[look.text(15, 21), { color: colors.readerSecondaryText }]}>
          {`${t("reader.no_verses_title")}\n${t("reader.no_verses_hint")}`}
        </Text>
      ) : (
        <ReadState query={query} />
      )}
      {button}
      {children}
    </ScrollView>
  );
}

/**
 * `flexGrow` centres short content, yet lets long content scroll.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1, justifyContent: "center", gap: 14 },
  button: {
    paddingHorizontal: 18,
    paddingVertical: 10,
    borderRadius: density.radiusPill,
    borderWidth: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
  },
  words: { flexShrink: 1 },
});
