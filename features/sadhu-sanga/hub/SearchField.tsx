/*
 * Wraps `Field` as a clearable search input with an icon and a translated placeholder.
 */
import { useTranslation } from "core/language/useTranslation";
import { Field } from "core/ui/Field";
import Search from "lucide-react-native/icons/search";

interface Props {
  value: string;
  onChange: (search: string) => void;
}

/**
 * The fixed settings come after the spread, so the caller's props can't replace them.
 */
export function SearchField(props: Props) {
  const { t } = useTranslation();
  return (
    <Field
      {...props}
      icon={Search}
      placeholder={t("portal.sadhuSangaHub.searchPlaceholder")}
      returnKeyType="search"
      isClearable
    />
  );
}
