/*
 * Builds a preacher's page as the header of the channel's post list, with one section shown at a
 * time. The page holds the chosen section and reads the live session, seminars and questions
 * itself, so that the hero, the overview and the sections work from the same values. Presses in
 * the hero and the overview come back here to join a broadcast, change the section or scroll. The
 * section also decides which posts the list is asked to show below the header.
 */
import type { FlashListRef } from "core/frame/FlashList";
import { useTranslation } from "core/language/useTranslation";
import { ChipRow } from "core/ui/ChipRow";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { ChannelPost } from "../channelRecords";
import { canModeratePosts } from "../channelRights";
import { ChannelPosts } from "../page/ChannelPosts";
import type { ChannelView } from "../page/ChannelView";
import { IntroCard } from "../page/IntroCard";
import { About } from "./About";
import { Analytics } from "./Analytics";
import { Hero } from "./Hero";
import { LiveSection } from "./live/LiveSection";
import { useJoinLive } from "./live/useJoinLive";
import { Overview } from "./Overview";
import { useLive } from "./preacherQueries";
import { Questions } from "./questions/Questions";
import { useQuestions } from "./questions/useQuestions";
import { Roadmap } from "./Roadmap";
import { Seminars } from "./seminars/Seminars";
import { useSeminars } from "./seminars/useSeminars";

/**
 * The order of the chips. Each name is also the end of a translation key under `tabs` and a key of
 * `contents`, so a new section needs an entry in both.
 */
const sections = ["overview", "live", "seminars", "questions", "roadmap", "posts"] as const;
export type PreacherSection = (typeof sections)[number];

interface Props extends ChannelView {
  /** Opened and scrolled to at the start. */
  focusSection?: "seminars";
}

/** A preacher's channel: route, seminars, broadcasts and questions. */
export function PreacherPage({ channel, role, focusSection }: Props) {
  const { t } = useTranslation();
  const [section, setSection] = useState<PreacherSection>(
    focusSection === "seminars" ? "seminars" : "overview",
  );
  // Set when the list asks for drafts, and not turned off again while the page stays mounted.
  const [hasDrafts, setHasDrafts] = useState(false);
  const { scroller, header, part, scrollTo } = useSectionScroll();
  const live = useLive(channel);
  const join = useJoinLive();
  const seminars = useSeminars(channel);
  const questions = useQuestions(channel);

  // Does nothing without a session. The hero reaches it through `openLive`, the live section calls
  // it directly.
  const joinLive = () => live && join.run(channel, live);
  const openLive = () => {
    // Only a reader with a role joins a running broadcast at once; everyone else is taken to the
    // live section. `void` drops the result, so the callback returns nothing.
    if (live?.status === "live" && role) return void joinLive();
    setSection("live");
    scrollTo("top");
  };
  // The view around the section stays mounted whatever it holds, so its top can be measured right
  // after the change.
  const openSeminars = () => {
    setSection("seminars");
    scrollTo("section");
  };

  // Scrolls to the seminars once they have loaded, if the link asked for them.
  const areSeminarsRead = seminars.seminars !== undefined;
  // Reads the section at the moment the timer fires, so a reader who has moved on within the 250
  // ms isn't pulled back. As an effect event it is no dependency, and changing sections doesn't
  // restart the timer.
  const leadToSeminars = useEffectEvent(() => section === "seminars" && scrollTo("section"));
  // Depends on whether the seminars are loaded, not on the list, so new data for a loaded list
  // doesn't scroll the page again. An empty list counts as loaded.
  useEffect(() => {
    if (focusSection !== "seminars" || !areSeminarsRead) return;
    const timer = setTimeout(leadToSeminars, 250);
    // Keeps the scroll from firing after the page has been left.
    return () => clearTimeout(timer);
  }, [focusSection, areSeminarsRead]);

  // All six elements are created on each render, but only the chosen one is mounted. The hooks of
  // the others don't run, and a section's own state is lost when it is left.
  const contents = {
    overview: (
      <>
        <Overview
          channelId={channel.ID}
          live={live}
          seminars={seminars.seminars}
          questions={questions.questions}
          onLive={openLive}
          onSeminars={openSeminars}
          onSection={setSection}
        />
        <About channel={channel} role={role} isShort />
        {canModeratePosts(role) ? <Analytics channelId={channel.ID} /> : null}
      </>
    ),
    live: (
      <LiveSection channel={channel} role={role} live={live} isJoining={join.isRunning} onJoin={joinLive} />
    ),
    seminars: <Seminars {...seminars} />,
    questions: <Questions channelId={channel.ID} {...questions} />,
    roadmap: <Roadmap channelId={channel.ID} role={role} />,
    posts: <About channel={channel} role={role} />,
  };
  return (
    <ChannelPosts
      channel={channel}
      role={role}
      includeDraft={hasDrafts}
      onShowDrafts={() => setHasDrafts(true)}
      scroller={scroller}
      show={section === "overview" ? "first" : section === "posts" ? undefined : "none"}
      onShowAll={() => setSection("posts")}
      header={
        <View ref={header} style={styles.sections}>
          <IntroCard channel={channel}>
            <Hero
              channel={channel}
              role={role}
              live={live}
              nextSeminar={seminars.seminars?.[0]}
              isJoining={join.isRunning}
              onLive={openLive}
              onSeminars={openSeminars}
            />
          </IntroCard>
          <ChipRow
            options={sections.map((value) => ({
              value,
              title: t(`portal.channelDetailsSadhu.tabs.${value}`),
            }))}
            value={section}
            onChange={setSection}
          />
          <View ref={part} style={styles.sections}>
            {contents[section]}
          </View>
        </View>
      }
    />
  );
}

/** Space for the chips above the section that is scrolled to. */
const above = 110;

/**
 * The page has to attach the three refs: to the list, to the whole header and to the section
 * inside it. A scroll that lacks a ref it needs does nothing.
 */
function useSectionScroll() {
  const scroller = useRef<FlashListRef<ChannelPost>>(null);
  const header = useRef<View>(null);
  const part = useRef<View>(null);
  // Stops 110 short of the target: a section at 400 leads to offset 290, one at 60 to 0 instead of
  // -50.
  const show = (top: number) =>
    scroller.current?.scrollToOffset({ offset: Math.max(0, top - above), animated: true });
  return {
    scroller,
    header,
    part,
    scrollTo: (place: "top" | "section") => {
      if (place === "top") return show(0);
      // Measured against the header, not the window, so the result doesn't change with how far the
      // list is already scrolled.
      if (header.current) part.current?.measureLayout(header.current, (_left, top) => show(top));
    },
  };
}

const styles = StyleSheet.create({ sections: { gap: 14 } });
