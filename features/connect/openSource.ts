import { open } from "core/navigation/open";
import type { ConnectSourceLink } from "./connectRecords";

const ways: Record<string, (id: number) => void> = {
  yatra: (yatraId) => open("YatraDetail", { yatraId }),
  seva: (projectId) => open("SevaProjectDetails", { projectId }),
  service: (serviceId) => open("ServiceDetail", { serviceId }),
};

/** Opens the trip, project or service that an opportunity belongs to. Does nothing for unknown types. */
export const openSource = ({ type, id }: ConnectSourceLink): void => ways[type]?.(id);
