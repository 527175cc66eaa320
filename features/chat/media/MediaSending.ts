/** What `useMediaSending` gives: photos, files and the voice, to the open person. */
export interface MediaSending {
  handleSendMedia: (attachment: MediaAttachment) => Promise<void>;
  isUploading: boolean;
  /** Always 0: no progress is reported. */
  uploadProgress: number;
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
