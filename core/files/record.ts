import { UserError } from "core/api/failure";
import { getTranslation } from "core/language/useTranslation";
import type { Recording } from "platform/files.types";
import { startRecording } from "platform/recorder";
import { mayUse } from "./permission";

/** Records the person's voice: `const recording = await record()`, then `await recording.stop()` for the file. */
export async function record(): Promise<Recording> {
  const recording = (await mayUse("microphone")) ? await startRecording() : "refused";
  if (recording === "refused") throw new UserError(getTranslation().t("app.files.microphoneRefused"));
  return recording;
}
