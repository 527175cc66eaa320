import type { PermissionReason } from "./androidPermissions.types";
import type { FilePart } from "./formData.types";

/** A file that the person picked, took or recorded: the same on every platform, and ready for a form. */
export interface PickedFile extends FilePart {
  /** In bytes; 0 where the system doesn't tell. */
  size: number;
  /** Of a recording or a video, in whole seconds; 0 where nobody can tell. */
  duration?: number;
}

export interface PhotoSize {
  /** In pixels. Larger photos are made smaller, in their own proportions. */
  maxWidth: number;
  maxHeight: number;
  /** From 0 to 1, for the compression. */
  quality: number;
}

export interface PhotoRequest extends PhotoSize {
  from: "camera" | "library";
  /** Opens the camera that looks at the person. */
  isSelfie?: boolean;
  /** Phones also put the shot among their own photos, if they may. */
  keepsShot?: boolean;
  /** How many may be picked from the library. */
  limit: number;
}

/** Gives no photos when the person changed their mind, and "refused" when the app may not use the camera. */
export type PickPhotos = (request: PhotoRequest) => Promise<PickedFile[] | "refused">;

export interface VideoRequest {
  from: "camera" | "library";
  /** After so many seconds the camera stops by itself. */
  maxDuration?: number;
  /** As sharp as the camera can, for what many people look at. iPhones make small videos otherwise. */
  isSharp?: boolean;
}

/** As for photos, but one at a time. "missing" where there is no camera. */
export type PickVideo = (request: VideoRequest) => Promise<PickedFile | undefined | "refused" | "missing">;

/** Offers the files of some types ("application/pdf"). Gives nothing when the person changed their mind. */
export type PickDocument = (types: string[]) => Promise<PickedFile | undefined>;

export interface Recording {
  /** Ends the recording and gives its file. */
  stop(): Promise<PickedFile>;
}

/** Records the voice until it is stopped. "refused" when the app may not use the microphone. */
export type StartRecording = () => Promise<Recording | "refused">;

/** Told the share of a file that has arrived or gone out, from 0 to 1. */
export type OnProgress = (done: number) => void;

interface PutOptions {
  headers: Record<string, string>;
  onProgress?: OnProgress;
  signal?: AbortSignal;
}

/** Puts a file at an address as it is, without a form. Gives the server's status, and fails when none came. */
export type PutFile = (uri: string, address: string, options: PutOptions) => Promise<number>;

export interface SaveOptions {
  /** What older Androids tell a person who has refused before. */
  reason?: PermissionReason;
}

/**
 * Keeps a file where the person finds it outside the app. `uri` may lie on a server. "refused" when the app may not write
 * there.
 */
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

/** Where a browser can't share, it copies texts and saves files instead. */
export type Share = (content: SharedContent) => Promise<"shared" | "dismissed" | "copied" | "saved">;
