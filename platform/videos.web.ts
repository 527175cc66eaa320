import { chooseFiles } from "./chooseFiles";
import type { PickVideo } from "./files.types";

export const pickVideo: PickVideo = async ({ from }) => {
  const capture = from === "camera" ? "user" : undefined;
  const [file] = await chooseFiles({ accept: "video/*", capture });
  if (!file) return undefined;
  const uri = URL.createObjectURL(file);
  const { name, size, type } = file;
  return { uri, name, size, type: type || "video/mp4", duration: Math.round(await measure(uri)) };
};

/** In seconds; 0 if the browser can't play it. */
function measure(uri: string): Promise<number> {
  return new Promise((resolve) => {
    const video = document.createElement("video");
    video.preload = "metadata";
    video.ondurationchange = () => {
      if (Number.isFinite(video.duration)) resolve(video.duration);
      // Files recorded by a browser have no duration until the player has reached the end.
      else video.currentTime = Number.MAX_SAFE_INTEGER;
    };
    video.onerror = () => resolve(0);
    video.src = uri;
  });
}
