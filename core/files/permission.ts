import { getTranslation } from "core/language/useTranslation";
import { askWithReason } from "platform/androidPermissions";

const names = { camera: "CAMERA", microphone: "RECORD_AUDIO" } as const;

/** Whether the person lets the app use it. Elsewhere than on Android they are asked a moment later. */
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
