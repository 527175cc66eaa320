import { useCatalogue } from "../catalogue/mediaQueries";
import { multimediaService } from "../catalogue/multimediaService";
import type { MadhChoice } from "../catalogue/traditions";

/** What the hub shows of each kind: all of it together, or nothing. */
export const useFeatured = (madh: MadhChoice) =>
  useCatalogue({
    name: "featured",
    filter: { madh },
    read: async () => {
      const [stations, channels, { tracks }] = await Promise.all([
        multimediaService.getRadioStations(madh),
        multimediaService.getTVChannels(madh),
        multimediaService.getTracks({ featured: true, limit: 5, madh }),
      ]);
      return { stations, channels, tracks };
    },
  });
