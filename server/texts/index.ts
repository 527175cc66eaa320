import { adsTexts } from "./ads";
import { cafesTexts } from "./cafes";
import { channelsTexts } from "./channels";
import { connectTexts } from "./connect";
import { datingTexts } from "./dating";
import { dhamaTexts } from "./dhama";
import { educationTexts } from "./education";
import { generalTexts } from "./general";
import { marketTexts } from "./market";
import { mediaTexts } from "./media";
import { newsTexts } from "./news";
import { pathTrackerTexts } from "./pathTracker";
import { servicesTexts } from "./services";
import { travelTexts } from "./travel";
import { zevoTexts } from "./zevo";

/** Translations of all the server's texts. The English text is the key and appears in the code. */
export const translations = {
  ...adsTexts,
  ...cafesTexts,
  ...channelsTexts,
  ...connectTexts,
  ...datingTexts,
  ...dhamaTexts,
  ...educationTexts,
  ...generalTexts,
  ...marketTexts,
  ...mediaTexts,
  ...newsTexts,
  ...pathTrackerTexts,
  ...servicesTexts,
  ...travelTexts,
  ...zevoTexts,
};
