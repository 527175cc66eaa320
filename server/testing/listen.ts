import { WebSocket } from "ws";
import type { RunningServer } from "../index";
import type { signIn } from "./visitor";

/** Opens a device of somebody and keeps what it hears. */
export async function listen(server: RunningServer, { user, tokens }: ReturnType<typeof signIn>) {
  const token = encodeURIComponent(tokens.accessToken);
  const socket = new WebSocket(`${server.url.replace("http", "ws")}/api/ws/${user.ID}?token=${token}`);
  const frames: Record<string, unknown>[] = [];
  socket.on("message", (data) => frames.push(JSON.parse(String(data))));
  await new Promise((resolve) => socket.once("open", resolve));
  return {
    socket,
    frames,
    /** What has come, as soon as it is as much as expected. */
    async take(count: number) {
      while (frames.length < count) await new Promise((resolve) => socket.once("message", resolve));
      return frames.splice(0, count);
    },
  };
}
