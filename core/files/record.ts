import { UserError } from "core/api/failure";
import { captureFocus } from "core/captureFocus";
import { getTranslation } from "core/language/useTranslation";
import type { Recording } from "platform/files.types";
import { startRecording } from "platform/recorder";
import { soundFocus } from "platform/soundFocus";
import { mayUse } from "./permission";

/** Records the person's voice: `const recording = await record()`, then `await recording.stop()` for the file. */
export async function record(): Promise<Recording> {
  const isAllowed = await mayUse("microphone");
  if (isAllowed) soundFocus.take(); // otherwise the recording would contain the music
  const recording = isAllowed ? await startRecording() : "refused";
  if (recording === "refused") throw new UserError(getTranslation().t("app.files.microphoneRefused"));
  const giveBack = captureFocus.take();
  return { stop: () => recording.stop().finally(giveBack) };
}
