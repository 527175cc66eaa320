import type { PermissionReason } from "./androidPermissions.types";
import type { FilePart } from "./formData.types";

/** A picked, captured or recorded file, ready to be added to a form. */
export interface PickedFile extends FilePart {
  /** In bytes; 0 if unknown. */
  size: number;
  /** Of a recording or video, in whole seconds; 0 if unknown. */
  duration?: number;
}

export interface PhotoSize {
  /** In pixels. Larger photos are scaled down proportionally. */
  maxWidth: number;
  maxHeight: number;
  /** JPEG quality from 0 to 1. */
  quality: number;
}

export interface PhotoRequest extends PhotoSize {
  from: "camera" | "library";
  /** Uses the front camera. */
  isSelfie?: boolean;
  /** Also saves the photo to the phone's library, if permitted. */
  keepsShot?: boolean;
  /** Maximum number of photos from the library. */
  limit: number;
  /** Called before the photos are re-encoded, which takes seconds on old phones. */
  onChosen?: () => void;
}

/** Resolves with an empty list if the user cancelled, and "refused" without a camera permission. */
export type PickPhotos = (request: PhotoRequest) => Promise<PickedFile[] | "refused">;

export interface VideoRequest {
  from: "camera" | "library";
  /** In seconds. The camera stops recording then. */
  maxDuration?: number;
  /** High quality, for videos with a large audience. Otherwise iPhones record small files. */
  isSharp?: boolean;
}

/** Like `PickPhotos`, for one video. "missing" if there is no camera. */
export type PickVideo = (request: VideoRequest) => Promise<PickedFile | undefined | "refused" | "missing">;

/** Opens the document picker for some MIME types ("application/pdf"). Resolves with undefined if the user cancelled. */
export type PickDocument = (types: string[]) => Promise<PickedFile | undefined>;

export interface Recording {
  /** Stops the recording and returns its file. */
  stop(): Promise<PickedFile>;
}

/** Records audio until it is stopped. "refused" without a microphone permission. */
export type StartRecording = () => Promise<Recording | "refused">;

/** Called with the transferred share of a file, from 0 to 1. */
export type OnProgress = (done: number) => void;

interface PutOptions {
  headers: Record<string, string>;
  onProgress?: OnProgress;
  signal?: AbortSignal;
}

/** Uploads a file as the raw request body. Resolves with the HTTP status, and rejects if there is no response. */
export type PutFile = (uri: string, address: string, options: PutOptions) => Promise<number>;

export interface SaveOptions {
  /** Explanation for older Android versions, shown if the permission was denied before. */
  reason?: PermissionReason;
}

/** Saves a local or remote file where the user can find it outside of the app. "refused" without a permission. */
export type SaveToDevice = (
  file: Pick<FilePart, "uri" | "name">,
  options?: SaveOptions,
) => Promise<"saved" | "dismissed" | "refused">;

export interface SharedContent {
  title?: string;
  message?: string;
  url?: string;
  file?: FilePart;
}

/** If a browser can't share, texts are copied and files are downloaded. */
export type Share = (content: SharedContent) => Promise<"shared" | "dismissed" | "copied" | "saved">;
