import { WebSocket } from "ws";
import type { RunningServer } from "../index";
import type { signIn } from "./visitor";

/** Opens a WebSocket for the user and records its frames. */
export async function listen(server: RunningServer, { user, tokens }: ReturnType<typeof signIn>) {
  const token = encodeURIComponent(tokens.accessToken);
  const socket = new WebSocket(`${server.url.replace("http", "ws")}/api/ws/${user.ID}?token=${token}`);
  const frames: Record<string, unknown>[] = [];
  socket.on("message", (data) => frames.push(JSON.parse(String(data))));
  await new Promise((resolve) => socket.once("open", resolve));
  return {
    socket,
    frames,
    /** Waits for this many frames and removes them from the record. */
    async take(count: number) {
      while (frames.length < count) await new Promise((resolve) => socket.once("message", resolve));
      return frames.splice(0, count);
    },
  };
}
