import type { PromotedAd } from "features/channels";

/** What stands among the posts of the feed, as long as nobody can place an ad there. */
export const promotedAds: PromotedAd[] = [
  {
    id: 1,
    title: "Комната у парка, рядом с храмом",
    description: "Тихий дом, вегетарианская кухня, до воскресной программы десять минут пешком.",
    city: "Москва",
    price: 28000,
    currency: "RUB",
    isFree: false,
  },
  {
    id: 2,
    title: "Harmonium looking for a singer",
    description:
      "Played every Sunday for twelve years. One key sticks in the rain. Free to whoever will use it.",
    city: "London",
    currency: "GBP",
    isFree: true,
  },
  {
    id: 3,
    title: "वृंदावन: शांत गेस्ट हाउस",
    description: "केशी घाट से पाँच मिनट, सुबह की चाय साथ में। परिवारों का स्वागत है।",
    city: "वृंदावन",
    price: 900,
    currency: "INR",
    isFree: false,
  },
];
