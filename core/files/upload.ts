import type { Json } from "core/api/records";
import { inSession } from "core/session/tokens";
import { submit, type WhenLost } from "core/submit/submit";
import type { OnProgress } from "platform/files.types";
import { createForm } from "platform/formData";
import type { FilePart } from "platform/formData.types";

/** File pickers don't always provide a type and a name. */
export type UploadedFile = Pick<FilePart, "uri"> & Partial<FilePart>;

interface UploadOptions {
  /** Form field name of the file. */
  part?: string;
  /** Further form fields, files too. Undefined ones are left out. */
  fields?: Record<string, string | FilePart | undefined>;
  /** For uploads that do more than store a file for a record: see `submit`. */
  whenLost?: WhenLost;
  onProgress?: OnProgress;
  signal?: AbortSignal;
}

/** Uploads a file. The type defaults to a JPEG photo. */
export async function upload(path: string, file: UploadedFile, options: UploadOptions = {}): Promise<Json> {
  const { part = "file", fields, whenLost = "no retry", ...others } = options;
  const { uri, type, name } = file;
  const sent = { uri, type: type || "image/jpeg", name: name || `photo_${Date.now()}.jpg` };
  const form = await inSession(createForm({ [part]: sent, ...fields }));
  const settings = { headers: { Accept: "application/json" }, ...others };
  return submit(path, form, whenLost, settings);
}
