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

/** Stored per user: a background can be a private photo. */
const personalKeys = [...Object.values(backgroundKeys.portal), ...Object.values(backgroundKeys.chat)];

const nameFor = (user: number) => (key: string) => (personalKeys.includes(key) ? `${key}@${user}` : key);

/** Guests get the device's settings with the default backgrounds. */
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

/** Stored backgrounds of a user. Earlier versions stored them without a user id. */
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

/**
 * Stores the defaults, so that a later version with other defaults doesn't change the look of existing users' chats.
 */
async function keepFirstLook({ chat, chatBubbleStyle }: StoredSettings, texts: Texts): Promise<void> {
  const look = {
    [styleVersionKey]: "2",
    [choices.chatBubbleStyle.key]: chatBubbleStyle,
    [backgroundKeys.chat.value]: chat.value,
    [backgroundKeys.chat.type]: chat.type,
  };
  const missing = Object.entries(look).filter(([key, text]) => texts.get(key) !== text);
  if (missing.length > 0)
    await saveSettings(Object.fromEntries(missing), "Failed to store the default look of the chats");
}
