import { useRead } from "core/query/useRead";
import { findPlayable } from "../../offline/findPlayable";

/** Where a video can be played now; nothing while a file of this device is looked for. */
export function usePlayable(address: string): string | undefined {
  const isKept = address.startsWith("file://");
  const file = useRead({
    queryKey: ["stored", "playable", address],
    queryFn: () => findPlayable(address),
    enabled: isKept,
    networkMode: "always",
    gcTime: 0, // it holds only as long as the file is there
    retry: false,
  });
  return isKept && !file.isError ? file.data : address;
}
