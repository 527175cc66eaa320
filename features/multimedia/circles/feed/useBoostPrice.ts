import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { circlesKeys } from "../circlesQueries";
import { findBoostPrice, videoCirclesService } from "../videoCirclesService";

/** Price of a boost. Undefined while unknown, which disables buying. */
export function useBoostPrice(): number | undefined {
  const { data } = useRead({
    queryKey: circlesKeys.tariffs(useUserId()),
    queryFn: videoCirclesService.getVideoTariffs,
  });
  return findBoostPrice(data);
}
