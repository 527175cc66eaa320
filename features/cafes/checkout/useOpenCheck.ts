import { Declined } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { readNow } from "core/query/readNow";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { cafePageQuery } from "../cafesQueries";

/** Asks for confirmation before ordering from a closed cafe, which won't see the order until it opens. */
export function useOpenCheck(cafeId: number): () => Promise<void> {
  const { t } = useTranslation();
  const userId = useUserId();
  return async () => {
    const { cafe } = await readNow(cafePageQuery(userId, cafeId));
    if (!cafe.isClosed) return;
    const isWanted = await dialog.confirm({
      title: t("cafe.detail.closed"),
      message: t("cafe.cart.closed", { hours: cafe.workingHours }),
      yes: t("cafe.cart.orderAnyway"),
      isOffer: true,
    });
    if (!isWanted) throw new Declined();
  };
}
