/*
 * Shows the dashboard of the signed-in user's own shop. The shop is read first, and its result
 * decides between the skeleton or failure state, a prompt to create a shop, and the full page. The
 * header and the plan card get their shop data from here, while the other sections do their own
 * reads by user ID.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { ProtectedScreen } from "core/session/ProtectedScreen";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { column } from "core/ui/column";
import { PullToRefresh } from "core/ui/PullToRefresh";
import { Screen } from "core/ui/Screen";
import { Empty, ReadState } from "core/ui/states";
import Store from "lucide-react-native/icons/store";
import { ScrollView, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { marketKeys } from "../../marketQueries";
import { myShopQuery } from "../sellerQueries";
import { DashboardSkeleton } from "./DashboardSkeleton";
import { FirstProducts } from "./FirstProducts";
import { PlanCard } from "./PlanCard";
import { ShopHeader } from "./ShopHeader";
import { Shortcuts } from "./Shortcuts";
import { Statistics } from "./Statistics";

/** The seller's dashboard. */
export default function SellerDashboardScreen() {
  const { t } = useTranslation();
  return (
    <Screen title={t("market.myShop")} variant="market">
      <ProtectedScreen>
        <SellerDashboard />
      </ProtectedScreen>
    </Screen>
  );
}

/**
 * Separate from the screen so that its hooks run inside ProtectedScreen and not above it.
 */
function SellerDashboard() {
  const userId = useUserId();
  const cache = useQueryClient();
  // Added to the 24 points of bottom padding, so an inset of 34 gives 58 and the last section can
  // scroll clear of the system bar.
  const { bottom } = useSafeAreaInsets();
  const myShop = useRead(myShopQuery(userId));
  if (!myShop.data) return <ReadState query={myShop} loading={<DashboardSkeleton />} />;
  const { shop } = myShop.data;
  // A successful read can still hold no shop. That is a normal state for a user who hasn't opened
  // one, so it leads to the prompt and not to an error.
  if (!shop) return <NoShop />;
  // Query keys match by prefix, so one pull refreshes whatever is stored under the ownShop key.
  // The promise is returned so that PullToRefresh can follow the refresh.
  return (
    <PullToRefresh onRefresh={() => cache.invalidateQueries({ queryKey: marketKeys.ownShop(userId) })}>
      {(scrolling) => (
        <ScrollView {...scrolling} contentContainerStyle={[styles.content, { paddingBottom: 24 + bottom }]}>
          <ShopHeader shop={shop} />
          <PlanCard shopId={shop.ID} />
          <Statistics />
          <Shortcuts />
          <FirstProducts />
        </ScrollView>
      )}
    </PullToRefresh>
  );
}

function NoShop() {
  const { t } = useTranslation();
  return (
    <Empty icon={Store} title={t("market.seller.noShop")} body={t("market.seller.createPrompt")}>
      <Button title={t("market.seller.createShop")} onPress={() => open("CreateShop")} />
    </Empty>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16, gap: 16, ...column },
});
