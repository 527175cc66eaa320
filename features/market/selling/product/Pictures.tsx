/*
 * Lets the seller choose the main picture and a gallery of further ones. Both are stored in the
 * shared form as picked, and the upload happens later, through the upload functions that the edit
 * screen hands to its record form.
 */
import { useTranslation } from "core/language/useTranslation";
import type { Form } from "core/ui/FormField";
import { PictureBox } from "core/ui/PictureBox";
import { PictureStrip } from "core/ui/PictureStrip";
import { Section } from "core/ui/Section";
import Camera from "lucide-react-native/icons/camera";
import { StyleSheet } from "react-native";
import type { ProductValues } from "./productValues";

interface Props {
  form: Form<ProductValues>;
}

/** Highest number of pictures besides the main one. */
const max = 5;

export function Pictures({ form: { values, change } }: Props) {
  const { t } = useTranslation();
  // The heading counts gallery pictures only: with a main picture and three others it reads (3/5).
  // The strip gets the same max, so the heading and the limit agree.
  return (
    <>
      <Section title={t("market.product.mainImage")}>
        <PictureBox
          label={t("market.product.tapToAddImage")}
          icon={Camera}
          picture={values.mainPicture}
          onPick={(mainPicture) => change({ mainPicture })}
          style={styles.main}
        />
      </Section>
      <Section title={`${t("market.product.gallery")} (${values.pictures.length}/${max})`}>
        <PictureStrip
          pictures={values.pictures}
          onChange={(pictures) => change({ pictures })}
          max={max}
          fullTitle={t("market.product.limit")}
          fullText={t("market.product.galleryLimit")}
        />
      </Section>
    </>
  );
}

const styles = StyleSheet.create({ main: { height: 220 } });
