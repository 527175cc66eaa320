/*
 * Offers a button that refreshes the location data through `useLocation` and confirms it with a
 * dialog. The action's running state feeds back into the button, which shows as busy meanwhile.
 */
import { useTranslation } from "core/language/useTranslation";
import { useLocation } from "core/location/useLocation";
import { useAction } from "core/query/useAction";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { HapticFeedback } from "core/ui/Pressable";

export function LocationCache() {
  const { t } = useTranslation();
  const { refreshLocationData } = useLocation();
  const refresh = useAction(refreshLocationData, {
    whileOpen: true,
    // `void` drops the dialog's promise, so the action doesn't get it to wait for and needn't stay
    // busy until the message is closed.
    onSuccess: () =>
      void dialog.alert({
        title: t("settings.locationCacheCleared"),
        message: t("settings.locationCacheClearedMsg"),
      }),
  });
  // Sets haptic feedback to false for this button, although the settings screen around it sets it
  // to true.
  return (
    <HapticFeedback value={false}>
      <Button title={t("settings.clearLocationCache")} onPress={refresh.run} busy={refresh.isRunning} />
    </HapticFeedback>
  );
}
