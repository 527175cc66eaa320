import { type LayoutChangeEvent, Text, type TextLayoutEvent, type TextProps } from "react-native";
import { getFontScale } from "./fontScale.web";
import { scaleFont } from "./scaleFont.web";

/** Text that scales with the browser's font size and reports its lines, as on phones. */
function GrowingText({ onLayout, onTextLayout, ...props }: TextProps) {
  const tellLines = (event: LayoutChangeEvent) => {
    onLayout?.(event);
    const { target } = event.nativeEvent as unknown as { target: Element };
    onTextLayout?.({ nativeEvent: { lines: readLines(target) } } as TextLayoutEvent);
  };
  return <Text {...scaleFont(props)} onLayout={onTextLayout ? tellLines : onLayout} />;
}

function readLines(element: Element): { text: string }[] {
  const lines: { text: string }[] = [];
  let line = "";
  const range = document.createRange();
  const nodes = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
  let last = new DOMRect();
  while (nodes.nextNode()) {
    const text = nodes.currentNode.textContent ?? "";
    for (let place = 0; place < text.length; place++) {
      range.setStart(nodes.currentNode, place);
      range.setEnd(nodes.currentNode, place + 1);
      const letter = range.getBoundingClientRect();
      if (letter.left < last.left && letter.top > last.top) {
        lines.push({ text: line });
        line = "";
      }
      if (letter.width > 0) last = letter;
      line += text[place];
    }
  }
  return [...lines, { text: line }];
}

export default getFontScale() === 1 ? Text : GrowingText;
