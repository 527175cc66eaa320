/*
 * Shows one dish of the staff menu with controls to view it, switch its availability or delete it.
 * Both changes go through useAction, which supplies the run function and the busy flag for their
 * controls. Each also invalidates all of the user's cafe queries, since the dish may appear in
 * other cached results. The switch shows the dish prop and not a local state, so it moves when the
 * cached menu changes.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { IconButton } from "core/ui/IconButton";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Eye from "lucide-react-native/icons/eye";
import Trash2 from "lucide-react-native/icons/trash-2";
import { StyleSheet, View } from "react-native";
import type { CafeDish, CafeMenuCategory } from "../../cafeRecords";
import { cafeService } from "../../cafeService";
import { cafesKeys } from "../../cafesQueries";
import { DishPicture } from "../../DishPicture";
import { useRoubles } from "../../useRoubles";
import { AvailabilitySwitch } from "../AvailabilitySwitch";
import { setAvailable } from "../available";
import { staffMenuQuery } from "../staffQueries";

interface Props {
  cafeId: number;
  cafeName: string;
  dish: CafeDish;
}

export function DishRow({ cafeId, cafeName, dish }: Props) {
  const { t } = useTranslation();
  const roubles = useRoubles();
  const { inks } = useTheme();
  const userId = useUserId();
  const cache = useQueryClient();
  const { id, name, price, imageUrl, isAvailable } = dish;
  // Shared by the picture and the eye button.
  const look = () => open("DishDetail", { cafeId, dishId: id, cafeName });

  // Receives the wanted state, not a toggle, so repeating a call gives the same result.
  const offer = useAction(
    async (isOffered: boolean) => {
      // A partial update: the availability is the one field sent. The value is then returned so
      // that onSuccess knows what was saved, as the dish prop may still hold the old state.
      await cafeService.updateDish(cafeId, id, { isAvailable: isOffered });
      return isOffered;
    },
    {
      invalidates: [cafesKeys.all(userId)],
      // Writes the saved state straight into the cached menu, so the row need not wait for a new
      // read. Switching off dish 7 applies { 7: false }. If no menu is cached the updater returns
      // undefined, and the cache is left as it is.
      onSuccess: (isOffered) =>
        cache.setQueryData<CafeMenuCategory[]>(
          staffMenuQuery(userId, cafeId).queryKey,
          (menu) => menu && setAvailable(menu, { [id]: isOffered }),
        ),
      onFailure: (error) => showFailure(error, "cafe.menu.updateError"),
    },
  );
  // Deleting cannot be undone from this row, hence the confirmation dialog. Unlike offer, this
  // action does not edit the cached menu, so the row stays until the invalidated menu has been
  // read again.
  const remove = useAction(() => cafeService.deleteDish(cafeId, id), {
    confirm: () =>
      dialog.confirm({
        title: t("common.confirm"),
        message: t("cafe.menu.deleteDishConfirm"),
        yes: t("common.delete"),
        danger: true,
      }),
    invalidates: [cafesKeys.all(userId)],
    onFailure: (error) => showFailure(error, "cafe.menu.deleteError"),
  });
  // The labels of the controls include the dish name, because a screen reader would otherwise
  // announce the same words in every row.
  return (
    <Card style={styles.card}>
      <Touchable label={name} onPress={look}>
        <DishPicture url={imageUrl} width={60} height={60} radius={14} />
      </Touchable>
      <View style={styles.texts}>
        <Text kind="strong" lines={3}>
          {name}
        </Text>
        <Text kind="label" tone="accent">
          {roubles(price)}
        </Text>
      </View>
      <View>
        <AvailabilitySwitch
          name={`${name}: ${t("cafe.staff.stopList.available")}`}
          value={isAvailable}
          onChange={offer.run}
          busy={offer.isRunning}
        />
        <View style={styles.buttons}>
          <IconButton icon={Eye} label={`${t("cafe.menu.look")}: ${name}`} onPress={look} size={18} />
          <IconButton
            icon={Trash2}
            label={`${t("common.delete")}: ${name}`}
            onPress={remove.run}
            busy={remove.isRunning}
            color={inks.danger}
            size={18}
          />
        </View>
      </View>
    </Card>
  );
}

/**
 * The texts take the width left between the picture and the controls, so a long name wraps without
 * pushing the buttons out.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: 12, padding: 10 },
  texts: { flex: 1, gap: 2 },
  buttons: { flexDirection: "row" },
});
