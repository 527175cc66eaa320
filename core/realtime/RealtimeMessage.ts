/** A WebSocket frame in either direction. Its other fields depend on the type and aren't validated. */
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
