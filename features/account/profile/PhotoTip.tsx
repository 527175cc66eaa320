import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { Text } from "core/ui/Text";

/** Opens the photos of the user's dating profile. */
export function PhotoTip({ userId }: { userId: number }) {
  const { t } = useTranslation();
  return (
    <>
      <Text kind="caption" tone="secondary">{`💡 ${t("profile.photoTip")}`}</Text>
      <Button
        kind="secondary"
        title={t("dating.managePhotos")}
        onPress={() => open("MediaLibrary", { userId })}
      />
    </>
  );
}
