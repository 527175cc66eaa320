/*
 * Loads one dish and lets the guest adapt it before adding it to the cart. The outer screen deals
 * with loading, failure and a dish that doesn't exist; the inner page starts once there is data.
 * One composition is shared by the ingredients, the extras, the note and the bar at the bottom, so
 * a change in one shows in the others.
 */
import { isGone } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { finish } from "core/navigation/finish";
import { goBackOr } from "core/navigation/open";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { column } from "core/ui/column";
import { Field } from "core/ui/Field";
import { IconButton } from "core/ui/IconButton";
import { Screen } from "core/ui/Screen";
import { Empty, ReadState } from "core/ui/states";
import Info from "lucide-react-native/icons/info";
import X from "lucide-react-native/icons/x";
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import type { CafeDish } from "../cafeRecords";
import { dishQuery } from "../cafesQueries";
import { DishPicture } from "../DishPicture";
import { AddBar } from "./AddBar";
import { DishFacts } from "./DishFacts";
import { Ingredients } from "./Ingredients";
import { Modifiers } from "./Modifiers";
import { useComposition } from "./useComposition";

interface Props {
  cafeId: number;
  dishId: number;
  /** Used if this dish starts a new cart. */
  cafeName?: string;
}

/** A dish with its ingredients and extras. */
export default function DishDetailScreen({ cafeId, dishId, cafeName }: Props) {
  const { t } = useTranslation();
  const dish = useRead(dishQuery(useUserId(), cafeId, dishId));
  // Data is checked before the error, so a dish already loaded stays on screen if a later read
  // fails. Without data, a missing or zero id counts as not found, as does an error saying the
  // dish is gone.
  if (dish.data) return <DishPage dish={dish.data} cafeId={cafeId} cafeName={cafeName} />;
  return (
    <Screen title="" name={t("cafe.dish.title")}>
      {!cafeId || !dishId || isGone(dish.error) ? (
        <Empty icon={Info} title={t("cafe.dish.notFound")}>
          <Button kind="secondary" title={t("common.back")} onPress={() => goBackOr("CafeHome")} />
        </Empty>
      ) : (
        <ReadState query={dish} failedText={t("cafe.dashboard.loadError")} />
      )}
    </Screen>
  );
}

/**
 * Separate from the screen because `useComposition` needs a loaded dish, and a hook can't be
 * called conditionally after the early return.
 */
function DishPage({ dish, cafeId, cafeName }: { dish: CafeDish; cafeId: number; cafeName?: string }) {
  const { t } = useTranslation();
  // The picture takes the smaller of 90% of the width and 45% of the height. A window of 400 × 700
  // gives min(360, 315) = 315, which leaves room for the text on short or wide windows.
  const { width, height } = useWindowDimensions();
  const composing = useComposition(dish);
  const leave = () => goBackOr("CafeDetail", { cafeId });
  // The note is still filled in after adding, so this way out goes through `finish`, while the
  // close button calls `leave` directly.
  const goOn = () => finish(leave);
  const add = <AddBar composing={composing} cafeId={cafeId} cafeName={cafeName} onAdded={goOn} />;
  // Only the note counts as unsaved work. Spaces alone, removed ingredients or a changed quantity
  // don't.
  useUnsavedChanges(composing.note.trim() !== "");
  return (
    <Screen footer={add}>
      <View style={styles.close}>
        <IconButton icon={X} label={t("common.close")} onPress={leave} filled />
      </View>
      <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
        <DishPicture url={dish.imageUrl} width="100%" height={Math.min(width * 0.9, height * 0.45)} />
        <View style={styles.content}>
          <DishFacts dish={dish} />
          <Ingredients composing={composing} />
          <Modifiers composing={composing} />
          <Field
            label={t("cafe.dish.comment")}
            placeholder={t("cafe.dish.specialWishes")}
            value={composing.note}
            onChange={composing.setNote}
            maxLength={1000}
            multiline
            isLow
          />
        </View>
      </ScrollView>
    </Screen>
  );
}

/**
 * The close button is placed before the scroll view in the tree, so it needs `zIndex` to stay
 * above the picture.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: 28 },
  content: { padding: 16, gap: 20, ...column },
  close: { position: "absolute", zIndex: 1, top: 12, right: 12 },
});
