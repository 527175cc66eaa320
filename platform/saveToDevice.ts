import { Share } from "react-native";
import type { SaveToDevice } from "./files.types";
import { systemSheet } from "./systemSheet";
import { withTemporaryCopy } from "./temporaryCopy";

/** iPhones have no shared folder, so the user chooses in the share sheet: photos, files or another app. */
export const saveToDevice: SaveToDevice = (file) =>
  withTemporaryCopy(file, async ({ uri }) => {
    const { action } = await systemSheet.follow(Share.share({ url: uri }));
    return action === Share.sharedAction ? "saved" : "dismissed";
  });
