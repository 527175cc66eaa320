import type { PickVideo } from "./files.types";
import { systemSheet } from "./systemSheet";

export const pickVideo: PickVideo = async ({ from, maxDuration, isSharp }) => {
  const native = await import("expo-image-picker");
  if (from === "camera" && !(await native.requestCameraPermissionsAsync()).granted) return "refused";
  const open = from === "camera" ? native.launchCameraAsync : native.launchImageLibraryAsync;
  const { High, Medium } = native.UIImagePickerControllerQualityType;
  const sheet = open({
    mediaTypes: ["videos"],
    videoMaxDuration: maxDuration,
    videoQuality: isSharp ? High : Medium,
  });
  const answer = await systemSheet.follow(sheet).catch((error) => {
    // Android's error code if no app can record a video.
    if (from === "camera" && error?.code === "ERR_MISSING_ACTIVITY_TO_HANDLE_INTENT")
      return "missing" as const;
    throw error;
  });
  if (answer === "missing") return answer;
  const { assets } = answer;
  const video = assets?.[0];
  if (!video) return undefined;
  return {
    uri: video.uri,
    name: video.fileName ?? `video_${Date.now()}.mp4`,
    type: video.mimeType ?? "video/mp4",
    size: video.fileSize ?? 0,
    duration: Math.round((video.duration ?? 0) / 1000),
  };
};
