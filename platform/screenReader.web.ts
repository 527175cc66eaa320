let line: HTMLElement | undefined;

/** Browsers say what changes in a polite line. It has a root of its own, or the page would hold each text twice. */
export function tellScreenReader(text: string): void {
  line ??= addLine();
  line.textContent = text;
}

function addLine(): HTMLElement {
  const place = document.body.appendChild(document.createElement("div"));
  place.style.cssText = "position: fixed; width: 1px; height: 1px; overflow: hidden; opacity: 0";
  const line = document.createElement("p");
  line.ariaLive = "polite";
  place.attachShadow({ mode: "closed" }).append(line);
  return line;
}
