/** Segment length in seconds, and the number of segments in the loop. */
const piece = 4;
const pieces = 3;
const shown = 6;

/** The HLS playlist of an endless live stream: its last few segments at a moment. */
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
