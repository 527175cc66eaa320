/*
 * Keeps the signed-in user's notifications in a React context and draws banners and the panel
 * above the app. The list is a stored value for each user, and operations change it by passing a
 * function from the old list to the new one. `announce` adds an entry as `addNotification` does,
 * but may also ring and emit it to the banners, which are drawn only while the panel is closed.
 */
import { useStoredValue } from "core/query/useStoredValue";
import { useUserId } from "core/session/UserProvider";
import { createContext, type PropsWithChildren, useContext, useState } from "react";
import { FrontNotices } from "./front/FrontNotices";
import { frontNews, isAlreadyShown, isAwaited, isFirstAnnouncement, isInSight } from "./front/frontNews";
import { ring } from "./front/ring";
import {
  type AppNotification,
  addToList,
  createNotification,
  isAnswered,
  type Notice,
  notificationHistory,
} from "./notificationList";
import { LazyPanel } from "./panel/LazyPanel";

interface Notifications {
  /** Newest first. */
  notifications: AppNotification[];
  unreadCount: number;
  addNotification: (notice: Notice) => void;
  /**
   * Like `addNotification`, for events that happen now: important ones also ring and appear above the current screen.
   */
  announce: (notice: Notice) => void;
  /** Marks friend requests as read unless they are among the given open ones. */
  markAnswered: (openRequests: number[]) => void;
  markAsRead: (id: string) => void;
  markAllAsRead: () => void;
  clearAll: () => void;
  isPanelVisible: boolean;
  setPanelVisible: (isVisible: boolean) => void;
}

/**
 * The default `null` lets `useNotifications` tell a missing provider from an empty list.
 */
export const NotificationsContext = createContext<Notifications | null>(null);

/** Provides the signed-in user's notifications, and their panel above every screen. */
export function NotificationProvider({ children }: PropsWithChildren) {
  const userId = useUserId();
  // A hook can't be called conditionally, so the value of user 0 is read while nobody is signed
  // in. `change` does nothing then.
  const [notifications = [], changeList] = useStoredValue(notificationHistory(userId ?? 0));
  // Holds the user who opened the panel instead of a boolean. If 17 opened it and 18 signs in, the
  // ids differ and the panel is closed at once, without an effect.
  const [panelOwner, setPanelOwner] = useState<number>();
  const isPanelVisible = userId !== undefined && panelOwner === userId;

  const change = (work: (list: AppNotification[]) => AppNotification[]) => {
    if (userId !== undefined) void changeList(work);
  };
  const markWhere = (isMeant: (notification: AppNotification) => boolean) =>
    change((list) => list.map((entry) => (isMeant(entry) ? { ...entry, isRead: true } : entry)));

  // Defined outside the value below, so that the compiler keeps them stable: effects depend on them.
  const addNotification = (notice: Notice) => {
    // Created outside the function below, so that the id and the time don't depend on when that
    // function runs.
    const added = createNotification(notice);
    change((list) => addToList(list, added));
  };
  const announce = (notice: Notice) => {
    if (!isFirstAnnouncement(notice)) return;
    // Starts as read if the current screen shows its subject. A message that arrives while the
    // inbox is open stays unread, though it neither rings nor appears as a banner.
    const added = { ...createNotification(notice), isRead: isInSight(notice) };
    change((list) => addToList(list, added));
    if (isAlreadyShown(notice) || !isAwaited(notice)) return;
    ring();
    // The banner gets the same id as the entry in the list, so `markAsRead` finds that entry after
    // a tap.
    frontNews.emit(added);
  };
  const markAsRead = (id: string) => markWhere((entry) => entry.id === id);
  const markAnswered = (openRequests: number[]) => markWhere((entry) => isAnswered(entry, openRequests));

  const value: Notifications = {
    notifications,
    unreadCount: notifications.filter(({ isRead }) => !isRead).length,
    addNotification,
    announce,
    markAnswered,
    markAsRead,
    markAllAsRead: () => markWhere(() => true),
    clearAll: () => change(() => []),
    isPanelVisible,
    setPanelVisible: (isVisible) => setPanelOwner(isVisible ? userId : undefined),
  };
  return (
    <NotificationsContext value={value}>
      {children}
      {userId !== undefined && !isPanelVisible && <FrontNotices key={userId} onRead={markAsRead} />}
      {userId !== undefined && <LazyPanel isOpen={isPanelVisible} />}
    </NotificationsContext>
  );
}

export function useNotifications(): Notifications {
  const notifications = useContext(NotificationsContext);
  if (!notifications) throw new Error("useNotifications must be used within NotificationProvider");
  return notifications;
}
