/*
 * Creates a dish in the category given by the caller. The three inputs are kept as text in one
 * state object, and the price is turned into a number on each render. Saving goes through a check
 * of name and price, then invalidates the user's cafe queries and closes the sheet.
 */
import { readAmount } from "core/language/readAmount";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { FormField, useFault } from "core/ui/FormField";
import { Sheet } from "core/ui/Sheet";
import { showFailure } from "core/ui/showFailure";
import { useState } from "react";
import { cafeService } from "../../cafeService";
import { cafesKeys } from "../../cafesQueries";

interface Props {
  cafeId: number;
  categoryId: number;
  onClose: () => void;
}

export function NewDishSheet({ cafeId, categoryId, onClose }: Props) {
  const { t } = useTranslation();
  const userId = useUserId();
  const [values, setValues] = useState({ name: "", price: "", description: "" });
  const { check, formOf } = useFault<typeof values>();
  const { name, description } = values;
  // When readAmount gives no number, the price becomes 0, which the check below treats as missing.
  const price = readAmount(values.price) ?? 0;
  // The dish is sent with the parsed price, not the typed text, and starts out available.
  const save = useAction(
    () => cafeService.createDish(cafeId, { name, price, description, categoryId, isAvailable: true }),
    {
      invalidates: [cafesKeys.all(userId)],
      whileOpen: true,
      onSuccess: onClose,
      onFailure: (error) => showFailure(error, "cafe.menu.updateError"),
    },
  );
  // Merges into the latest state, so that editing one field keeps the other two.
  const change = (changes: Partial<typeof values>) => setValues((now) => ({ ...now, ...changes }));
  const form = formOf(values, change, save.isRunning);
  // Finds the first field at fault, name before price. A blank name with price 0 gives "name",
  // "Dal" with 0 gives "price", and "Dal" with 250 gives undefined. The description may stay
  // empty.
  const missing = !name.trim() ? "name" : price > 0 ? undefined : "price";
  const submit = () => check(missing && { field: missing, text: "cafe.menu.errorDishFields" }, save.run);
  return (
    <Sheet
      title={t("cafe.menu.addDish")}
      onClose={onClose}
      isUnsaved={Object.values(values).some((text) => text.trim())}
      isSending={save.isRunning}
      footer={<Button title={t("common.save")} onPress={submit} busy={save.isRunning} />}
    >
      <FormField form={form} name="name" placeholder={t("cafe.dish.name")} maxLength={200} autoFocus />
      <FormField
        form={form}
        name="price"
        placeholder={`${t("market.price")}, ₽`}
        keyboardType="decimal-pad"
      />
      <FormField
        form={form}
        name="description"
        placeholder={t("market.description")}
        multiline
        maxLength={2000}
      />
    </Sheet>
  );
}
