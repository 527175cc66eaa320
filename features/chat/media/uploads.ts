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
  const onProgress = (sent: number) => void queryClient.setQueryData(progressQuery(id).queryKey, sent);
  onProgress(0); // an earlier attempt may have got further
  return {
    signal: control.signal,
    onProgress,
    close: () => running.delete(id),
  };
}

/** Cancels the upload of a deleted message, unless all of it is sent: then its response is needed to delete it. */
export function stopUpload(id: string): void {
  if (queryClient.getQueryData(progressQuery(id).queryKey) !== 1) running.get(id)?.abort();
}

export function stopAllUploads(): void {
  for (const control of running.values()) control.abort();
}

/** Upload progress of a message's file, from 0 to 1. */
export const useUploadProgress = (id: string): number => useQuery(progressQuery(id)).data;
