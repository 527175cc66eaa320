import type { CreateForm } from "./formData.types";

export const createForm: CreateForm = async (fields) => {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) {
    // The phones read a file from its address when the form goes out.
    if (value !== undefined) form.append(name, value as string);
  }
  return form;
};
