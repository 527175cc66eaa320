const units = ["B", "KB", "MB", "GB"];

/** 1536 is written as "1.5 KB". */
export function formatFileSize(bytes: number): string {
  if (!(bytes > 0)) return "0 B";
  const step = Math.min(Math.floor(Math.log(bytes) / Math.log(1024)), units.length - 1);
  return `${(bytes / 1024 ** step).toFixed(1)} ${units[step]}`;
}

/** 45 seconds are written as "45s", 75 as "1:15". */
export const formatDuration = (seconds: number): string =>
  seconds < 60 ? `${seconds}s` : formatTime(seconds);

/** What a player shows: "0:07", "75:00". */
export function formatTime(seconds: number): string {
  const whole = Math.floor(seconds) || 0;
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, "0")}`;
}
