/*
 * Shows newly emitted notifications as banners that close by themselves. `FrontNotices` subscribes
 * to `frontNews` and keeps a short list of its own, and each `FrontNotice` runs its own countdown.
 * Closing a banner changes only this list. A tap also marks the entry as read through `onRead` and
 * passes its data to the notification service.
 */
import { useIsAppActive } from "core/frame/useIsAppActive";
import { useTranslation } from "core/language/useTranslation";
import { navigationRef } from "core/navigation/open";
import { AppOverlay } from "core/ui/AppOverlay";
import { column } from "core/ui/column";
import { useFrontMode } from "core/ui/FrontMode";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { Look, useTheme } from "core/ui/useTheme";
import X from "lucide-react-native/icons/x";
import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { AppNotification } from "../notificationList";
import { notificationService } from "../notificationService";
import { getTypeLook } from "../panel/typeLook";
import { frontNews, isAlreadyShown } from "./frontNews";

const max = 3;
/**
 * Milliseconds, counted for each banner separately.
 */
const shownFor = 8000;
/** Height of a screen's header, which keeps its back button visible. */
const header = 56;

/**
 * Banners for the latest important notifications, above every screen. They disappear by themselves, and stay in the
 * panel.
 */
export function FrontNotices({ onRead }: { onRead: (id: string) => void }) {
  const { top } = useSafeAreaInsets();
  const mode = useFrontMode();
  const isInFront = useIsAppActive();
  const [notices, setNotices] = useState<AppNotification[]>([]);
  // The newest goes first, so the cut drops the oldest: a fourth banner replaces the first of
  // three. What `add` returns becomes the cleanup of the effect.
  useEffect(() => frontNews.add((added) => setNotices((now) => [added, ...now].slice(0, max))), []);
  // Removes banners for what the new screen already shows.
  useEffect(() => {
    // The listener is registered once, so it reads the banners through the updater. A list taken
    // from the first render would still be empty.
    const tidy = () => setNotices((now) => now.filter((notice) => !isAlreadyShown(notice)));
    return navigationRef.addListener("state", tidy);
  }, []);
  // Stands below the hooks, as React needs the same ones in every render.
  if (notices.length === 0) return null;
  const close = ({ id }: AppNotification) => setNotices((now) => now.filter((notice) => notice.id !== id));
  const follow = (notice: AppNotification) => {
    // Closes the banner first, so that it goes away even if its data leads to no screen.
    close(notice);
    onRead(notice.id);
    notificationService.handleNotificationAction(notice.data);
  };
  return (
    <AppOverlay>
      <Look value={mode}>
        <View aria-live="polite" style={[styles.place, { paddingTop: top + header }]}>
          {notices.map((notice) => (
            <FrontNotice
              key={notice.id}
              notice={notice}
              isSeen={isInFront}
              onPress={() => follow(notice)}
              onClose={() => close(notice)}
            />
          ))}
        </View>
      </Look>
    </AppOverlay>
  );
}

interface Props {
  notice: AppNotification;
  /** The countdown starts once the banner is visible. */
  isSeen: boolean;
  onPress: () => void;
  /**
   * Called by the close button and at the end of the countdown.
   */
  onClose: () => void;
}

function FrontNotice({ notice, isSeen, onPress, onClose }: Props) {
  const { t } = useTranslation();
  const { colors, brand, dark } = useTheme();
  const { type, title, body } = notice;
  const { icon: Icon, color } = getTypeLook(type, dark);
  // The parent passes a new `onClose` with every render. As a dependency of the effect below, it
  // would restart the countdown whenever another banner comes or goes.
  const leave = useEffectEvent(onClose);
  useEffect(() => {
    // The cleanup stops the timer when the app leaves the foreground, and the countdown starts
    // afresh on return: a banner seen for 5 seconds before stays for another 8.
    if (!isSeen) return;
    const timer = setTimeout(() => leave(), shownFor);
    return () => clearTimeout(timer);
  }, [isSeen]);

  return (
    <View
      style={[
        styles.card,
        brand.shadows.medium,
        { backgroundColor: brand.colors.surfaceElevated, borderColor: colors.border },
      ]}
    >
      <Touchable onPress={onPress} style={styles.news}>
        <Icon size={22} color={color} />
        <View style={styles.texts}>
          <Text kind="strong" lines={2}>
            {title}
          </Text>
          {body ? (
            <Text kind="label" lines={2}>
              {body}
            </Text>
          ) : null}
        </View>
      </Touchable>
      <IconButton icon={X} label={t("common.close")} onPress={onClose} size={18} />
    </View>
  );
}

/**
 * With `box-none`, the container takes no touches itself, only the banners in it do.
 */
const styles = StyleSheet.create({
  place: { ...column, paddingHorizontal: 12, gap: 8, pointerEvents: "box-none" },
  card: { flexDirection: "row", alignItems: "center", borderRadius: 18, borderWidth: 1 },
  news: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingVertical: 10,
    paddingLeft: 16,
  },
  texts: { flex: 1 },
});
