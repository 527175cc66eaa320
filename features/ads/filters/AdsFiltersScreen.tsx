/*
 * Edits a draft of the ads' filters and puts it into effect only with the button. The draft starts
 * from the shared live value, or from noFilters while that is unset, and each field merges its
 * change into it. Prices stay text as typed, and one that can't be read as an amount shows a fault
 * and disables the button. Leaving by the cross drops the draft and keeps the live value as it
 * was.
 */
import { readAmount } from "core/language/readAmount";
import { useTranslation } from "core/language/useTranslation";
import { useLiveValue } from "core/liveValue";
import { goBackOr } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { Field } from "core/ui/Field";
import { FieldPair } from "core/ui/FieldPair";
import { IconButton } from "core/ui/IconButton";
import { Section } from "core/ui/Section";
import { SwitchRow } from "core/ui/SwitchRow";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import X from "lucide-react-native/icons/x";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CategoryPills } from "../CategoryPills";
import { SaffronScreen } from "../SaffronScreen";
import { type AdFilters, adFilters, categoryFilters, noFilters } from "./adFilters";

/**
 * Used by the cross, which leaves the draft behind, and by apply, which has stored it before.
 */
const close = () => goBackOr("Ads");

/** The filters of the list. They take effect with the button. */
export default function AdsFiltersScreen() {
  const { t } = useTranslation();
  // The live value counts only on the first render. A later change of it doesn't reach the draft,
  // so it can't overwrite what has been typed.
  const [values, setValues] = useState(useLiveValue(adFilters) ?? noFilters);
  // Builds on the latest state and not on that of the render, so two changes in a row both hold.
  const change = (changes: Partial<AdFilters>) => setValues((now) => ({ ...now, ...changes }));
  // An empty price is no fault: it means no limit. With free ads only, the price fields are hidden
  // and fitsPrice ignores them, so unreadable text left there must not disable the button over a
  // fault that nobody can see.
  const isUnclear = (price: string) =>
    !values.isFree && price.trim() !== "" && readAmount(price) === undefined;
  const faultOf = (price: string) => (isUnclear(price) ? t("ads.create.priceFault") : undefined);
  // Stores before closing, so the new filters are in place when the screen goes away.
  const apply = () => {
    adFilters.set(values);
    close();
  };
  return (
    <SaffronScreen
      scroll
      header={<Top onReset={() => setValues(noFilters)} />}
      footer={
        <Button
          title={t("ads.filters.apply")}
          onPress={apply}
          disabled={isUnclear(values.minPrice) || isUnclear(values.maxPrice)}
        />
      }
    >
      <Section title={t("ads.create.category")}>
        <CategoryPills
          categories={categoryFilters}
          selected={values.category}
          onSelect={(category) => change({ category })}
        />
      </Section>
      <Field
        label={t("ads.filters.city")}
        placeholder={t("ads.filters.city")}
        value={values.city}
        onChange={(city) => change({ city })}
        isClearable
      />
      <Section title={t("ads.filters.priceRange")}>
        <SwitchRow
          title={t("ads.filters.showFreeOnly")}
          value={values.isFree}
          onChange={(isFree) => change({ isFree })}
        />
        {values.isFree ? null : (
          <FieldPair>
            {(["minPrice", "maxPrice"] as const).map((name) => (
              <Field
                key={name}
                label={t(`ads.filters.${name}`)}
                placeholder={name === "minPrice" ? "0" : "∞"}
                keyboardType="decimal-pad"
                error={faultOf(values[name])}
                value={values[name]}
                onChange={(price) => change({ [name]: price })}
              />
            ))}
          </FieldPair>
        )}
      </Section>
    </SaffronScreen>
  );
}

/**
 * The reset touches the draft alone: the list keeps its filters until the button is pressed.
 */
function Top({ onReset }: { onReset: () => void }) {
  const { t } = useTranslation();
  return (
    <View style={styles.top}>
      <IconButton icon={X} label={t("common.close")} onPress={close} />
      <Text kind="title" isTitle lines={1} style={styles.title}>
        {t("ads.filters.title")}
      </Text>
      <Touchable onPress={onReset} style={styles.reset}>
        <Text kind="strong" tone="accent">
          {t("ads.filters.reset")}
        </Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  top: { minHeight: 56, flexDirection: "row", alignItems: "center", paddingHorizontal: 6, gap: 4 },
  title: { flex: 1, fontSize: 20, lineHeight: 26 },
  reset: { justifyContent: "center", paddingHorizontal: 10 },
});
