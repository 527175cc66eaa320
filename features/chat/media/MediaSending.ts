import type { Unsent } from "core/talk/drafts";

/** State and actions of `useMediaSending`: photos, files and voice messages to the person of this conversation. */
export interface MediaSending {
  /** Resolves when the file has arrived, which can take minutes: no button should wait for it. */
  handleSendMedia: (attachment: MediaAttachment) => Promise<void>;
  /** Whether a photo is being made smaller. Only then it becomes a message. */
  isPreparing: boolean;
  setPreparing: (isPreparing: boolean) => void;
  /** Whether an upload is running in this conversation. */
  isUploading: boolean;
  /** Files that couldn't be sent, and interrupted recordings. */
  waitingMedia: Unsent[];
  sendWaiting: (media: Unsent) => void;
  discardWaiting: (media: Unsent) => void;
  /** True until the recording is sent or cancelled, or the chat screen is left: then it joins `waitingMedia`. */
  isRecording: boolean;
  startRecording: () => Promise<void>;
  /** Ends the recording and sends it. */
  stopRecording: () => Promise<void>;
  cancelRecording: () => Promise<void>;
}

export interface MediaAttachment {
  uri: string;
  type: "image" | "audio" | "document" | "video_circle";
  name: string;
  /** In bytes. */
  size: number;
  mimeType: string;
  /** In seconds. */
  duration?: number;
}
