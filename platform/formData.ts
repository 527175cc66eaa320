import type { CreateForm } from "./formData.types";

export const createForm: CreateForm = async (fields) => {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) {
    // Phones read the file from its URI when the form is sent.
    if (value !== undefined) form.append(name, value as string);
  }
  return form;
};
