interface Place {
  windowHeight: number;
  /** Safe area. */
  insets: { top: number; bottom: number };
  serviceCount: number;
  areColorsOpen: boolean;
  isAndroid: boolean;
}

/**
 * Returns the minimum and maximum height of a folder's sheet, in points, and its distance from the bottom, which keeps
 * it above the dock.
 */
export function measureFolderSheet({ windowHeight, insets, serviceCount, areColorsOpen, isAndroid }: Place) {
  const isCompact = windowHeight < 780;
  const choose = (compact: number, regular: number) => (isCompact ? compact : regular);
  const rows = Math.max(1, Math.ceil(serviceCount / 3));

  const roomForRows = rows > 1 ? (isAndroid ? choose(14, 20) : choose(0, 5)) : 0;
  const bottomRoom =
    (isAndroid ? choose(110, 124) : choose(74, 85)) + Math.max(insets.bottom, 8) + roomForRows;
  const space = Math.max(360, windowHeight - bottomRoom - Math.max(insets.top + 28, 88));
  const share = isAndroid ? choose(0.78, 0.76) : choose(0.68, 0.65);
  const maxHeight = Math.round(Math.min(space, windowHeight * share));

  const content = serviceCount > 0 ? choose(172, 186) + rows * choose(138, 146) : choose(300, 320);
  const wanted = Math.min(maxHeight, content + (areColorsOpen ? 52 : 0) + Math.max(insets.bottom, 10));
  return { bottomRoom, maxHeight, minHeight: Math.max(choose(260, 280), wanted) };
}
