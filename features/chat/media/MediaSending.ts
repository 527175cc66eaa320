/** What `useMediaSending` gives: photos, files and the voice, to the person of this conversation. */
export interface MediaSending {
  /** Ends when the medium has arrived, which can take minutes: let no button wait for it. */
  handleSendMedia: (attachment: MediaAttachment) => Promise<void>;
  /** In this conversation. */
  isUploading: boolean;
  /** What couldn't be sent, and recordings that were broken off. */
  waitingMedia: KeptMedia[];
  sendWaiting: (media: KeptMedia) => void;
  discardWaiting: (media: KeptMedia) => void;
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

/** A medium that this device keeps until it has arrived. */
export interface KeptMedia extends MediaAttachment {
  /** Of the message that shows it on its way, too. */
  id: string;
}
