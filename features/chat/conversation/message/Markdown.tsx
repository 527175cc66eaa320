/*
 * Turns the text of a message into native views. `readMarkdown` yields block tokens, `Blocks` and
 * `Block` draw these one below the other, and `drawWords` and `drawWord` draw the inline tokens as
 * nested texts. Blocks and inline tokens can contain further ones, so both pairs call themselves.
 * The `end` string travels down to the last paragraph, or gets a line of its own if the message
 * does not end in words.
 */
import { useTranslation } from "core/language/useTranslation";
import { fontStyle } from "core/theme/fonts";
import { isStrayTap } from "core/ui/strayTap";
import type { MarkedToken, Token, Tokens } from "marked";
import type { ReactNode } from "react";
// biome-ignore lint/style/noRestrictedImports: messages have their own font size setting.
import { Platform, StyleSheet, Text, View } from "react-native";
import { ChatImage } from "../../media/pictures/ChatImage";
import { downloadImage, shareImage } from "../../media/pictures/imageActions";
import type { BubbleColors } from "../look/chatLook";
import { openWebLink } from "./openMedia";
import { readMarkdown } from "./readMarkdown";

interface Props {
  text: string;
  colors: BubbleColors;
  /** Appended to the last word. */
  end?: string;
}

/** Renders Markdown: headings, lists, links, pictures. */
export function Markdown({ text, colors, end = "" }: Props) {
  const blocks = readMarkdown(text);
  // If `readMarkdown` gives no blocks, the text is shown with its Markdown signs, unchanged.
  if (!blocks) return <AsTyped text={text} colors={colors} end={end} />;
  const last = blocks.at(-1);
  // Decides who draws `end`, so that it appears once. "a ![b](c)" ends in a picture and "- a" in a
  // list, so both get it on a separate line. "a **b**" is a paragraph that ends in words and takes
  // it in.
  const endsInWords = last?.type === "paragraph" && last.tokens?.at(-1)?.type !== "image";
  return (
    <View style={styles.blocks}>
      <Blocks tokens={blocks} colors={colors} end={endsInWords ? end : undefined} />
      {end && !endsInWords ? <Text style={styles.end}>{end}</Text> : null}
    </View>
  );
}

/**
 * The nested text lets `end` flow on right behind the last letter instead of starting a new line.
 */
function AsTyped({ text, colors, end }: Props) {
  return (
    <Text style={[styles.text, { color: colors.text }]}>
      {text}
      <Text style={styles.end}>{end}</Text>
    </Text>
  );
}

interface TokensProps {
  tokens: Token[];
  colors: BubbleColors;
  end?: string;
}

// The parts of a text keep their order, so the index is a stable key.
function Blocks({ tokens, colors, end }: TokensProps) {
  return tokens.map((token, index) => {
    const key = `${index}`;
    // Only the last block receives `end`. Quotes and list items call `Blocks` without it, so it
    // can't turn up inside them.
    const isLast = index === tokens.length - 1;
    return <Block key={key} token={token as MarkedToken} colors={colors} end={isLast ? end : undefined} />;
  });
}

/**
 * Of the block types, only "paragraph" passes `end` on. This must match `endsInWords` in
 * `Markdown`: if another type is counted there but doesn't draw `end`, it gets lost, and if one
 * draws it uncounted, it is missing as well, since `Markdown` then passes undefined.
 */
