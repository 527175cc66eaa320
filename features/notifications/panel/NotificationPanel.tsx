/*
 * Shows the notifications from the provider in a sheet, or an empty state without actions when
 * there are none. Tapping a row marks it as read, hides the panel and then hands the row's data to
 * the notification service, which chooses the screen. The panel keeps no state of its own: rows,
 * unread count and visibility live in the provider, so the header's count and the actions change
 * with it.
 */
import { FlashList } from "core/frame/FlashList";
import { useTranslation } from "core/language/useTranslation";
import { Sheet } from "core/ui/Sheet";
import { Empty } from "core/ui/states";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import BellOff from "lucide-react-native/icons/bell-off";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useNotifications } from "../NotificationProvider";
import type { AppNotification } from "../notificationList";
import { notificationService } from "../notificationService";
import { NotificationRow } from "./NotificationRow";

/**
 * Indexed by the theme's mode, so the keys must match its values. The badge behind the count uses
 * the light shade in both modes, as its style is created once, outside the theme.
 */
const blue = { light: "#0062CC", dark: "#5AA9FF" };

/** Recent notifications, above the current screen. */
export function NotificationPanel() {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const { notifications, unreadCount, markAsRead, setPanelVisible } = useNotifications();

  // Takes id and data from the tapped item, so the delayed call needs nothing from the panel,
  // which may be gone by then. The final true tells the service that the tap came from the list,
  // where a call may be over; without it an old call would be handled like a fresh one.
  const follow = ({ id, data }: AppNotification) => {
    markAsRead(id);
    setPanelVisible(false);
    // Waits until the panel has closed.
    setTimeout(() => notificationService.handleNotificationAction(data, true), 300);
  };
  return (
    <Sheet
      title={t("notifications.title")}
      mark={unreadCount > 0 ? <Count count={unreadCount} /> : null}
      onClose={() => setPanelVisible(false)}
      height="72%"
      tall
    >
      {notifications.length === 0 ? (
        <Empty icon={BellOff} title={t("notifications.empty.title")} body={t("notifications.empty.body")} />
      ) : (
        <>
          <Actions />
          <View style={styles.list}>
            <FlashList
              data={notifications}
              keyExtractor={({ id }) => id}
              renderItem={({ item }) => (
                <NotificationRow key={item.id} notification={item} onPress={() => follow(item)} />
              )}
              ItemSeparatorComponent={Separator}
              contentContainerStyle={{ paddingBottom: 16 + bottom }}
            />
          </View>
        </>
      )}
    </Sheet>
  );
}

function Count({ count }: { count: number }) {
  return (
    <View style={styles.count}>
      <Text kind="label" style={styles.number}>
        {count}
      </Text>
    </View>
  );
}

/**
 * Reads the provider itself instead of taking props. Marking all as read is offered only while
 * something is unread; clearing is offered whenever this is shown, which needs at least one
 * notification.
 */
function Actions() {
  const { t } = useTranslation();
  const { inks, brand } = useTheme();
  const { unreadCount, markAllAsRead, clearAll } = useNotifications();
  return (
    <View style={styles.actions}>
      {unreadCount > 0 ? (
        <Touchable onPress={markAllAsRead} style={styles.action}>
          <Text kind="label" style={{ color: blue[brand.mode] }}>
            {t("notifications.readAll")}
          </Text>
        </Touchable>
      ) : null}
      <Touchable onPress={clearAll} style={styles.action}>
        <Text kind="label" style={{ color: inks.danger }}>
          {t("notifications.clear")}
        </Text>
      </Touchable>
    </View>
  );
}

/**
 * The divider's colour depends on the theme, so it is added at render time to the static height.
 */
function Separator() {
  const { colors } = useTheme().brand;
  return <View style={[styles.separator, { backgroundColor: colors.divider }]} />;
}

const styles = StyleSheet.create({
  count: { borderRadius: 12, paddingHorizontal: 9, paddingVertical: 2, backgroundColor: blue.light },
  number: { color: "#FFFFFF", fontWeight: "700" },
  actions: { flexDirection: "row", gap: 20, marginVertical: -8 },
  action: { justifyContent: "center" },
  // The rows extend from edge to edge.
  list: { flex: 1, marginHorizontal: -20 },
  separator: { height: StyleSheet.hairlineWidth },
});
