import { getTranslation } from "core/language/useTranslation";
import { askWithReason } from "platform/androidPermissions";

const names = { camera: "CAMERA", microphone: "RECORD_AUDIO" } as const;

/** Asks for the permission on Android. Other systems ask when the device is opened. */
export function mayUse(device: "camera" | "microphone"): Promise<boolean> {
  const { t } = getTranslation();
  return askWithReason(names[device], {
    title: t(`app.files.${device}.title`),
    message: t(`app.files.${device}.message`),
    buttonPositive: t("common.ok"),
    buttonNegative: t("common.cancel"),
    buttonNeutral: t("app.files.askLater"),
  });
}
