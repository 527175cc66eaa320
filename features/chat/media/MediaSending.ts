/** What `useMediaSending` gives: photos, files and the voice, to the open person. */
export interface MediaSending {
  /** Ends when the medium has arrived, which can take minutes: let no button wait for it. */
  handleSendMedia: (attachment: MediaAttachment) => Promise<void>;
  /** In this conversation. */
  isUploading: boolean;
  /** Always 0: each message shows its own progress (`UploadingMedia`). */
  uploadProgress: number;
  /** Until it is sent or cancelled, the conversation changes, the chat screen is left or the person signs out. */
  isRecording: boolean;
  /** Always 0: whoever shows the time counts it. */
  recordingDuration: number;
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
