/*
 * Shows the saved conversations in a panel above the current screen, to open, start or delete one.
 * The conversations and the current id come from useAssistant, while the drawer itself keeps only
 * the selection. That selection is undefined outside selection mode and a list of ids, possibly
 * empty, within it; it decides what a press on a card does, how a deletion is worded and whether
 * SelectionBar appears. Opening and starting go through go, which also leaves the drawer, and both
 * ways to delete go through remove, which asks first.
 */
import { FlashList } from "core/frame/FlashList";
import { useTranslation } from "core/language/useTranslation";
import { useUser } from "core/session/UserProvider";
import { settingChanges } from "core/settings/changes";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { IconButton } from "core/ui/IconButton";
import { Layer } from "core/ui/Layer";
import { Pressable } from "core/ui/Pressable";
import { Empty } from "core/ui/states";
import { Text } from "core/ui/Text";
import { Look, useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import MessageSquare from "lucide-react-native/icons/message-square";
import Pencil from "lucide-react-native/icons/pencil";
import Plus from "lucide-react-native/icons/plus";
import X from "lucide-react-native/icons/x";
import { useEffect, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useAssistant } from "../useAssistant";
import { HistoryCard } from "./HistoryCard";
import { SelectionBar } from "./SelectionBar";
import type { SettingsDrawerProps } from "./SettingsDrawer";
import { useDrawerMotion } from "./useDrawerMotion";

/**
 * SettingsDrawer mounts the drawer only while it is visible, so the flag isn't passed on.
 */
type Props = Omit<SettingsDrawerProps, "isVisible">;

/** Always in light mode, as paper is. */
export function HistoryDrawer(props: Props) {
  // Drawer is a component of its own because it calls useTheme, which has to run below Look to get
  // the light colors.
  return (
    <Look value="light">
      <Drawer {...props} />
    </Look>
  );
}

/**
 * SettingsDrawer unmounts this on closing, so a selection is gone when the drawer opens again.
 */
function Drawer({ onClose, onNavigateToChat }: Props) {
  const { t } = useTranslation();
  const { isLoggedIn } = useUser();
  const { history, currentChatId, loadChat, handleNewChat, deleteChats } = useAssistant();
  /** Undefined while nothing is being selected. */
  const [selected, setSelected] = useState<string[]>();
  const { top, bottom } = useSafeAreaInsets();
  const { colors } = useTheme();
  // After a closing swipe, onClose is called when the panel has slid out. A press on the shade
  // calls it directly, without that animation.
  const motion = useDrawerMotion(onClose);
  // The empty list makes this run when the drawer is mounted, not on later renders.
  useEffect(settingChanges.fetchModels, []);

  // The choice comes first, so the switch to the other conversation is already requested when the
  // drawer closes and the chat screen is shown.
  const go = (choose: () => void) => {
    choose();
    onClose();
    onNavigateToChat();
  };
  // Removes an id that is present and appends one that isn't: toggling "a" in ["a", "b"] gives
  // ["b"], and toggling it again gives ["b", "a"]. The order has no effect, as only membership and
  // length are used. Working from the previous ids lets two quick presses both count.
  const toggle = (id: string) =>
    setSelected((ids = []) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]));
  // Serves the delete icon of a card, with one id, and SelectionBar, with the ticked ones. The ids
  // are fixed at the press, so the number in the question matches what is deleted afterwards.
  const remove = async (ids: string[]) => {
    // The mode chooses the wording, not the number of ids: a single ticked conversation gets the
    // question for several, ending in "(1)".
    const message = selected ? `${t("chat.deleteMultipleConfirm")} (${ids.length})` : t("chat.deleteConfirm");
    const words = { title: t("common.confirm"), message, yes: t("common.delete"), danger: true };
    // Declining leaves the selection as it was, so the user can go on ticking.
    if (!(await dialog.confirm(words))) return;
    deleteChats(ids);
    // Leaves selection mode. If deleted ids stayed in the list, they would still count when its
    // length is compared with that of the history to see whether everything is ticked.
    setSelected(undefined);
  };

  // Shade and panel follow the same animated value, so fading and sliding stay in step even during
  // a swipe. The list gets the selection and the current id as extraData because its rows depend
  // on both while the history itself stays unchanged; without it, ticks and the highlight could be
  // outdated. The bottom inset is padding inside the list, so the last card can scroll clear of
  // it. An empty history hides the edit button and SelectionBar, even if selection mode is still
  // on.
  return (
    <Layer onClose={onClose}>
      <Animated.View style={[StyleSheet.absoluteFill, motion.shade]}>
        <Pressable
          style={[StyleSheet.absoluteFill, styles.shade]}
          focusable={false}
          accessibilityLabel={t("common.close")}
          onPress={onClose}
        >
          <LinearGradient
            colors={["rgba(0, 0, 0, 0.6)", "rgba(0, 0, 0, 0)"]}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={StyleSheet.absoluteFill}
          />
        </Pressable>
      </Animated.View>
      <Animated.View
        {...motion.drag}
        role="dialog"
        aria-label={t("chat.history")}
        accessibilityViewIsModal
        style={[styles.panel, { paddingTop: top + 12 }, motion.panel]}
      >
        <View style={styles.top}>
          <View style={styles.title}>
            <Text kind="title" isHeading lines={2} style={styles.ink}>
              {t("chat.history")}
            </Text>
            <View style={[styles.line, { backgroundColor: colors.accent }]} />
          </View>
          {history.length > 0 ? (
            <IconButton
              icon={selected ? X : Pencil}
              label={t(selected ? "common.cancel" : "common.edit")}
              onPress={() => setSelected(selected ? undefined : [])}
              size={20}
            />
          ) : null}
        </View>
        <Button
          icon={Plus}
          title={t("chat.newChatBtn")}
          onPress={() => go(handleNewChat)}
          disabled={!isLoggedIn}
        />
        {selected && history.length > 0 ? (
          <SelectionBar
            count={selected.length}
            isWhole={selected.length === history.length}
            onSelectAll={(isWhole) => setSelected(isWhole ? history.map(({ id }) => id) : [])}
            onDelete={() => remove(selected)}
          />
        ) : null}
        {history.length === 0 ? (
          <Empty icon={MessageSquare} title={t("chat.noHistory")} />
        ) : (
          <View style={styles.list}>
            <FlashList
              data={history}
              extraData={[selected, currentChatId]}
              // Otherwise a conversation that moves to the top would end up above the visible part.
              maintainVisibleContentPosition={{ disabled: true }}
              keyExtractor={({ id }) => id}
              renderItem={({ item: chat }) => (
                <HistoryCard
                  key={chat.id}
                  chat={chat}
                  isOpen={chat.id === currentChatId}
                  isSelected={selected?.includes(chat.id)}
                  onPress={() => (selected ? toggle(chat.id) : go(() => loadChat(chat.id)))}
                  onDelete={() => remove([chat.id])}
                />
              )}
              contentContainerStyle={{ paddingBottom: 16 + bottom }}
            />
          </View>
        )}
      </Animated.View>
    </Layer>
  );
}

/**
 * The panel has no width here, as motion.panel supplies it: three quarters of the window, at most
 * 400, so 270 in a window of 360. The list's margin of -14 cancels the panel's padding of 14, and
 * each card then brings its own margin of 14, which lines it up with the button above. Change
 * these three numbers together.
 */
const styles = StyleSheet.create({
  shade: { backgroundColor: "rgba(0, 0, 0, 0.5)" },
  panel: {
    position: "absolute",
    top: 0,
    bottom: 0,
    right: 0,
    paddingHorizontal: 14,
    gap: 12,
    backgroundColor: "#F2EFE6",
    borderTopLeftRadius: 28,
    borderBottomLeftRadius: 28,
  },
  top: { flexDirection: "row", alignItems: "flex-start", gap: 4 },
  title: { flex: 1, gap: 6, paddingTop: 6 },
  ink: { color: "#1B2432" },
  line: { width: 36, height: 3, borderRadius: 2 },
  // Room for the cards' shadows.
  list: { flex: 1, marginHorizontal: -14 },
});
