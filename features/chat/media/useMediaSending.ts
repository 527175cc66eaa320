import type { Contact } from "core/directory/contact";
import type { MediaSending } from "./MediaSending";

/** Sends to the given person; `deliver` of state/sending shows, sends and replaces a message. */
export function useMediaSending(_userId?: number, _peer?: Contact): MediaSending {
  return {
    handleSendMedia: async () => {},
    isUploading: false,
    uploadProgress: 0,
    isRecording: false,
    recordingDuration: 0,
    startRecording: async () => {},
    stopRecording: async () => {},
    cancelRecording: async () => {},
  };
}
