/** In seconds, and how many pieces there are before they come round again. */
const piece = 4;
const pieces = 3;
const shown = 6;

/** The playlist of a broadcast at one moment: the last few pieces of something that never ends. */
export function writeBroadcast(now: number): string {
  const first = Math.floor(now / 1000 / piece) - shown;
  const list = Array.from({ length: shown }, (_, index) => {
    const part = (first + index) % pieces;
    const cut = part === 0 ? "#EXT-X-DISCONTINUITY\n" : "";
    return `${cut}#EXTINF:${piece.toFixed(3)},\n/uploads/tv-river-${part}.m4s\n`;
  });
  return [
    "#EXTM3U",
    "#EXT-X-VERSION:7",
    `#EXT-X-TARGETDURATION:${piece}`,
    `#EXT-X-MEDIA-SEQUENCE:${first}`,
    `#EXT-X-DISCONTINUITY-SEQUENCE:${Math.ceil(first / pieces)}`,
    '#EXT-X-MAP:URI="/uploads/tv-river-init.mp4"',
    list.join(""),
  ].join("\n");
}
