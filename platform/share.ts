import { requireOptionalNativeModule } from "expo";
import { Platform, Share as Sheet } from "react-native";
import type { Share } from "./files.types";
import { joinShared } from "./shareText";
import { systemSheet } from "./systemSheet";

/** Our own native module in modules/share-file, as expo-sharing can't share a text with a file. */
interface ShareFile {
  share(uri: string, type: string, text: string, title: string | null): Promise<void>;
}

const shareFile = requireOptionalNativeModule<ShareFile>("ShareFile");

export const share: Share = async (content) => {
  const { title, message, url, file } = content;
  if (Platform.OS === "ios") {
    const address = file?.uri ?? url;
    // An iPhone takes an empty URL for the app's own folder, and would share that.
    const shared = address ? { message, url: address } : { message: message ?? "" };
    const { action } = await systemSheet.follow(Sheet.share(shared, { subject: title }));
    return action === Sheet.dismissedAction ? "dismissed" : "shared";
  }
  const text = joinShared(content);
  if (file && text && shareFile) {
    await shareFile.share(file.uri, file.type, text, title ?? null);
  } else if (file) {
    const { shareAsync } = await import("expo-sharing");
    await shareAsync(file.uri, { mimeType: file.type, dialogTitle: title });
  } else {
    await Sheet.share({ title, message: text }, { dialogTitle: title });
  }
  return "shared"; // Android doesn't report the result
};
