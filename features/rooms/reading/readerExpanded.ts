import { storedValue } from "core/storage/storedValue";

/** Whether the reading card covers the messages. Applies to every room on this device. */
export const readerExpanded = storedValue("chat_reader_expanded", {
  initial: true,
  read: (text) => text === "true",
});
