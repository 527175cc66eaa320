import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { circlesKeys } from "../circlesQueries";
import { findBoostPrice, videoCirclesService } from "../videoCirclesService";

/** What it costs to have a circle seen more. As long as nobody knows, it can't be bought. */
export function useBoostPrice(): number | undefined {
  const { data } = useRead({
    queryKey: circlesKeys.tariffs(useUserId()),
    queryFn: videoCirclesService.getVideoTariffs,
  });
  return findBoostPrice(data);
}
