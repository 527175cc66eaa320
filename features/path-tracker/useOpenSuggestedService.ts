import { open } from "core/navigation/open";
import { useIfSeen } from "core/navigation/useIfSeen";
import { useAction } from "core/query/useAction";
import { pathTrackerService } from "./pathTrackerService";

/** The keys are the path API's own ids: in the portal "services" is another section. */
const sections: Record<string, () => void> = {
  multimedia: () => open("MultimediaHub"),
  education: () => open("EducationHome"),
  services: () => open("ServicesHome"),
  seva: () => open("SevaHub"),
  video_circles: () => open("VideoCirclesScreen"),
  news: () => open("Portal", { initialTab: "news" }),
};

/** Reports the section as opened and opens it, unless the user has left the screen meanwhile. */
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
