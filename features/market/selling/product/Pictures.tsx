import { pickPhotos } from "core/files/pick";
import type { Picture } from "core/files/pictures";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { dialog } from "core/ui/dialog";
import type { Form } from "core/ui/FormField";
import { getSource, PictureBox } from "core/ui/PictureBox";
import { Section } from "core/ui/Section";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import Camera from "lucide-react-native/icons/camera";
import Plus from "lucide-react-native/icons/plus";
import X from "lucide-react-native/icons/x";
import { ScrollView, StyleSheet, View } from "react-native";
import type { ProductValues } from "./productValues";

interface Props {
  form: Form<ProductValues>;
}

/** How many pictures a product can have beside the main one. */
const most = 5;

export function Pictures({ form: { values, change } }: Props) {
  const { t } = useTranslation();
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
      <Gallery pictures={values.pictures} onChange={(pictures) => change({ pictures })} />
    </>
  );
}

interface GalleryProps {
  pictures: Picture[];
  onChange: (pictures: Picture[]) => void;
}

function Gallery({ pictures, onChange }: GalleryProps) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  const add = useAction(async () => {
    if (pictures.length >= most)
      return dialog.alert({ title: t("market.product.limit"), message: t("market.product.galleryLimit") });
    onChange([...pictures, ...(await pickPhotos("library", { limit: most - pictures.length }))]);
  });
  return (
    <Section title={`${t("market.product.gallery")} (${pictures.length}/${most})`}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.row}
        contentContainerStyle={styles.tiles}
      >
        <Touchable
          label={t("market.product.addPictures")}
          onPress={add.run}
          style={[styles.tile, styles.add, { borderColor: colors.accent, backgroundColor: colors.surface }]}
        >
          <Plus size={28} color={inks.accent} />
        </Touchable>
        {pictures.map((picture, index) => {
          const source = getSource(picture);
          return (
            <View key={source} style={[styles.tile, { backgroundColor: colors.accentSoft }]}>
              <Image source={source} style={StyleSheet.absoluteFill} transition={120} alt="" />
              <Touchable
                label={t("market.product.removePicture", { number: index + 1 })}
                onPress={() => onChange(pictures.toSpliced(index, 1))}
                style={styles.corner}
              >
                <View style={styles.remove}>
                  <X size={14} color="#FFFFFF" strokeWidth={3} />
                </View>
              </Touchable>
            </View>
          );
        })}
      </ScrollView>
    </Section>
  );
}

const styles = StyleSheet.create({
  main: { height: 220 },
  row: { flexGrow: 0, marginHorizontal: -16 },
  tiles: { gap: 10, paddingHorizontal: 16 },
  tile: { width: 96, height: 96, borderRadius: 16, overflow: "hidden" },
  add: { borderWidth: 1.5, borderStyle: "dashed", alignItems: "center", justifyContent: "center" },
  corner: { position: "absolute", top: 0, right: 0, alignItems: "flex-end", padding: 6 },
  remove: {
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#DC2626",
  },
});
