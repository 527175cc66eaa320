import { UserError } from "core/api/failure";
import { captureFocus } from "core/captureFocus";
import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { changeFile } from "platform/changeFile";
import { pickDocument as openDocuments } from "platform/documents";
import type { PhotoRequest, PickedFile, VideoRequest } from "platform/files.types";
import { pickPhotos as openPhotos } from "platform/photos";
import { pickVideo as openVideos } from "platform/videos";
import { mayUse } from "./permission";
import { findPlace } from "./videoPlace";

type PhotoOptions = Partial<Omit<PhotoRequest, "from">>;

/** Sharp on every phone's screen, and uploaded in seconds on a poor connection. */
const defaultSize = { maxWidth: 2048, maxHeight: 2048, quality: 0.8 };

/** Opens the camera or the photo library. Returns undefined if the user cancelled. */
export async function pickPhoto(
  from: PhotoRequest["from"],
  options?: PhotoOptions,
): Promise<PickedFile | undefined> {
  const [photo] = await pickPhotos(from, { ...options, limit: 1 });
  return photo;
}

/** Like `pickPhoto`, for up to `limit` photos. */
export async function pickPhotos(
  from: PhotoRequest["from"],
  { limit = 1, ...options }: PhotoOptions = {},
): Promise<PickedFile[]> {
  const { t } = getTranslation();
  await askFor(from);
  const request = { from, limit, ...defaultSize, ...options };
  const photos = await whileOpen(from, () => openPhotos(request)).catch((error) => {
    log.failure("Failed to open a photo:", error);
    throw new UserError(t("app.files.unreadablePhoto"));
  });
  if (photos === "refused") throw refusal();
  return photos;
}

/** This device has no camera: the caller can offer the library instead. */
export class CameraMissing extends UserError {}

/** Opens the camera for a video, or the library. Returns undefined if the user cancelled. */
export async function pickVideo(
  from: VideoRequest["from"],
  options: Omit<VideoRequest, "from">,
): Promise<PickedFile | undefined> {
  await askFor(from);
  const video = await whileOpen(from, () => openVideos({ from, ...options }));
  if (video === "refused") throw refusal();
  if (video === "missing") throw new CameraMissing(getTranslation().t("app.files.cameraMissing"));
  return video && { ...video, uri: await forgetPlace(video.uri) };
}

/** Removes the location from the video's metadata, so that its recipients don't learn where it was recorded. */
async function forgetPlace(uri: string): Promise<string> {
  try {
    return await changeFile(uri, findPlace);
  } catch (error) {
    log.failure("Failed to look through a video:", error); // the server removes it as well
    return uri;
  }
}

/** Holds the capture lock while the camera is open, so that calls pause their own. */
async function whileOpen<Result>(from: "camera" | "library", take: () => Promise<Result>): Promise<Result> {
  if (from === "library") return take();
  const giveBack = captureFocus.take();
  return take().finally(giveBack);
}

async function askFor(from: "camera" | "library"): Promise<void> {
  if (from === "camera" && !(await mayUse("camera"))) throw refusal();
}

const refusal = () => new UserError(getTranslation().t("app.files.cameraRefused"));

/** Opens the document picker for some MIME types ("application/pdf"), or for all files. */
export const pickDocument = (types = ["*/*"]): Promise<PickedFile | undefined> => openDocuments(types);
