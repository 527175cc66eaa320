/*
 * Shows a chosen place as a button-like field and opens PlaceSearch to change it.
 */
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { FieldButton } from "core/ui/FieldButton";
import MapPin from "lucide-react-native/icons/map-pin";
import { useState } from "react";
import { PlaceSearch } from "./PlaceSearch";

interface Props {
  label: string;
  /** Full name: "Moscow, Russia". */
  place: string;
  onChange: (place: string) => void;
  /** Title of the search. */
  title: string;
}

export function PlaceField({ label, place, onChange, title }: Props) {
  const { t } = useTranslation();
  // Used for display only. The search gets the stored place unchanged, and onChange passes on the
  // name that was chosen there.
  const { whole } = usePlaceNames();
  // The search is mounted only while open, so each opening starts from the current place and not
  // from earlier typing.
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <FieldButton
        label={label}
        text={whole(place)}
        placeholder={t("dating.selectCity")}
        icon={MapPin}
        onPress={() => setOpen(true)}
      />
      {isOpen ? (
        <PlaceSearch title={title} place={place} onChoose={onChange} onClose={() => setOpen(false)} />
      ) : null}
    </>
  );
}
