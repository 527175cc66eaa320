/*
 * Draws a user's picture over a coloured ground with initials, and a dot if they are online. The
 * initials are rendered even when there is a picture, so they show through until it has loaded.
 * Ground and initials are derived from the name unless the caller sets them.
 */
import { getMediaUrl } from "core/api/media";
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";
import { MaxFontScale, Text } from "./Text";
import { inkOn, inkOnBright, useTheme } from "./useTheme";

interface Props {
  name: string;
  /** Path of the picture as the server sent it. Without one, the initials are shown on a coloured background. */
  url?: string;
  size?: number;
  online?: boolean;
  /** Rounded square instead of a circle. */
  square?: boolean;
  /** Overrides the initials and their background. */
  initials?: string;
  ground?: string;
}

/**
 * All bright, as `inkOnBright` is written on them. Changing their order or number gives existing
 * names other colours.
 */
const grounds = ["#F6C177", "#EDA5A0", "#A8CFA0", "#9CC7DE", "#C9B2E3", "#E8C9A0", "#9ED2C6"];

export function Avatar({ name, url, size = 48, online, square, initials, ground }: Props) {
  const { colors } = useTheme();
  const source = getMediaUrl(url);
  // At size 48 the corner radius is 24 for a circle and about 13.7 for a square.
  const round = { width: size, height: size, borderRadius: size / (square ? 3.5 : 2) };
  // Size 48 gives 12; small avatars keep a dot of at least 10.
  const dot = Math.max(10, Math.round(size * 0.26));
  return (
    <View style={[styles.ground, round, { backgroundColor: ground ?? pickGround(name) }]} aria-hidden>
      <MaxFontScale value={1}>
        <Text
          kind="strong"
          style={{
            color: ground ? inkOn(ground) : inkOnBright,
            fontSize: Math.max(size * 0.38, 11),
            lineHeight: size * 0.5,
          }}
        >
          {initials ?? getInitials(name)}
        </Text>
      </MaxFontScale>
      {source ? <Image source={source} style={[StyleSheet.absoluteFill, round]} alt="" /> : null}
      {online ? (
        <View
          style={[
            styles.dot,
            { width: dot, height: dot, borderRadius: dot / 2 },
            { backgroundColor: colors.success, borderColor: colors.background },
          ]}
        />
      ) : null}
    </View>
  );
}

/**
 * The same name always gets the same colour: "Al" is 65 + 108 = 173, and 173 % 7 = 5 picks the
 * sixth. An empty name gets the first.
 */
function pickGround(name: string): string {
  const sum = [...name].reduce((total, letter) => total + letter.charCodeAt(0), 0);
  return grounds[sum % grounds.length] as string;
}

/** "Вера Соколова" becomes "ВС". Combining characters stay with their letter. */
export function getInitials(name: string): string {
  const words = name.split(/\s+/).filter(Boolean);
  // Skips leading punctuation, so "(Anna)" gives "A". A word without letters or digits gives
  // nothing.
  const first = (word: string) => /\p{L}\p{M}*|\p{N}/u.exec(word)?.[0] ?? "";
  // The first two words are taken before looking for letters, so "- Anna Lee" gives just "A".
  return words.slice(0, 2).map(first).join("").toUpperCase();
}

const styles = StyleSheet.create({
  ground: { alignItems: "center", justifyContent: "center" },
  dot: { position: "absolute", right: 0, bottom: 0, borderWidth: 2 },
});
