/*
 * Renders one showcase as a titled section of rows, each opening the detail screen of its service
 * or product. The rows come from usePreviews, whose answer holds either services or products, so
 * at most one of the two lists has entries. The subtitle and the empty text depend on the kind
 * from readShowcaseChoice, which the query uses too, so both interpret the stored kind alike.
 * Without rows, PartState gets the query itself along with the text for an empty result.
 */
import { getMediaUrl } from "core/api/media";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { FillingPicture } from "core/ui/FillingPicture";
import { Row } from "core/ui/Row";
import { PartState } from "core/ui/states";
import { useTheme } from "core/ui/useTheme";
import { getPrice } from "features/market";
import { nameCategory } from "features/services";
import type { LucideIcon } from "lucide-react-native";
import Package from "lucide-react-native/icons/package";
import Sparkles from "lucide-react-native/icons/sparkles";
import { StyleSheet, View } from "react-native";
import type { ChannelShowcase } from "../../channelRecords";
import { Section } from "../Section";
import { readShowcaseChoice } from "./showcaseFilter";
import { usePreviews } from "./usePreviews";

interface Props {
  channelId: number;
  showcase: ChannelShowcase;
}

/** A showcase with its first products or services. */
export function ShowcaseCard({ channelId, showcase }: Props) {
  const { t } = useTranslation();
  const format = useFormat();
  const query = usePreviews(channelId, showcase);
  // Both lists default to empty, because data is undefined before the first answer and an answer
  // carries only the list of its own kind. The sum of the lengths below is therefore 0 both while
  // loading and for an empty showcase.
  const { products = [], services = [] } = query.data ?? {};
  // This is the normalized kind, so a stored "Services_By_Category" gives the translation key that
  // ends in "kinds.services".
  const { kind } = readShowcaseChoice(showcase);
  return (
    <Section title={showcase.title} detail={t(`portal.channelPage.showcases.kinds.${kind}`)}>
      {services.map(({ id, title, category, coverImageUrl }) => (
        <Row
          key={id}
          start={<Picture url={coverImageUrl} icon={Sparkles} />}
          title={title}
          detail={nameCategory(category, t)}
          onPress={() => open("ServiceDetail", { serviceId: id })}
        />
      ))}
      {products.map((product) => (
        <Row
          key={product.ID}
          start={<Picture url={product.mainImageUrl} icon={Package} />}
          title={product.name}
          detail={format.price(getPrice(product), product.currency || "RUB")}
          onPress={() => open("ProductDetails", { productId: product.ID })}
        />
      ))}
      {products.length + services.length === 0 ? (
        <PartState
          query={query}
          empty={t(`portal.channelPage.showcases.${kind === "services" ? "noServices" : "noProducts"}`)}
        />
      ) : null}
    </Section>
  );
}

function Picture({ url, icon: Icon }: { url: string; icon: LucideIcon }) {
  const { colors } = useTheme();
  // If this yields no address, the icon takes the picture's place and the row keeps its 56 by 56
  // area.
  const source = getMediaUrl(url);
  return (
    <View style={[styles.picture, { backgroundColor: colors.accentSoft }]}>
      {source ? <FillingPicture address={source} /> : <Icon size={24} color={colors.accent} />}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: {
    width: 56,
    height: 56,
    borderRadius: 14,
    overflow: "hidden",
    alignItems: "center",
    justifyContent: "center",
  },
});