function Block({ token, colors, end }: { token: MarkedToken; colors: BubbleColors; end?: string }) {
  switch (token.type) {
    case "space":
      return null;
    case "paragraph":
      return <Paragraph tokens={token.tokens} colors={colors} end={end} />;
    case "heading":
      return (
        <Text
          accessibilityRole="header"
          style={[styles.text, styles.bold, headings[token.depth], { color: colors.text }]}
        >
          {drawWords(token.tokens, colors)}
        </Text>
      );
    case "list":
      return <List list={token} colors={colors} />;
    case "blockquote":
      return (
        <View style={[styles.quote, { borderColor: colors.accent }]}>
          <Blocks tokens={token.tokens} colors={colors} />
        </View>
      );
    case "code":
      return (
        <View style={[styles.codeBlock, { borderColor: colors.borderColor }]}>
          {token.lang ? (
            <Text style={[styles.text, styles.code, { color: colors.subText }]}>{token.lang}</Text>
          ) : null}
          <Text style={[styles.text, styles.code, { color: colors.text }]}>{token.text}</Text>
        </View>
      );
    case "hr":
      return <View style={[styles.rule, { backgroundColor: colors.borderColor }]} />;
    case "table":
      return <Table table={token} colors={colors} />;
    // A token without parts is wrapped in a list by itself, so `drawWord` receives it: HTML falls
    // to its default case and is printed from `raw`.
    default:
      // Text within a list, and HTML, which is shown as plain text.
      return (
        <Paragraph tokens={"tokens" in token && token.tokens ? token.tokens : [token]} colors={colors} />
      );
  }
}

/** Renders a paragraph. Pictures split its text. */
function Paragraph({ tokens, colors, end }: TokensProps) {
  const { t } = useTranslation();
  const parts: ReactNode[] = [];
  let words: Token[] = [];
  // Puts the words collected so far into one text. For words, a picture and words, the parts get
  // the keys 0, 1 and 2, as `parts` only grows.
  const addWords = (isLast = false) => {
    // Two pictures in a row, or one at the start, have no words before them and must not leave an
    // empty line.
    if (words.length === 0) return;
    parts.push(
      <Text key={parts.length} style={[styles.text, { color: colors.text }]}>
        {drawWords(words, colors)}
        {isLast && end ? <Text style={styles.end}>{end}</Text> : null}
      </Text>,
    );
    // Without a new list, the words before a picture would be drawn again after it.
    words = [];
  };
  for (const token of tokens) {
    if (token.type !== "image") words.push(token);
    else {
      // The collected words have to go in before the picture to keep the order of the message.
      addWords();
      parts.push(
        <ChatImage
          key={parts.length}
          imageUrl={token.href}
          altText={token.text || t("chat.image")}
          onDownload={downloadImage}
          onShare={shareImage}
          theme={colors}
        />,
      );
    }
  }
  // Adds the words after the last picture, or all of them if there is none. This is the one call
  // that may append `end`.
  addWords(true);
  return parts;
}

function drawWords(tokens: Token[], colors: BubbleColors): ReactNode[] {
  return tokens.map((token, index) => drawWord(token as MarkedToken, colors, index));
}

/**
 * Returns strings and nested texts, which are valid only inside a `Text`. A nested text inherits
 * the style around it, so "**a *b***" shows b both bold and italic.
 */
function drawWord(token: MarkedToken, colors: BubbleColors, key: number): ReactNode {
  switch (token.type) {
    case "strong":
    case "em":
    case "del":
      return (
        <Text key={key} style={marked[token.type]}>
          {drawWords(token.tokens, colors)}
        </Text>
      );
    case "codespan":
      return (
        <Text key={key} style={styles.code}>
          {token.text}
        </Text>
      );
    // A tap that `isStrayTap` reports as stray ends here; otherwise the address goes to
    // `openWebLink`, which decides whether to open it.
    case "link":
      return (
        <Text
          key={key}
          accessibilityRole="link"
          onPress={(event) => isStrayTap(token.href, event) || openWebLink(token.href)}
          style={[styles.link, { color: colors.link }]}
        >
          {drawWords(token.tokens, colors)}
        </Text>
      );
    case "br":
      return "\n";
    case "text":
      return token.tokens ? drawWords(token.tokens, colors) : token.text;
    // Shows "\*" as "*", whereas `raw` would keep the backslash.
    case "escape":
      return token.text;
    // Types without a case appear as they were typed, so no text is lost. This includes pictures
    // inside bold text, links, headings and table cells, because `Paragraph` picks out only its
    // direct parts.
    default:
      return token.raw;
  }
}

