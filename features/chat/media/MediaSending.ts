import type { Unsent } from "core/talk/drafts";

/** What `useMediaSending` gives: photos, files and the voice, to the person of this conversation. */
export interface MediaSending {
  /** Ends when the medium has arrived, which can take minutes: let no button wait for it. */
  handleSendMedia: (attachment: MediaAttachment) => Promise<void>;
  /** In this conversation. */
  isUploading: boolean;
  /** What couldn't be sent, and recordings that were broken off. */
  waitingMedia: Unsent[];
  sendWaiting: (media: Unsent) => void;
  discardWaiting: (media: Unsent) => void;
  /** Until it is sent or cancelled, or the chat screen is left: then it waits. */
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
