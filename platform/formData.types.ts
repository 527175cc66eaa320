/** A file as required by React Native's `FormData`. */
export interface FilePart {
  uri: string;
  type: string;
  name: string;
}

/** Creates a multipart form. Undefined fields are left out. */
export type CreateForm = (fields: Record<string, string | FilePart | undefined>) => Promise<FormData>;
