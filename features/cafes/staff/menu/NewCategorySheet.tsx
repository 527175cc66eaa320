/*
 * Creates a menu category from a sheet with a single name field. The Save button and the
 * keyboard's submit key share one path: the name is checked first, and save.run is handed over
 * together with the result. A successful save invalidates the user's cafe queries and closes the
 * sheet, while a failure is reported without calling onClose.
 */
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

export function NewCategorySheet({ cafeId, onClose }: { cafeId: number; onClose: () => void }) {
  const { t } = useTranslation();
  const userId = useUserId();
  const [values, setValues] = useState({ name: "" });
  const { check, formOf } = useFault<typeof values>();
  const save = useAction(() => cafeService.createCategory(cafeId, values.name), {
    invalidates: [cafesKeys.all(userId)],
    whileOpen: true,
    onSuccess: onClose,
    onFailure: (error) => showFailure(error, "cafe.menu.updateError"),
  });
  // Spaces alone don't count as a name, so they neither pass the check nor mark the sheet as
  // unsaved.
  const isNamed = values.name.trim() !== "";
  // The fault carries the field's key, which ties the message to the name input.
  const submit = () =>
    check(isNamed ? undefined : { field: "name", text: "cafe.menu.errorCategoryName" }, save.run);
  return (
    <Sheet
      title={t("cafe.menu.addCategory")}
      onClose={onClose}
      isUnsaved={isNamed}
      isSending={save.isRunning}
      footer={<Button title={t("common.save")} onPress={submit} busy={save.isRunning} />}
    >
      <FormField
        form={formOf(values, ({ name = "" }) => setValues({ name }), save.isRunning)}
        name="name"
        placeholder={t("cafe.menu.categoryName")}
        maxLength={100}
        autoFocus
        onSubmitEditing={submit}
      />
    </Sheet>
  );
}
