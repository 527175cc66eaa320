import { buildValue } from "./buildValues";
import { localTexts } from "./localTexts";
import type { OpenPushModule, Push, PushModule } from "./pushes.types";

const texts = localTexts("selvara:");
const tokenName = "push_service_token";
const pause = 10_000;

/** In browsers the local development server simulates a push service, over a WebSocket. */
export const openPushModule: OpenPushModule = (isMeant) => {
  const address = buildValue("PUSH_URL");
  return address ? createPushModule(address.replace("http", "ws"), isMeant) : undefined;
};

function createPushModule(address: string, isMeant: (push: Push) => boolean): PushModule {
  const messages = new Set<(push: Push) => void>();
  const openings = new Set<(push: Push) => void>();
  const renewals = new Set<(token: string) => void>();
  let handleInBackground: ((push: Push) => Promise<void>) | undefined;
  let resolveToken = (_: string) => {};
  const firstToken = new Promise<string>((resolve) => {
    resolveToken = resolve;
  });

  const receive = (push: Push) => {
    if (!isMeant(push)) return;
    // Messages sent while the page was closed arrive before the app has added its listeners.
    if (messages.size === 0) void handleInBackground?.(push);
    emit(messages, push);
    if (document.hidden) showNotice(push, () => isMeant(push) && emit(openings, push));
  };
  const keepToken = (token: string) => {
    const isNew = texts.get(tokenName) !== token;
    texts.set(tokenName, token);
    resolveToken(token);
    if (isNew) emit(renewals, token);
  };
  const connect = () => {
    const socket = new WebSocket(`${address}?token=${texts.get(tokenName) ?? ""}`);
    socket.onmessage = ({ data }) => {
      const { token, push }: { token?: string; push?: Push } = JSON.parse(data);
      if (token) keepToken(token);
      if (push) receive(push);
    };
    socket.onclose = () => setTimeout(connect, pause);
  };
  connect();

  return {
    // An open page receives all messages. The permission only affects notifications while it is hidden.
    requestPermission: async () => ({ isGranted: true, status: askForNotices() }),
    getAppleToken: async () => null,
    getToken: () => firstToken,
    onNewToken: (listener) => subscribe(renewals, listener),
    onMessage: (listener) => subscribe(messages, listener),
    onBackgroundMessage(handler) {
      handleInBackground = handler;
    },
    onOpened: (listener) => subscribe(openings, listener),
    getFirstOpened: async () => null,
  };
}

function subscribe<Listener>(listeners: Set<Listener>, listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

function emit<Item>(listeners: Set<(item: Item) => void>, item: Item): void {
  for (const listener of listeners) listener(item);
}

/** Doesn't wait for the answer, as the browser's prompt may stay open. */
function askForNotices(): string {
  // Some browsers don't support notifications, and all of them require HTTPS.
  if (!("Notification" in window)) return "unsupported";
  if (Notification.permission === "default") void Notification.requestPermission();
  return Notification.permission;
}

function showNotice({ notification }: Push, onPress: () => unknown): void {
  if (!notification?.title || !("Notification" in window) || Notification.permission !== "granted") return;
  try {
    const notice = new Notification(notification.title, { body: notification.body, icon: "/favicon.ico" });
    notice.onclick = () => {
      window.focus();
      notice.close();
      onPress();
    };
  } catch {
    // Android's browsers only show notifications of a service worker.
  }
}
