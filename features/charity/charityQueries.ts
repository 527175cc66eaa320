import { type QueryClient, useQueryClient } from "@tanstack/react-query";
import { useTradition } from "core/godMode/useTradition";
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
  const math = useTradition();
  return useRead({
    queryKey: [...charityKeys.projects(useUserId()), math],
    queryFn: () => charityService.getProjects({ math }),
  });
}

/** A project, or null if it doesn't exist. Starts with the list's cached record. */
export function useProject(projectId: number) {
  const userId = useUserId();
  const math = useTradition();
  const cache = useQueryClient();
  return useRead({
    queryKey: [...charityKeys.project(userId, projectId), math],
    queryFn: () => charityService.getProjectById(projectId, { math }),
    enabled: projectId > 0,
    initialData: () => findInLists(cache, userId, projectId)?.project,
    initialDataUpdatedAt: () => findInLists(cache, userId, projectId)?.readAt,
  });
}

function findInLists(cache: QueryClient, userId: UserId, wanted: number) {
  const lists = cache.getQueryCache().findAll({ queryKey: charityKeys.projects(userId) });
  const found = lists.flatMap(({ state }) => {
    const project = (state.data as CharityProject[] | undefined)?.find(({ id }) => id === wanted);
    return project ? { project, readAt: state.dataUpdatedAt } : [];
  });
  return found.sort((one, other) => other.readAt - one.readAt)[0];
}
