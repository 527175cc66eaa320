import { View } from "react-native";
import { EmbeddedAudio } from "../../media/voice/EmbeddedAudio";
import type { BubbleColors } from "../look/chatLook";
import { Markdown } from "./Markdown";
import { MessageTime, roomFor } from "./MessageTime";

/**
 * Matches a whole `<audio>` element within a line. Its tag can't contain "<", which rules out catastrophic
 * backtracking.
 */
const audioElement = /(<audio\s[^<>]*?\bsrc="[^"<>]+"[^<>]*>.*?<\/audio>)/i;

interface Props {
  text: string;
  colors: BubbleColors;
  /** Time and delivery status. */
  time: string;
}

/** Text of a message in Markdown, with players for its `<audio>` elements. */
export function MessageText({ text, colors, time }: Props) {
  const pieces = text.split(audioElement).map((piece, index) => ({
    piece,
    src: index % 2 === 1 ? /\bsrc="([^"]+)"/i.exec(piece)?.[1] : undefined,
    key: index,
  }));
  return pieces.map(({ piece, src, key }) => {
    if (src) return <EmbeddedAudio key={key} src={src} />;
    if (key > 0 && !piece.trim()) return null;
    return (
      <View key={key}>
        <Markdown text={piece} colors={colors} end={roomFor(time)} />
        <MessageTime isInText time={time} colors={colors} />
      </View>
    );
  });
}
