import { useCatalogue } from "../catalogue/mediaQueries";
import { multimediaService } from "../catalogue/multimediaService";
import type { TraditionChoice } from "../catalogue/traditions";

/** Query for the featured stations, channels and tracks. Fails if one of the requests fails. */
export const useFeatured = (tradition: TraditionChoice) =>
  useCatalogue({
    name: "featured",
    filter: { tradition },
    read: async ({ math }) => {
      const [stations, channels, { tracks }] = await Promise.all([
        multimediaService.getRadioStations({ math, madh: tradition }),
        multimediaService.getTVChannels({ math, madh: tradition }),
        multimediaService.getTracks({ featured: true, limit: 5, math, madh: tradition }),
      ]);
      return { stations, channels, tracks };
    },
  });
