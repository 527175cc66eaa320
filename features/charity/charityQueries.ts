import { useQueryClient } from "@tanstack/react-query";
import { useTradition } from "core/godMode/useTradition";
import { findInLists } from "core/query/findInLists";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import type { CharityProject } from "./charityRecords";
import { charityService } from "./charityService";

type UserId = number | undefined;

/** Query keys of the charity area. */
export const charityKeys = {
  /** Prefix of all charity data: a donation changes the project, the lists and the recent donations. */
  all: (userId: UserId) => [userId, "charity"] as const,
  projects: (userId: UserId) => [userId, "charity", "projects"] as const,
  project: (userId: UserId, projectId: number) => [userId, "charity", "project", projectId] as const,
};

export function useProjects() {
  const tradition = useTradition();
  return useRead({
    queryKey: [...charityKeys.projects(useUserId()), tradition],
    queryFn: () => charityService.getProjects({ math: tradition }),
  });
}

/** A project, or null if it doesn't exist. Starts with the list's cached record. */
export function useProject(projectId: number) {
  const userId = useUserId();
  const tradition = useTradition();
  const cache = useQueryClient();
  return useRead({
    queryKey: [...charityKeys.project(userId, projectId), tradition],
    queryFn: () => charityService.getProjectById(projectId, { math: tradition }),
    enabled: projectId > 0,
    initialData: () =>
      findInLists(cache, charityKeys.projects(userId), (projects: CharityProject[]) =>
        projects.find(({ id }) => id === projectId),
      ),
    initialDataUpdatedAt: 0,
  });
}
