import type { Core } from "../core/core";
import type { DemoPeople } from "../seeds/community";
import type { PersonKey } from "../seeds/people";
import type { Circles } from "./circles";
import type { VideoTariffs } from "./tariffs";

interface DemoCircle {
  author: PersonKey;
  /** The name of its video. */
  scene: "dawn" | "drum" | "kitchen" | "lamps" | "garden";
  city: string;
  matha: string;
  category: string;
  /** In tenths of its lifetime. */
  age: number;
  likedBy?: PersonKey[];
  comments?: PersonKey[];
  chats?: number;
  isBoosted?: true;
}

/** Newest last. The app first shows circles of the user's own tradition and role, so there are some for everyone. */
const circles: DemoCircle[] = [
  {
    author: "arjun",
    scene: "dawn",
    city: "Vrindavan",
    matha: "Brahma-Madhva-Gaudiya",
    category: "nature",
    age: 7,
    likedBy: ["vera", "sanjay", "rohan"],
    comments: ["vera"],
  },
  {
    author: "leela",
    scene: "lamps",
    city: "Rishikesh",
    matha: "Brahma-Madhva-Gaudiya",
    category: "spiritual",
    age: 6,
    likedBy: ["arjun", "emily"],
    chats: 2,
  },
  {
    author: "mikhail",
    scene: "drum",
    city: "Novosibirsk",
    matha: "ISKCON",
    category: "kirtan",
    age: 5,
    likedBy: ["vera", "anna", "ilya", "priya"],
    comments: ["anna", "vera"],
    chats: 3,
  },
  {
    author: "ilya",
    scene: "kitchen",
    city: "Yekaterinburg",
    matha: "Other",
    category: "prasad",
    age: 4,
    likedBy: ["anna"],
  },
  {
    author: "sanjay",
    scene: "lamps",
    city: "Mayapur",
    matha: "ISKCON",
    category: "spiritual",
    age: 3,
    likedBy: ["vera", "emily", "leela"],
    chats: 1,
    isBoosted: true,
  },
  {
    author: "ilya",
    scene: "garden",
    city: "Yekaterinburg",
    matha: "ISKCON",
    category: "yoga",
    age: 3,
    likedBy: ["leela", "vera"],
  },
  {
    author: "daniel",
    scene: "lamps",
    city: "London",
    matha: "Шри Чайтанья Сарасват Матх",
    category: "spiritual",
    age: 3,
    likedBy: ["maria"],
  },
  {
    author: "rohan",
    scene: "dawn",
    city: "Mumbai",
    matha: "ISKCON",
    category: "communication",
    age: 2,
    likedBy: ["arjun"],
    comments: ["sanjay"],
  },
  {
    author: "daniel",
    scene: "drum",
    city: "London",
    matha: "ISKCON",
    category: "kirtan",
    age: 2,
    likedBy: ["emily", "grace"],
  },
  {
    author: "anna",
    scene: "garden",
    city: "Kazan",
    matha: "ISKCON",
    category: "nature",
    age: 1,
    likedBy: ["grace", "vera"],
    comments: ["grace"],
  },
];

/** Expired circles, which their authors can publish again. */
const past: DemoCircle[] = [
  { author: "vera", scene: "kitchen", city: "Moscow", matha: "ISKCON", category: "prasad", age: 0 },
  { author: "grace", scene: "garden", city: "New York", matha: "Other", category: "nature", age: 0 },
];

export function demoCircles(core: Core, store: Circles, tariffs: VideoTariffs, { id, ago }: DemoPeople) {
  const { clock, db, settings } = core;
  // Older servers had images in place of the videos.
  db.run("DELETE FROM video_circles WHERE mediaUrl = ''");
  tariffs.add({ code: "premium_boost", priceQmx: 25, durationMinutes: 60, isActive: true });
  tariffs.add({ code: "city_boost", priceQmx: 15, durationMinutes: 60, isActive: true });
  tariffs.add({ code: "qmx_boost", priceQmx: 10, durationMinutes: 30, isActive: false });

  const tenth = settings.circleMinutes / 10;
  const add = ({ author, scene, ...labels }: DemoCircle, at: number) =>
    store.add(
      id(author),
      {
        ...labels,
        channel: findChannel(core, id(author)),
        mediaUrl: `/uploads/circle-${scene}.mp4`,
        thumbnailUrl: `/uploads/circle-${scene}.png`,
        durationSec: 12,
      },
      at,
    );
  for (const circle of past) add(circle, ago(26 * 60));
  for (const circle of circles) {
    const { age, likedBy = [], comments = [], chats = 0, isBoosted } = circle;
    const made = add(circle, ago(age * tenth));
    db.run(
      "UPDATE video_circles SET comesBack = ?, chats = ?, boostedUntil = ? WHERE id = ?",
      age,
      chats,
      isBoosted ? clock.now() + 60 * 24 * 3_600_000 : 0,
      made,
    );
    for (const person of likedBy) store.react(made, id(person), "like");
    for (const person of comments) store.react(made, id(person), "comment");
  }
}

/** Authors who have a channel publish their circles there too. */
const findChannel = ({ db }: Core, owner: number) =>
  db.get<{ id: number }>("SELECT id FROM channels WHERE owner = ? ORDER BY id LIMIT 1", owner)?.id;
