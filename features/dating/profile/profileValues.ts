import type { Fault } from "core/ui/FormField";
import type { DatingProfile, DatingProfileValues, DatingSocialLink } from "../datingRecords";

// These values are stored in profiles and used by searches, in every language of the app.

export const LOVE_LANGUAGES = [
  "words_of_affirmation",
  "quality_time",
  "acts_of_service",
  "receiving_gifts",
  "physical_touch",
] as const;

export const DATING_ELEMENTS = ["air", "water", "earth", "fire"] as const;

export const CHILDREN_INTENTS = ["want", "dont_want", "undecided"] as const;

export const MEETING_PLACE_TYPES = [
  "personal",
  "bhakti_vriksha",
  "temple_sunday_program",
  "event",
  "public_place",
] as const;

export const DATING_SOCIAL_PLATFORMS = ["vk", "telegram", "instagram", "youtube", "facebook", "x"] as const;

/** Values of the editor's fields. */
export interface ProfileValues extends Omit<DatingProfileValues, "datingSocialLinks"> {
  links: EditedLink[];
}

/** New links have no id yet, so each has a key. */
export interface EditedLink extends DatingSocialLink {
  key: string;
}

export function readProfileValues(profile: DatingProfile): ProfileValues {
  const { datingPosts: _posts, card: _card, datingSocialLinks, ...values } = profile;
  return { ...values, links: datingSocialLinks.map((link) => ({ ...link, key: String(link.id) })) };
}

/** Links without an address aren't sent. */
export const writeProfileValues = ({ links, ...values }: ProfileValues) => ({
  ...values,
  datingSocialLinks: links.filter(({ url }) => url.trim()).map(({ key: _key, ...link }) => link),
});

const required = [
  ...(["bio", "interests", "lookingFor", "maritalStatus"] as const),
  ...(["dob", "birthTime", "birthPlaceLink", "city"] as const),
];

/** Returns the first field that is missing: only complete profiles are published. */
export function findMissing(values: ProfileValues): Fault<ProfileValues> | undefined {
  const field = values.datingEnabled ? required.find((name) => !values[name].trim()) : undefined;
  return field && { field, title: "common.info", text: "registration.requiredFieldsForDating" };
}
