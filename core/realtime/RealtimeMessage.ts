/** One frame of the socket, in either direction. The other fields depend on the type; read them as any answer of the server. */
export interface RealtimeMessage {
  type: string;
  [field: string]: unknown;
}

export function readFrame(text: string): RealtimeMessage | undefined {
  try {
    const frame = JSON.parse(text);
    return typeof frame?.type === "string" ? frame : undefined;
  } catch {
    return undefined;
  }
}
