/*
 * Builds a multipart form, replacing each file part with its content. Files are read one after
 * another, which keeps the order of the fields.
 */
import type { CreateForm, FilePart } from "./formData.types";

export const createForm: CreateForm = async (fields) => {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) {
    if (value !== undefined) form.append(name, typeof value === "string" ? value : await readFile(value));
  }
  return form;
};

/** Browsers need the file's content, not its URI. */
async function readFile({ uri, type, name }: FilePart): Promise<File> {
  const content = await (await fetch(uri)).blob();
  return new File([content], name, { type });
}
