/*
 * Opens the local audio and video for a call, settling for less until some camera works. It first
 * asks for permission, then loads WebRTC, then builds a list of video constraints and tries them
 * in order. Problems that the user can be told about are thrown as translated errors, while the
 * error of the last failed attempt is passed on unchanged. Finding a camera by its id is only a
 * refinement on Android, and its failure doesn't stop the call.
 */
import { UserError } from "core/api/failure";
import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { askForMedia, loadWebRtc, releaseStream } from "platform/webrtc";
import type { WebRtc } from "platform/webrtc.types";
import { Platform } from "react-native";

/** `facing` is only set on Android. */
interface Device {
  kind: string;
  deviceId?: string;
  facing?: string;
}

/** Opens the microphone and a camera. */
export async function createLocalStreamWithPreferredCamera(front: boolean): Promise<MediaStream> {
  const { t } = getTranslation();
  const refused = await askForMedia();
  if (refused.length > 0)
    throw new UserError(`${t("calls.media.missingMediaPermissions")}: ${refused.join(", ")}`);

  const { mediaDevices } = await loadWebRtc();
  if (!mediaDevices) throw new UserError(t("calls.media.localMediaInitFailed"));
  const stream = await openFirst(mediaDevices, await listConstraints(mediaDevices, front));
  // The stream may have opened with sound only. The caller never receives it in that case, so it
  // has to be released here or the microphone would stay in use.
  if (stream.getVideoTracks().length === 0) {
    releaseStream(stream);
    throw new UserError(t("calls.media.cameraTrackUnavailable"));
  }
  return stream;
}

type Devices = NonNullable<WebRtc["mediaDevices"]>;
type Constraints = MediaStreamConstraints["video"];

/**
 * Tries the first constraints and calls itself with the rest. With three entries there are at most
 * three attempts, and the error of the last one reaches the caller.
 */
async function openFirst(devices: Devices, [video, ...others]: Constraints[]): Promise<MediaStream> {
  try {
    // Without `await` a rejection would skip the `catch`, and no other constraints would be tried.
    return await devices.getUserMedia({ audio: true, video });
  } catch (error) {
    log.failure("[WebRTC] getUserMedia attempt failed, trying fallback constraints", error);
    // The user has refused, and must not be asked again.
    if (others.length === 0 || (error as Error).name === "NotAllowedError") throw error;
    return openFirst(devices, others);
  }
}

/** Ordered from the preferred camera and resolution to any camera. */
async function listConstraints(devices: Devices, front: boolean): Promise<Constraints[]> {
  const facingMode = front ? "user" : "environment";
  // If no id is found, the first entry relies on `facingMode` alone. The later entries leave the
  // id out, so a camera that can't be opened by its id doesn't block them.
  const deviceId = Platform.OS === "android" ? await findCamera(devices, front) : undefined;
  return [
    {
      facingMode,
      ...(deviceId && { deviceId }),
      width: { ideal: 1280 },
      height: { ideal: 720 },
      frameRate: { ideal: 24, max: 30 },
    },
    { facingMode, width: { ideal: 640 }, height: { ideal: 480 } },
    true,
  ];
}

async function findCamera(devices: Devices, front: boolean): Promise<string | undefined> {
  try {
    return getPreferredVideoSource(await devices.enumerateDevices(), front);
  } catch (error) {
    log.failure("[WebRTC] enumerateDevices failed, falling back to facingMode-only constraints", error);
    return undefined;
  }
}

/**
 * Prefers a camera that faces the wanted way and otherwise takes the first one. For the back
 * camera, a list with facings "front" and "environment" gives the id of the second. A missing or
 * empty id counts as not found, and without cameras the result is undefined.
 */
export function getPreferredVideoSource(devices: Device[], front: boolean): string | undefined {
  const facings = front ? ["user", "front"] : ["environment", "back"];
  const cameras = devices.filter(({ kind }) => kind === "videoinput");
  // The default keeps `toLowerCase` from failing on devices that report no facing; the empty
  // string matches neither list.
  const wanted = cameras.find(({ facing = "" }) => facings.includes(facing.toLowerCase()));
  return wanted?.deviceId || cameras[0]?.deviceId || undefined;
}