function List({ list, colors }: { list: Tokens.List; colors: BubbleColors }) {
  return (
    <View style={styles.list}>
      {list.items.map((item, index) => {
        const key = `${index}`;
        // Keeps the numbers as typed, which may have gaps.
        const number = /^\s*(\d+[.)])/.exec(item.raw)?.[1];
        // A task shows its box beside the number, so "7) [ ] a" gets "7) ☐". An item with neither
        // number nor box gets "•". The checkbox token is filtered out of the content below, where
        // it would repeat the box.
        const box = item.task ? (item.checked ? "☑" : "☐") : undefined;
        return (
          <View key={key} style={styles.item}>
            <Text style={[styles.text, { color: colors.subText }]}>
              {[number, box].filter(Boolean).join(" ") || "•"}
            </Text>
            <View style={styles.itemText}>
              <Blocks tokens={item.tokens.filter(({ type }) => type !== "checkbox")} colors={colors} />
            </View>
          </View>
        );
      })}
    </View>
  );
}

function Table({ table, colors }: { table: Tokens.Table; colors: BubbleColors }) {
  const border = { borderColor: colors.borderColor };
  return (
    <View style={[styles.table, border]}>
      {[table.header, ...table.rows].map((cells, line) => {
        const key = `${line}`;
        return (
          <View key={key} style={[styles.row, line > 0 && [styles.nextRow, border]]}>
            <Cells cells={cells} colors={colors} />
          </View>
        );
      })}
    </View>
  );
}

function Cells({ cells, colors }: { cells: Tokens.TableCell[]; colors: BubbleColors }) {
  // Cells share the row's width equally, which lines up the columns of rows that have the same
  // number of cells. Bold type comes from the cell's own `header` flag.
  return cells.map(({ tokens, header }, column) => {
    const key = `${column}`;
    return (
      <Text key={key} style={[styles.text, styles.cell, header && styles.bold, { color: colors.text }]}>
        {drawWords(tokens, colors)}
      </Text>
    );
  });
}

const styles = StyleSheet.create({
  blocks: { gap: 8 },
  text: { ...fontStyle("Nunito", 400), fontSize: 16, lineHeight: 22 },
  end: { fontSize: 12, lineHeight: 16 },
  bold: fontStyle("Nunito", 700),
  italic: { fontStyle: "italic" },
  struck: { textDecorationLine: "line-through" },
  link: { textDecorationLine: "underline" },
  code: { fontFamily: Platform.select({ ios: "Menlo", default: "monospace" }), fontSize: 14, lineHeight: 20 },
  codeBlock: { borderWidth: 1, borderRadius: 10, padding: 10, backgroundColor: "rgba(128,128,128,0.12)" },
  quote: { borderLeftWidth: 3, paddingLeft: 10, gap: 8 },
  rule: { height: 1, marginVertical: 4 },
  list: { gap: 4 },
  item: { flexDirection: "row", gap: 8 },
  itemText: { flex: 1, gap: 4 },
  table: { borderWidth: 1, borderRadius: 10 },
  row: { flexDirection: "row", gap: 8, padding: 8 },
  nextRow: { borderTopWidth: 1 },
  cell: { flex: 1, fontSize: 14, lineHeight: 19 },
});

/**
 * The keys are the token types that share one case in `drawWord`. A type added there needs a style
 * here.
 */
const marked = { strong: styles.bold, em: styles.italic, del: styles.struck };

/**
 * Depths 4 to 6 have no entry and keep the normal size of 16, set apart by bold type alone.
 */
const headings: Record<number, object> = {
  1: { fontSize: 21, lineHeight: 28 },
  2: { fontSize: 19, lineHeight: 26 },
  3: { fontSize: 17, lineHeight: 24 },
};
