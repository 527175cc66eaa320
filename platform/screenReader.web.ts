let line: HTMLElement | undefined;

/** Updates a live region. It is in a shadow root, as otherwise texts could be found twice in the page. */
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
