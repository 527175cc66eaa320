/*
 * Loads up to ten donations to a project and shows them in turn, fading one out before the next
 * fades in. The list length goes to useRotation, whose timers produce a growing count and a
 * leaving flag. The count picks the donation and the highlighted dot and also serves as the key
 * that restarts the animation. The turning stops while the screen isn't seen and goes on from the
 * same donation afterwards.
 */
import { useTradition } from "core/godMode/useTradition";
import { useFormat, useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useIsSeen } from "core/navigation/useIsSeen";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Avatar } from "core/ui/Avatar";
import { Card } from "core/ui/Card";
import { createMotions, MovingView } from "core/ui/motion";
import { Text } from "core/ui/Text";
import Heart from "lucide-react-native/icons/heart";
import UserRound from "lucide-react-native/icons/user-round";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { charityKeys } from "../charityQueries";
import type { KarmaFeedItem } from "../charityRecords";
import { charityService } from "../charityService";
import { gold } from "../SevaScreen";
import { formatAge } from "./giftAge";

/**
 * Milliseconds from one turn to the next, fade included. It must stay longer than the fade, or the
 * next turn would begin before the previous one has ended.
 */
const pause = 4000;
/**
 * Shared by the timeout in useRotation and both motions, so that the donation is swapped just when
 * it has faded out.
 */
const fade = 300;

/** Shows recent donations one after another. Renders nothing if there are none. */
export function KarmaFeed({ projectId }: { projectId: number }) {
  const { t } = useTranslation();
  const tradition = useTradition();
  // The default keeps the card hidden while the query is loading or has failed without data.
  const { data: gifts = [] } = useRead({
    queryKey: [...charityKeys.project(useUserId(), projectId), "feed", tradition],
    queryFn: () => charityService.getKarmaFeed({ math: tradition, projectId, limit: 10 }),
  });
  const turn = useRotation(gifts.length);
  // The count is never reset, so the remainder brings it into range, even after the list has
  // changed length: with 3 gifts, count 4 gives place 1. With no gifts the remainder is NaN, the
  // lookup gives undefined and nothing is rendered.
  const place = turn.count % gifts.length;
  const gift = gifts[place];
  if (!gift) return null;
  // A new key mounts a new view, which makes the arrival animation run at each turn. While a
  // donation is leaving, the count and the key stay the same, so the view already on screen is the
  // one that fades. At count 0 there is no arrival, so the first donation appears at once.
  return (
    <Card>
      <View style={styles.head}>
        <Heart size={20} color={gold} fill={gold} />
        <Text kind="heading">{t("charity.feed.title")}</Text>
      </View>
      <MovingView
        key={turn.count}
        style={[styles.gift, turn.isLeaving ? motions.leave : turn.count > 0 && motions.arrive]}
      >
        <Gift gift={gift} />
      </MovingView>
      {gifts.length > 1 ? (
        <View style={styles.dots} aria-hidden>
          {[...gifts.keys()].map((dot) => (
            <View key={dot} style={[styles.dot, dot === place && styles.current]} />
          ))}
        </View>
      ) : null}
    </Card>
  );
}

/** Index that advances on a timer while the screen is visible and there is more than one donation. */
function useRotation(gifts: number) {
  const isSeen = useIsSeen();
  const isTurning = gifts > 1 && isSeen;
  const [turn, setTurn] = useState({ count: 0, isLeaving: false });
  // Depends on the flag instead of the number of gifts, so a list growing from 3 to 5 doesn't
  // restart the pause.
  useEffect(() => {
    if (!isTurning) return;
    let leaving: ReturnType<typeof setTimeout>;
    // Each turn has two steps. At 4000 ms the current donation starts to leave, at 4300 the count
    // goes up, and at 8000 the next one starts to leave. The updater functions read the latest
    // state, since the effect doesn't run again between turns.
    const timer = setInterval(() => {
      setTurn(({ count }) => ({ count, isLeaving: true }));
      leaving = setTimeout(() => setTurn(({ count }) => ({ count: count + 1, isLeaving: false })), fade);
    }, pause);
    // Stopping in the middle of a fade cancels the step that would bring the next donation.
    // Without the reset of isLeaving, the current one would stay faded out until a later turn; the
    // count is kept, so it is simply shown again.
    return () => {
      clearInterval(timer);
      clearTimeout(leaving);
      setTurn(({ count }) => ({ count, isLeaving: false }));
    };
  }, [isTurning]);
  return turn;
}

/**
 * Name and picture are decided separately: a missing name becomes the anonymous text, while a
 * missing avatar becomes the grey circle of the same size, which keeps the texts aligned.
 */
function Gift({ gift }: { gift: KarmaFeedItem }) {
  const { t } = useTranslation();
  const format = useFormat();
  const now = useNow();
  const { donorName, donorAvatar, amount, message, createdAt } = gift;
  const name = donorName || t("charity.feed.anonymous");
  return (
    <>
      {donorAvatar ? (
        <Avatar name={name} url={donorAvatar} size={40} />
      ) : (
        <View style={styles.nobody}>
          <UserRound size={22} color="#DDDDDD" />
        </View>
      )}
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text kind="strong" lines={1} style={styles.name}>
            {name}
          </Text>
          <Text kind="caption" tone="secondary">
            {formatAge(createdAt, now, t)}
          </Text>
        </View>
        <Text kind="label" tone="secondary">
          {`${t("charity.feed.donated")} `}
          <Text kind="strong" style={styles.amount}>
            {format.amount(amount)}
          </Text>
        </Text>
        {message ? (
          <Text kind="label" tone="secondary" lines={2} style={styles.message}>
            {`"${message}"`}
          </Text>
        ) : null}
      </View>
    </>
  );
}

const motions = createMotions({
  leave: { from: { opacity: 1 }, to: { opacity: 0 }, duration: fade },
  arrive: { from: { opacity: 0 }, to: { opacity: 1 }, duration: fade },
});

const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "center", gap: 8 },
  // Reserves two lines for a message, so that the page doesn't jump.
  gift: { minHeight: 86, flexDirection: "row", gap: 12 },
  nobody: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#555555",
  },
  texts: { flex: 1, gap: 2 },
  name: { flex: 1 },
  amount: { color: gold },
  message: { fontStyle: "italic" },
  dots: { flexDirection: "row", justifyContent: "center", gap: 6 },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: "#333333" },
  current: { backgroundColor: gold },
});
