/*
 * Shows how many models are on offer until the user picks categories, then one collapsible list
 * per picked category. The picked names live in this component's state, so they are gone once it
 * unmounts. Each render derives the groups anew from them with isModelInCategory, and ModelList
 * draws each group.
 */
import { useTranslation } from "core/language/useTranslation";
import { models as offered } from "core/settings/models";
import { CheckGroup } from "core/ui/CheckGroup";
import { Text } from "core/ui/Text";
import { useState } from "react";
import { View } from "react-native";
import { ModelList } from "./ModelList";
import { type AIModel, isModelInCategory, MODEL_CATEGORIES } from "./modelCategories";

const models: AIModel[] = offered;

/** Models for the assistant, by category. */
export function AIModelsSection() {
  const { t } = useTranslation();
  const [filters, setFilters] = useState<string[]>([]);
  // Filtering MODEL_CATEGORIES instead of mapping the filters keeps the groups in that fixed
  // order, whatever the order of picking. A model that fits two picked categories is in both
  // groups. Empty groups are dropped, so nothing follows the checkboxes if no picked category has
  // a model.
  const groups = MODEL_CATEGORIES.filter((category) => filters.includes(category))
    .map((category) => ({ category, models: models.filter((model) => isModelInCategory(model, category)) }))
    .filter((group) => group.models.length > 0);
  return (
    <>
      <CheckGroup
        solid
        label={t("settings.aiModels")}
        values={filters}
        options={MODEL_CATEGORIES}
        titleOf={(category) => t(`settings.${category}`)}
        onChange={setFilters}
      />
      {filters.length > 0 ? (
        groups.map((group) => <ModelList key={group.category} {...group} />)
      ) : (
        <View>
          <Text kind="strong">{`${t("settings.availableModels")}: ${models.length}`}</Text>
          <Text kind="caption" tone="secondary">
            {t("settings.selectCategoryHint")}
          </Text>
        </View>
      )}
    </>
  );
}
