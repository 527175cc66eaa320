import type { Json } from "core/api/records";
import { inSession } from "core/session/tokens";
import { submit, type WhenLost } from "core/submit/submit";
import type { OnProgress } from "platform/files.types";
import { createForm } from "platform/formData";
import type { FilePart } from "platform/formData.types";

/** Pickers don't always know what a file is and what it is called. */
export type UploadedFile = Pick<FilePart, "uri"> & Partial<FilePart>;

interface UploadOptions {
  /** The name under which the server looks for the file. */
  part?: string;
  /** What else the form holds, further files too; undefined stays out. */
  fields?: Record<string, string | FilePart | undefined>;
  /** For what is more than a file that some record will name: see `submit`. */
  whenLost?: WhenLost;
  onProgress?: OnProgress;
  signal?: AbortSignal;
}

/** Sends a file, a photo unless it says otherwise. */
export async function upload(path: string, file: UploadedFile, options: UploadOptions = {}): Promise<Json> {
  const { part = "file", fields, whenLost = "no retry", ...others } = options;
  const { uri, type, name } = file;
  const sent = { uri, type: type || "image/jpeg", name: name || `photo_${Date.now()}.jpg` };
  const form = await inSession(createForm({ [part]: sent, ...fields }));
  const settings = { headers: { Accept: "application/json" }, ...others };
  return submit(path, form, whenLost, settings);
}
