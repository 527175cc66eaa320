import { log } from "core/log";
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

const allKeys = [
  ...Object.values(choices).map(({ key }) => key),
  autoMagicKey,
  autoDegradeKey,
  styleVersionKey,
  ...Object.values(backgroundKeys.portal),
  ...Object.values(backgroundKeys.chat),
];

export async function loadSettings(): Promise<StoredSettings> {
  try {
    const texts: Texts = new Map(await asyncStore.multiGet(allKeys));
    const settings = readSettings(texts);
    void keepFirstLook(settings, texts);
    return settings;
  } catch (error) {
    log.failure("Failed to load menu settings", error);
    return readSettings(new Map());
  }
}

export async function saveSettings(values: Record<string, string>, failure: string): Promise<void> {
  try {
    await asyncStore.multiSet(Object.entries(values));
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
