import { open } from "core/navigation/open";
import type { ConnectSourceLink } from "./connectRecords";

const ways: Record<string, (id: number) => void> = {
  yatra: (yatraId) => open("YatraDetail", { yatraId }),
  seva: (projectId) => open("SevaProjectDetails", { projectId }),
  service: (serviceId) => open("ServiceDetail", { serviceId }),
};

/** Opens the trip, project or service from which an opportunity comes. Kinds that the app doesn't know lead nowhere. */
export const openSource = ({ type, id }: ConnectSourceLink): void => ways[type]?.(id);
