/*
 * Checks the search over series and the two ways in which an episode gets its title. The small
 * builders fill in the fields a case doesn't care about, and the tables hold the input with the
 * expected result.
 */
import { textsReady } from "core/language/i18n";
import { getTranslation } from "core/language/useTranslation";
import type { VideoSeries } from "../catalogue/mediaRecords";
import { cleanTitle, searchSeries, toVideo } from "./seriesWords";

// The expected "Episode 3" comes from the language texts, so these must be loaded before a test
// asks for a translation.
beforeAll(textsReady);

const series = (title: string, genre = ""): VideoSeries => ({
  id: 1,
  title,
  genre,
  year: undefined,
  coverImageURL: "/cover.png",
  isFeatured: false,
  description: "",
  seasons: undefined,
});
/**
 * The empty thumbnail makes toVideo fall back to the cover of the series.
 */
const episode = (title: string) => ({
  id: 7,
  number: 3,
  title,
  duration: 125,
  viewCount: 0,
  videoURL: "/three.mp4",
  thumbnailURL: "",
});

// "КУЛИН" finds "Kitchen" by its genre and regardless of case. Empty words keep all but the series
// that has neither title nor genre.
test.each([
  ["", ["Год у Реки", "Kitchen", "", "Йога"]],
  ["реки", ["Год у Реки"]],
  ["КУЛИН", ["Kitchen"]],
  ["ничего", []],
])("%j finds %j", (words, found) => {
  const all = [
    series("Год у Реки"),
    series("Kitchen", "Кулинария"),
    series("", "Природа"),
    series(""),
    series("Йога"),
  ];
  expect(searchSeries(all, words).map(({ title }) => title)).toEqual(found);
});

// Ten digits in a row are replaced in the list but kept for the player, while "108 names" stays
// because it isn't made of digits only.
test.each([
  ["Dawn", "Dawn", "River - Dawn"],
  ["", "Episode 3", "River - Episode 3"],
  ["1700000000", "Episode 3", "River - 1700000000"],
  ["108 names", "108 names", "River - 108 names"],
])("an episode with the title %j is listed as %s and played as %s", (title, listed, played) => {
  const { t } = getTranslation("en");
  expect(cleanTitle(episode(title), t)).toBe(listed);
  // Compares just the fields given here; others, such as the duration, may have any value.
  expect(toVideo(episode(title), series("River"), t)).toMatchObject({
    ID: 7,
    title: played,
    url: "/three.mp4",
    thumbnailUrl: "/cover.png",
  });
});
