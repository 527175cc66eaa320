import { open } from "core/navigation/open";
import { useIfSeen } from "core/navigation/useIfSeen";
import { useAction } from "core/query/useAction";
import { pathTrackerService } from "./pathTrackerService";

/** The names are the path's own: "services" is another section in the portal. */
const sections: Record<string, () => void> = {
  multimedia: () => open("MultimediaHub"),
  education: () => open("EducationHome"),
  services: () => open("ServicesHome"),
  seva: () => open("SevaHub"),
  video_circles: () => open("VideoCirclesScreen"),
  news: () => open("Portal", { initialTab: "news" }),
};

/** Counts the section as found, and opens it, unless the person has gone elsewhere meanwhile. */
export function useOpenSuggestedService() {
  const ifSeen = useIfSeen();
  return useAction(
    async (serviceId: string) => {
      await pathTrackerService.markUnlockOpened(serviceId);
      return serviceId;
    },
    {
      onSuccess: (serviceId) => ifSeen(() => sections[serviceId]?.()),
    },
  );
}
