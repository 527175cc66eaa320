/** A file as the phone's pickers describe it. */
export interface FilePart {
  uri: string;
  type: string;
  name: string;
}

/** Makes a form that the server reads field by field; what is undefined stays out. */
export type CreateForm = (fields: Record<string, string | FilePart | undefined>) => Promise<FormData>;
