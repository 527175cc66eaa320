import { log } from "core/log";
import type { Json } from "./records";

/** What the server answered. When the request fails, the log says what couldn't be done, and the failure goes on. */
export async function ask<Data = Json>(request: Promise<{ data: Data }>, failed: string): Promise<Data> {
  try {
    return (await request).data;
  } catch (error) {
    log.failure(failed, error);
    throw error;
  }
}
