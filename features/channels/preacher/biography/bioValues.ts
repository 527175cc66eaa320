/*
 * Converts between a stored profile, the values of the editor and the request that saves them.
 * Missing texts and dates become empty strings for the fields, and empty dates go back as
 * undefined. Events gain a key on the way in and lose it on the way out.
 */
import { keyByName, newKey } from "core/query/sameRecords";
import type { PreacherProfile } from "../../channelRecords";
import type { PreacherRequest } from "../../channelService";

export interface BioEvent {
  /** React key, not stored. */
  key: string;
  title: string;
  /**
   * Day without a time: readDay cuts "1900-01-01T00:00:00Z" to "1900-01-01". Empty if none is set.
   */
  eventDate: string;
  description: string;
}

export interface BioValues extends Omit<PreacherProfile, "events"> {
  /**
   * Starts as true if the profile has a departure date. While false, writeBio sends no such date.
   */
  hasDeparted: boolean;
  events: BioEvent[];
}

/** Preachers of earlier centuries have pages, too. */
export const earliestDay = "1000-01-01";

/** Some servers append midnight to the date. */
const readDay = (date: string) => date.slice(0, 10);

/** Form values of a profile. Empty if there is none yet. */
export const readBio = (profile: PreacherProfile | null): BioValues => ({
  bio: profile?.bio ?? "",
  birthDate: readDay(profile?.birthDate ?? ""),
  birthPlace: profile?.birthPlace ?? "",
  departureDate: readDay(profile?.departureDate ?? ""),
  hasDeparted: Boolean(profile?.departureDate),
  organizationName: profile?.organizationName.trim() ?? "",
  events: keyByName(
    (profile?.events ?? []).map(({ title, eventDate, description }) => ({
      title,
      eventDate: readDay(eventDate),
      description,
    })),
    ({ title }) => title,
  ),
});

export const createEvent = (): BioEvent => ({
  key: newKey(),
  title: "",
  eventDate: "",
  description: "",
});

/**
 * Drops events whose title is blank after trimming. Positions are given before that, so three
 * events with an untitled second one are sent as 0 and 2: the order holds, but numbers may be
 * skipped.
 */
export const writeBio = (values: BioValues): PreacherRequest => ({
  bio: values.bio.trim(),
  birthDate: values.birthDate || undefined,
  birthPlace: values.birthPlace.trim(),
  departureDate: (values.hasDeparted && values.departureDate) || undefined,
  organizationName: values.organizationName || undefined,
  mathKey: values.organizationName || undefined,
  events: values.events
    .map(({ title, eventDate, description }, position) => ({
      title: title.trim(),
      eventDate: eventDate || undefined,
      description: description.trim() || undefined,
      position,
    }))
    .filter(({ title }) => title),
});
