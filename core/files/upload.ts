import { apiClient } from "core/api/apiClient";
import { inSession } from "core/session/tokens";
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
  headers?: Record<string, string>;
  onProgress?: OnProgress;
  signal?: AbortSignal;
}

/** Sends a file, a photo unless it says otherwise, and answers as `apiClient.post` does. */
export async function upload(path: string, file: UploadedFile, options: UploadOptions = {}) {
  const { part = "file", fields, headers, ...others } = options;
  const { uri, type, name } = file;
  const sent = { uri, type: type || "image/jpeg", name: name || `photo_${Date.now()}.jpg` };
  const form = await inSession(createForm({ [part]: sent, ...fields }));
  return apiClient.post(path, form, {
    headers: { Accept: "application/json", ...headers },
    ...others,
  });
}
