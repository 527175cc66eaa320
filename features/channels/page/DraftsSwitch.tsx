import { useTranslation } from "core/language/useTranslation";
import { Chip } from "core/ui/Chip";

interface Props {
  isOn: boolean;
  onChange: (isOn: boolean) => void;
}

/** Toggles whether the team sees unpublished posts. */
export function DraftsSwitch({ isOn, onChange }: Props) {
  const { t } = useTranslation();
  return (
    <Chip
      title={t(`portal.channelPage.drafts.${isOn ? "shown" : "hidden"}`)}
      selected={isOn}
      onPress={() => onChange(!isOn)}
    />
  );
}
