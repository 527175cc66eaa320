import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Chip } from "core/ui/Chip";
import { Field } from "core/ui/Field";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { marketService } from "features/market";
import { nameCategory, serviceCategories } from "features/services";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { buildFilter, isOfServices, type ShowcaseValues } from "./showcaseValues";

interface Props {
  values: ShowcaseValues;
  onChange: (changes: Partial<ShowcaseValues>) => void;
}

/** Chooses what a showcase shows, and tells how the server will read it. */
export function FilterFields({ values, onChange }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const ids = isOfServices(values.kind) ? "serviceIds" : "productIds";
  const hints = {
    serviceIds: t("portal.channelManage.placeholders.filterServiceIds"),
    productIds: t("portal.channelManage.placeholders.filterProductIds"),
  };
  return (
    <View style={[styles.builder, { borderColor: colors.border }]}>
      <Field
        placeholder={t("portal.channelManage.placeholders.filterCategory")}
        autoCapitalize="none"
        value={values.category}
        onChange={(category) => onChange({ category })}
      />
      <Categories
        ofServices={isOfServices(values.kind)}
        value={values.category}
        onChange={(category) => onChange({ category })}
      />
      <Field
        placeholder={t("portal.channelManage.placeholders.filterShopId")}
        keyboardType="number-pad"
        value={values.shopId}
        onChange={(shopId) => onChange({ shopId })}
      />
      <Field
        placeholder={hints[ids]}
        keyboardType="numbers-and-punctuation"
        value={values[ids]}
        onChange={(text) => onChange({ [ids]: text })}
      />
      <Field
        placeholder={t("portal.channelManage.placeholders.filterLimit")}
        keyboardType="number-pad"
        value={values.limit}
        onChange={(limit) => onChange({ limit })}
      />
      <View>
        <Text kind="caption" tone="secondary" style={styles.capitals}>
          {t("portal.channelManage.fields.builtFilterJson")}
        </Text>
        <Text kind="label" selectable>
          {buildFilter(values) || "{}"}
        </Text>
      </View>
    </View>
  );
}

interface CategoriesProps {
  ofServices: boolean;
  value: string;
  onChange: (category: string) => void;
}

function Categories({ ofServices, value, onChange }: CategoriesProps) {
  const { t, language } = useTranslation();
  const products = useRead({
    queryKey: [useUserId(), "market", "categories"],
    queryFn: marketService.getProductCategories,
  });
  const categories = ofServices
    ? serviceCategories.map((id) => ({ id, title: nameCategory(id, t) }))
    : (products.data ?? []).map(({ id, emoji, label }) => ({
        id,
        title: `${emoji} ${label[language] || id}`.trim(),
      }));
  if (!ofServices && products.isLoading) return <ActivityIndicator size="small" />;
  return (
    <View style={styles.chips}>
      {categories.map(({ id, title }) => (
        <Chip key={id} title={title} selected={id === value} onPress={() => onChange(id)} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  builder: { gap: 12, padding: 12, borderRadius: 16, borderWidth: 1 },
  chips: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  capitals: { textTransform: "uppercase" },
});
