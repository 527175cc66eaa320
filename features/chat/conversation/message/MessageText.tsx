import { View } from "react-native";
import { EmbeddedAudio } from "../../media/voice/EmbeddedAudio";
import type { BubbleColors } from "../look/chatLook";
import { Markdown } from "./Markdown";
import { MessageTime, roomFor } from "./MessageTime";

/** A whole `<audio>` element of one line. No other begins within its tag, or a hostile text would take long to read. */
const audioElement = /(<audio\s[^<>]*?\bsrc="[^"<>]+"[^<>]*>.*?<\/audio>)/i;

interface Props {
  text: string;
  colors: BubbleColors;
  /** When it was written, and what has become of it. */
  time: string;
}

/** Markdown, with players where it holds sounds. */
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
