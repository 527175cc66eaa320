/*
 * Holds the charity projects as a constant list and finds them by id. Donations in the database
 * refer to these ids, so an id has to keep its meaning and its project has to stay in the list.
 * Dates are written as days relative to now and become stamps only when a route answers, so they
 * move along with the clock. What has been raised is not kept here except for the sums from
 * before; donations.ts adds the rest.
 */
import type { CharityEvidenceItem, CharityProject } from "features/charity";
import { Refusal } from "../core/refusal";

/**
 * The evidence route derives the two omitted fields: the id from the project and the item's
 * position, the time from daysAgo.
 */
type Evidence = Omit<CharityEvidenceItem, "id" | "createdAt"> & { daysAgo: number };

/**
 * The three omitted fields are worked out for each answer, the sums from the donations table and
 * the date from reportDueInDays. All other fields are plain data written below.
 */
export interface Project extends Omit<CharityProject, "raisedAmount" | "donationsCount" | "nextReportDue"> {
  /** For the filter of god mode. */
  tradition: string;
  /** Donations from before this server counted them. */
  earlier: { amount: number; donations: number };
  /** Negative if the report is overdue. */
  reportDueInDays: number;
  /**
   * The order counts, because the position becomes part of the id: the first item of project 1 is
   * 100, the next 101. New items at the end leave the ids before them unchanged.
   */
  evidence: Evidence[];
}

/**
 * Each name is part of a file name, so a new one needs its picture under /uploads, named in the
 * same way.
 */
type Picture = "meals" | "cows" | "bricks" | "receipt" | "report";

/**
 * Shortens the entries whose medium is a single picture: "cows" leads to
 * /uploads/charity-cows.png. The thumbnail stays empty. A video has a thumbnail and a file of its
 * own, so it is written out in full in the list and its type isn't accepted here.
 */
const show = (
  type: "photo" | "receipt" | "report",
  picture: Picture,
  title: string,
  description: string,
  daysAgo: number,
): Evidence => ({
  type,
  thumbnailUrl: "",
  mediaUrl: `/uploads/charity-${picture}.png`,
  title,
  description,
  daysAgo,
});

/** The charity projects. Their texts are in the organisation's own language. */
export const projects: Project[] = [
  {
    id: 1,
    title: "Тёплые обеды у вокзала",
    description:
      "Каждую субботу мы варим на сорок литров супа больше, чем нужно нам самим, и везём его к вокзалу. Горячий обед, хлеб и чай получает каждый, кто подойдёт.",
    category: "food",
    coverUrl: "/uploads/charity-meals.png",
    goalAmount: 12_000,
    minDonation: 10,
    isUrgent: true,
    impactMetrics: [
      { icon: "🍲", unitCost: 12, labelEn: "hot meal", labelRu: "горячий обед", labelHi: "गरम भोजन" },
    ],
    organization: { name: "Кухня Московской ятры", website: "", isPremium: true },
    tradition: "ISKCON",
    earlier: { amount: 7340, donations: 118 },
    reportDueInDays: 9,
    evidence: [
      show("photo", "meals", "Суббота, 214 обедов", "Гречневый суп, хлеб и имбирный чай.", 3),
      {
        type: "video",
        thumbnailUrl: "/uploads/media-kitchen.png",
        mediaUrl: "/uploads/media-kitchen.mp4",
        title: "Как варится суп",
        description: "Заглянули на кухню, пока закипает большой котёл.",
        daysAgo: 4,
      },
      show("receipt", "receipt", "Продукты на декабрь", "Крупы, овощи и масло со склада.", 18),
      show(
        "report",
        "report",
        "Отчёт за осень",
        "2 418 обедов. Три четверти ушло на продукты, остальное на дорогу и посуду.",
        31,
      ),
    ],
  },
  {
    id: 2,
    title: "A winter roof for the cows of Vraj",
    description:
      "Sixty old cows and bulls live with us until their last day. The north wall of their shed has fallen in, and the nights are cold. We build a new one of brick, with a roof that lasts.",
    category: "cows",
    coverUrl: "/uploads/charity-cows.png",
    goalAmount: 20_000,
    minDonation: 25,
    isUrgent: false,
    impactMetrics: [
      {
        icon: "🧱",
        unitCost: 5,
        labelEn: "brick in the wall",
        labelRu: "кирпич в стене",
        labelHi: "दीवार की एक ईंट",
      },
    ],
    organization: { name: "Vraj Goshala", website: "https://example.org", isPremium: true },
    tradition: "Brahma-Madhva-Gaudiya",
    earlier: { amount: 13_860, donations: 204 },
    reportDueInDays: 21,
    evidence: [
      show("photo", "cows", "Gauri inspects the wall", "She approves.", 6),
      show(
        "photo",
        "bricks",
        "The first rows stand",
        "Four thousand bricks came on Monday, and the masons with them.",
        9,
      ),
      show("receipt", "receipt", "Bricks and mortar", "Paid to the kiln in Mathura.", 10),
    ],
  },
  {
    id: 3,
    title: "यमुना घाट की सफ़ाई",
    description:
      "हर रविवार हम घाट से प्लास्टिक और पुराने फूल उठाते हैं। दान से दस्ताने, बोरे और एक छोटी नाव का किराया निकलता है।",
    category: "nature",
    coverUrl: "/uploads/charity-river.png",
    goalAmount: 6000,
    minDonation: 10,
    isUrgent: false,
    impactMetrics: [
      {
        icon: "🌊",
        unitCost: 8,
        labelEn: "bag of waste taken out",
        labelRu: "вынесенный мешок мусора",
        labelHi: "कचरे की एक बोरी साफ़",
      },
    ],
    organization: { name: "यमुना मित्र मंडल", website: "", isPremium: false },
    tradition: "Brahma-Madhva-Gaudiya",
    earlier: { amount: 1925, donations: 47 },
    reportDueInDays: -4,
    evidence: [],
  },
  {
    id: 4,
    title: "Selvara for everyone",
    description:
      "Calls, reading rooms and recordings run on servers that somebody has to pay for. What you give here keeps them open to those who can't.",
    category: "community",
    coverUrl: "/uploads/charity-community.png",
    goalAmount: 0,
    minDonation: 1,
    isUrgent: false,
    impactMetrics: [
      {
        icon: "📖",
        unitCost: 20,
        labelEn: "evening of shared reading",
        labelRu: "вечер общего чтения",
        labelHi: "साझा पाठ की एक शाम",
      },
    ],
    organization: { name: "Selvara", website: "", isPremium: true },
    tradition: "Other",
    earlier: { amount: 4410, donations: 163 },
    reportDueInDays: 30,
    evidence: [
      show(
        "report",
        "report",
        "What the year has cost",
        "Two servers, and the line for calls between them.",
        12,
      ),
    ],
  },
];

/**
 * Throws instead of returning undefined, so callers can use the result at once. Routes call it
 * with ids from requests, and donations.ts with ids from stored rows. In the second case a single
 * id without a project makes the donor's whole list fail, not just that entry.
 */
export function findProject(wanted: number): Project {
  const project = projects.find(({ id }) => id === wanted);
  // As a Refusal with 404 this reaches the client as an answer; the charity tests expect it for
  // project 99.
  if (!project) throw new Refusal(404, "This project is no longer available");
  return project;
}
