import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Chip } from "core/ui/Chip";
import { type Form, FormField } from "core/ui/FormField";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { marketService } from "features/market";
import { nameCategory, serviceCategories } from "features/services";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { buildFilter, isOfServices, type ShowcaseValues } from "./showcaseValues";

/** Edits a showcase's filter and previews how the server will read it. */
export function FilterFields({ form }: { form: Form<ShowcaseValues> }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { values, change } = form;
  const ids = isOfServices(values.kind) ? "serviceIds" : "productIds";
  const hints = {
    serviceIds: t("portal.channelManage.placeholders.filterServiceIds"),
    productIds: t("portal.channelManage.placeholders.filterProductIds"),
  };
  return (
    <View style={[styles.builder, { borderColor: colors.border }]}>
      <FormField
        form={form}
        name="category"
        placeholder={t("portal.channelManage.placeholders.filterCategory")}
        autoCapitalize="none"
      />
      <Categories
        ofServices={isOfServices(values.kind)}
        value={values.category}
        onChange={(category) => change({ category })}
      />
      <FormField
        form={form}
        name="shopId"
        placeholder={t("portal.channelManage.placeholders.filterShopId")}
        keyboardType="number-pad"
      />
      <FormField form={form} name={ids} placeholder={hints[ids]} keyboardType="numbers-and-punctuation" />
      <FormField
        form={form}
        name="limit"
        placeholder={t("portal.channelManage.placeholders.filterLimit")}
        keyboardType="number-pad"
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
