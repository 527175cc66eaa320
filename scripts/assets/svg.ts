export function picture(width: number, height: number, ...content: string[]): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${content.join("")}</svg>`;
}

/** Vertical gradient by default. Colours are written as in CSS: "#FFFFFF 0%, #F4C54280 100%". */
export function linear(id: string, colors: string, direction = 'x1="0" y1="0" x2="0" y2="1"'): string {
  return `<linearGradient id="${id}" ${direction}>${stops(colors)}</linearGradient>`;
}

export function radial(id: string, colors: string, circle = ""): string {
  return `<radialGradient id="${id}" ${circle}>${stops(colors)}</radialGradient>`;
}

function stops(colors: string): string {
  return colors.replace(/(#\w+) (\d+%)(, )?/g, '<stop stop-color="$1" offset="$2"/>');
}

export function place(shape: string, x: number, y: number, scale = 1, turn = 0): string {
  return `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${shape}</g>`;
}

/** The shape and its mirror image at the vertical axis x. */
export function mirrored(shape: string, x: number): string {
  return `${shape}<g transform="translate(${2 * x} 0) scale(-1 1)">${shape}</g>`;
}

/** Copies of a shape, rotated around the origin. */
export function ring(count: number, shape: string, firstTurn = 0): string {
  const turns = Array.from({ length: count }, (_, index) => firstTurn + (index * 360) / count);
  return turns.map((turn) => `<g transform="rotate(${turn})">${shape}</g>`).join("");
}
