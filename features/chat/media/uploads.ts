// biome-ignore lint/style/noRestrictedImports: nothing is read from a server.
import { queryOptions, useQuery } from "@tanstack/react-query";
import { queryClient } from "core/query/queryClient";

const running = new Map<string, AbortController>();

const progressQuery = (id: string) =>
  queryOptions({ queryKey: ["uploadProgress", id], queryFn: () => 0, initialData: 0, staleTime: "static" });

/** Registers the upload of a message, so that it can be watched and cancelled until `close`. */
export function openUpload(id: string) {
  const control = new AbortController();
  running.set(id, control);
  return {
    signal: control.signal,
    onProgress: (sent: number) => queryClient.setQueryData(progressQuery(id).queryKey, sent),
    close: () => running.delete(id),
  };
}

export const stopUpload = (id: string): void => running.get(id)?.abort();

export function stopAllUploads(): void {
  for (const id of running.keys()) stopUpload(id);
}

/** Upload progress of a message's file, from 0 to 1. */
export const useUploadProgress = (id: string): number => useQuery(progressQuery(id)).data;
