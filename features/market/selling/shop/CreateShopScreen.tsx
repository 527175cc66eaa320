/*
 * Opens the shop form, after checking for a new shop whether the user may create one. Editing goes
 * straight to the form. For a new shop, the user's right and the categories are read first, and
 * the result is the form, a refusal with its reason, or, if the user already has a shop, a message
 * followed by the seller dashboard.
 */
import { getTranslation, useTranslation } from "core/language/useTranslation";
import { goBack } from "core/navigation/open";
import { useReplace } from "core/navigation/useReplace";
import { useRead } from "core/query/useRead";
import { ProtectedScreen } from "core/session/ProtectedScreen";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { Screen } from "core/ui/Screen";
import { Empty, Loading, ReadState } from "core/ui/states";
import Store from "lucide-react-native/icons/store";
import { type ReactNode, useEffect, useEffectEvent } from "react";
import { marketService } from "../../marketService";
import { shopCategoriesQuery } from "../../shops/shopsQueries";
import { ShopForm } from "./ShopForm";

/** Creates a shop, or edits the one with the given id. */
export default function CreateShopScreen({ shopId }: { shopId?: number }) {
  // `NewShop` is a component of its own, so its queries don't run when a shop is edited.
  return <ProtectedScreen>{shopId ? <ShopForm shopId={shopId} /> : <NewShop />}</ProtectedScreen>;
}

function NewShop() {
  const { t } = useTranslation();
  const userId = useUserId();
  const categories = useRead(shopCategoriesQuery(userId));
  // Checked once per form. Otherwise the shop that was just created would block the form.
  const right = useRead({
    queryKey: [userId, "newShop"],
    queryFn: readRight,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
  });
  const hasShop = right.data?.hasShop;
  const replace = useReplace();
  // An effect event sees the latest `replace` without being a dependency, so the effect below runs
  // only when `hasShop` changes and the message isn't repeated.
  const leadOn = useEffectEvent(() => replace("SellerDashboard"));
  useEffect(() => {
    // The screen is replaced only after the promise of the message has settled.
    if (hasShop) void explainOwnShop().then(() => leadOn());
  }, [hasShop]);

  const showState = (state: ReactNode) => <Screen title={t("market.shop.create")}>{state}</Screen>;
  if (!right.data) return showState(<ReadState query={right} />);
  if (!categories.data) return showState(<ReadState query={categories} />);
  // Has to come before the check of `canCreate`, which `readRight` sets to false for a user with a
  // shop. Otherwise a refusal would appear behind the message.
  if (hasShop) return showState(<Loading />);
  if (!right.data.canCreate)
    return showState(
      <Empty
        icon={Store}
        title={t("market.shop.cannotCreate")}
        body={right.data.message || t("market.shop.notAllowed")}
      >
        <Button kind="secondary" title={t("common.back")} onPress={goBack} />
      </Empty>,
    );
  // With an empty list of categories this is undefined, and the form falls back to its default.
  return <ShopForm firstCategory={categories.data[0]?.id} />;
}

async function readRight() {
  const { hasShop } = await marketService.getMyShop();
  // The second request is made only for users without a shop, as the answer is already known for
  // the others.
  return { hasShop, ...(hasShop ? { canCreate: false, message: "" } : await marketService.canCreateShop()) };
}

function explainOwnShop(): Promise<void> {
  // Runs outside of rendering, where the hook can't be used.
  const { t } = getTranslation();
  return dialog.alert({ title: t("market.shop.alreadyHave"), message: t("market.shop.redirecting") });
}
