import { log } from "core/log";
import { getSession } from "core/session/session";
import { isFirstAccount } from "core/storage/firstAccount";
import { asyncStore } from "platform/asyncStore";
import {
  autoDegradeKey,
  autoMagicKey,
  backgroundKeys,
  choices,
  readSettings,
  type StoredSettings,
  type Texts,
} from "./storedSettings";

const styleVersionKey = "theme_style_version";

const deviceKeys = [
  ...Object.values(choices).map(({ key }) => key),
  autoMagicKey,
  autoDegradeKey,
  styleVersionKey,
];

/** A background can be a photo of one's own, which the next account on this device has no business to see. */
const personalKeys = [...Object.values(backgroundKeys.portal), ...Object.values(backgroundKeys.chat)];

const nameFor = (user: number) => (key: string) => (personalKeys.includes(key) ? `${key}@${user}` : key);

/** Guests have the device's settings, and the first backgrounds. */
export async function loadSettings(user?: number): Promise<StoredSettings> {
  try {
    const texts: Texts = new Map(await asyncStore.multiGet(deviceKeys));
    if (!user) return readSettings(texts);
    for (const [key, text] of await readBackgrounds(user)) texts.set(key, text);
    const settings = readSettings(texts);
    void keepFirstLook(settings, texts);
    return settings;
  } catch (error) {
    log.failure("Failed to load menu settings", error);
    return readSettings(new Map());
  }
}

/** What the store holds of somebody's backgrounds. Earlier versions wrote no owner into the names. */
export async function readBackgrounds(user: number): Promise<Texts> {
  const own = await asyncStore.multiGet(personalKeys.map(nameFor(user)));
  const earlier: Texts = new Map((await isFirstAccount(user)) ? await asyncStore.multiGet(personalKeys) : []);
  return new Map(personalKeys.map((key, index) => [key, own[index]?.[1] ?? earlier.get(key) ?? null]));
}

export async function saveSettings(values: Record<string, string>, failure: string): Promise<void> {
  const nameOf = nameFor(getSession().user?.ID ?? 0);
  try {
    await asyncStore.multiSet(Object.entries(values).map(([key, text]) => [nameOf(key), text]));
  } catch (error) {
    log.failure(failure, error);
  }
}

/** Later versions may change how chats look at first; who has seen them like this keeps them. */
async function keepFirstLook({ chat, chatBubbleStyle }: StoredSettings, texts: Texts): Promise<void> {
  const look = {
    [styleVersionKey]: "2",
    [choices.chatBubbleStyle.key]: chatBubbleStyle,
    [backgroundKeys.chat.value]: chat.value,
    [backgroundKeys.chat.type]: chat.type,
  };
  const missing = Object.entries(look).filter(([key, text]) => texts.get(key) !== text);
  if (missing.length > 0)
    await saveSettings(Object.fromEntries(missing), "Failed to keep the first look of the chats");
}
