import type { PickVideo } from "./files.types";

export const pickVideo: PickVideo = async ({ from, maxDuration }) => {
  const kit = await import("expo-image-picker");
  if (from === "camera" && !(await kit.requestCameraPermissionsAsync()).granted) return "refused";
  const open = from === "camera" ? kit.launchCameraAsync : kit.launchImageLibraryAsync;
  const { assets } = await open({
    mediaTypes: ["videos"],
    videoMaxDuration: maxDuration,
    videoQuality: kit.UIImagePickerControllerQualityType.Medium,
  });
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
