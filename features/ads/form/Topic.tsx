/*
 * Draws the top of the ad form: looking or offering, the photos and the category. In a form opened
 * for a festival the first is left out and the last is a fixed mark, so both keep the values that
 * the form began with. What is chosen here reaches further than this part, as the screen adds the
 * festival fields for the category of events.
 */
import { useTranslation } from "core/language/useTranslation";
import type { Form } from "core/ui/FormField";
import { PictureStrip } from "core/ui/PictureStrip";
import { Section } from "core/ui/Section";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Tickets from "lucide-react-native/icons/tickets";
import { StyleSheet, View } from "react-native";
import { AdTabSwitcher } from "../AdTabSwitcher";
import { adCategories } from "../adCategories";
import { CategoryPills } from "../CategoryPills";
import { type AdValues, maxPhotos } from "./adValues";

/**
 * isFestival says more than a category of events: a stored festival opened for editing has that
 * category too, but gets the pills and can be moved to another.
 */
interface Props {
  form: Form<AdValues>;
  /** The form was opened for a festival: the category is fixed. */
  isFestival: boolean;
}

/** The pixel width of the largest phones. */
const photoSize = { maxWidth: 1290, maxHeight: 1290 };

/** Type, photos and category. */
export function Topic({ form: { values, change }, isFestival }: Props) {
  const { t } = useTranslation();
  return (
    <>
      {isFestival ? null : (
        <AdTabSwitcher
          tabs={["looking", "offering"]}
          activeTab={values.adType}
          onTabChange={(adType) => change({ adType })}
        />
      )}
      <Section title={t("ads.create.photos")}>
        <PictureStrip
          pictures={values.photos}
          onChange={(photos) => change({ photos })}
          max={maxPhotos}
          fullTitle={t("ads.create.limitTitle")}
          fullText={t("ads.create.limit")}
          size={photoSize}
        />
      </Section>
      <Section title={t("ads.create.category")}>
        {isFestival ? (
          <FestivalMark />
        ) : (
          <CategoryPills
            categories={adCategories}
            selected={values.category}
            onSelect={(category) => change({ category })}
          />
        )}
      </Section>
    </>
  );
}

/**
 * Stands in the place of the pills without a press handler, as there is nothing to choose.
 */
function FestivalMark() {
  const { t } = useTranslation();
  // Text and icon take onAccent because they lie on the accent colour, not on the screen's
  // background.
  const { colors, onAccent } = useTheme();
  return (
    <View style={[styles.mark, { backgroundColor: colors.accent }]}>
      <Tickets size={16} color={onAccent} />
      <Text kind="label" style={{ color: onAccent }}>
        {t("ads.categories.events")}
      </Text>
    </View>
  );
}

/**
 * Without alignSelf the mark would stretch across the section. Half of its height as radius gives
 * it round ends.
 */
const styles = StyleSheet.create({
  mark: {
    alignSelf: "flex-start",
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    height: 44,
    paddingHorizontal: 16,
    borderRadius: 22,
  },
});
