import { useCatalogue } from "../catalogue/mediaQueries";
import { multimediaService } from "../catalogue/multimediaService";
import type { MadhChoice } from "../catalogue/traditions";

/** Query for the featured stations, channels and tracks. Fails if one of the requests fails. */
export const useFeatured = (madh: MadhChoice) =>
  useCatalogue({
    name: "featured",
    filter: { madh },
    read: async ({ math }) => {
      const [stations, channels, { tracks }] = await Promise.all([
        multimediaService.getRadioStations({ math, madh }),
        multimediaService.getTVChannels({ math, madh }),
        multimediaService.getTracks({ featured: true, limit: 5, math, madh }),
      ]);
      return { stations, channels, tracks };
    },
  });
