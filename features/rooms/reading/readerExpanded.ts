import { storedValue } from "core/storage/storedValue";

/** Whether the reading card fills the chat, in every room of this device. */
export const readerExpanded = storedValue("chat_reader_expanded", {
  initial: true,
  read: (text) => text === "true",
});
