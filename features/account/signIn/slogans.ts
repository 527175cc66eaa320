/*
 * Rotates through translated slogans on a timer. The texts are read on each render, while an
 * effect that restarts when their number changes moves an index through them. Callers get the
 * current text and a flag that is true while it fades out.
 */
import { type Translate, useTranslation } from "core/language/useTranslation";
import { useEffect, useState } from "react";

const places = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9] as const;
const showTime = 4200;
const changeTime = 320;

function listSlogans(t: Translate): string[] {
  const texts = places.map((place) => t(`auth.loginScreen.rotatingSlogans.${place}`).trim());
  // Duplicates and empty texts drop out: "A", "B", "A", "" becomes "A", "B".
  return [...new Set(texts)].filter(Boolean);
}

/** Cycles through the slogans. Each one fades out before the next appears. */
export function useSlogan() {
  const { t } = useTranslation();
  const slogans = listSlogans(t);
  const count = slogans.length;
  const [{ index, isLeaving }, show] = useState({ index: 0, isLeaving: false });

  useEffect(() => {
    show({ index: 0, isLeaving: false });
    if (count < 2) return;
    let change: ReturnType<typeof setTimeout>;
    const timer = setInterval(() => {
      show((last) => ({ ...last, isLeaving: true }));
      // The first slogan starts to leave after 4200 ms and the second appears at 4520 ms. `change`
      // holds just the latest timeout, so changeTime must stay shorter than showTime.
      change = setTimeout(
        () => show((last) => ({ index: (last.index + 1) % count, isLeaving: false })),
        changeTime,
      );
    }, showTime);
    return () => {
      clearInterval(timer);
      clearTimeout(change);
    };
  }, [count]);

  return { slogan: slogans[index] ?? t("auth.loginScreen.subtitle"), isLeaving };
}
