/*
 * Shows one service of the catalogue as a tall tile or, when `compact` is set, as a low row.
 * `ServiceCard` works out the price text and passes it with the service to the chosen layout,
 * which sits inside a pressable card. Both layouts share `Picture`, which picks the cover or an
 * icon by itself, depending on whether visuals are reduced.
 */
import { getMediaUrl } from "core/api/media";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { FillingPicture } from "core/ui/FillingPicture";
import { PictureLabel } from "core/ui/PictureLabel";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import { formatBalance } from "features/wallet";
import Crown from "lucide-react-native/icons/crown";
import Sparkles from "lucide-react-native/icons/sparkles";
import { StyleSheet, View } from "react-native";
import { getCategoryIcon, nameCategory } from "../categoryLook";
import { getLowestPrice } from "../prices";
import { useIsReduced } from "../ServicesScreen";
import type { BookableService } from "../serviceRecords";

interface Props {
  service: BookableService;
  onPress: (service: BookableService) => void;
  /** Low row instead of a tile, for devices with reduced visuals. */
  compact?: boolean;
}

/** A service in the catalogue. */
export function ServiceCard({ service, onPress, compact }: Props) {
  const { t } = useTranslation();
  // A lowest price of zero or less gives no text at all. The tile then says that the price is on
  // request, while the row leaves the line out.
  const price = getLowestPrice(service.tariffs);
  const from = price > 0 ? `${t("portal.serviceCard.from")} ${formatBalance(price)}` : undefined;
  // Both layouts take the same props, so the component can be picked as a value. The card's style
  // has to be picked by the same flag: the tile has no padding, so that its picture reaches the
  // edges, and the row sets picture and texts side by side.
  const Look = compact ? Row : Tile;
  return (
    <Card onPress={() => onPress(service)} style={compact ? styles.row : styles.tile}>
      <Look service={service} from={from} />
    </Card>
  );
}

/**
 * Empty or missing names are filtered out before joining, so a single name gets no stray space. If
 * both are missing the result is "", which the tile replaces with a general word for a specialist.
 */
const nameOwner = ({ owner }: BookableService): string =>
  [owner.karmicName, owner.spiritualName].filter(Boolean).join(" ");

interface LookProps {
  service: BookableService;
  /** Formatted lowest price, if there is one. */
  from?: string;
}

/**
 * The order inside the picture box matters: the cover comes first, then the darkening gradient,
 * then the badges, each drawn over the one before. A rating of 0 shows no label.
 */
function Tile({ service, from }: LookProps) {
  const { t } = useTranslation();
  const format = useFormat();
  const { colors } = useTheme();
  const Icon = getCategoryIcon(service.category);
  return (
    <>
      <View style={styles.picture}>
        <Picture service={service} iconSize={44} />
        <LinearGradient
          colors={["rgba(10,10,20,0)", "rgba(10,10,20,0.8)"]}
          style={[StyleSheet.absoluteFill, styles.veil]}
        />
        <View style={styles.badges}>
          <PictureLabel icon={Icon} text={nameCategory(service.category, t)} />
          {service.rating > 0 ? (
            <PictureLabel isRating text={format.decimal(service.rating)} style={styles.rating} />
          ) : null}
        </View>
      </View>
      <View style={styles.content}>
        <Text kind="title" lines={2} style={styles.title}>
          {service.title}
        </Text>
        <View style={styles.line}>
          <View style={[styles.crown, { backgroundColor: colors.accentSoft }]}>
            <Crown size={11} color={colors.accent} />
          </View>
          <Text kind="caption" tone="secondary" lines={1} style={styles.fill}>
            {nameOwner(service) || t("portal.serviceCard.specialist")}
          </Text>
        </View>
        <View style={[styles.line, styles.footer]}>
          <Text kind="label" tone={from ? "accent" : "secondary"} lines={2} style={styles.fill}>
            {from ?? t("portal.serviceCard.onRequest")}
          </Text>
          <Sparkles size={14} color={colors.accent} />
        </View>
      </View>
    </>
  );
}

/**
 * Leaves out the owner and the rating to keep the row low.
 */
function Row({ service, from }: LookProps) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const Icon = getCategoryIcon(service.category);
  return (
    <>
      <View style={styles.smallPicture}>
        <Picture service={service} iconSize={24} />
      </View>
      <View style={styles.fill}>
        <Text kind="strong" lines={1}>
          {service.title}
        </Text>
        <View style={styles.line}>
          <Icon size={13} color={colors.accent} />
          <Text kind="caption" tone="secondary" lines={1}>
            {nameCategory(service.category, t)}
          </Text>
        </View>
        {from ? (
          <Text kind="label" tone="accent" lines={1}>
            {from}
          </Text>
        ) : null}
      </View>
    </>
  );
}

/** The cover, or the category's icon if there is none or visuals are reduced. */
function Picture({ service, iconSize }: { service: BookableService; iconSize: number }) {
  // Fills its parent, so the parent must have a size of its own: the tile gives it an aspect
  // ratio, the row a fixed square. The hooks all run before the early return, as React requires.
  const { role } = useTheme();
  const isReduced = useIsReduced();
  // With reduced visuals the address is never worked out, so no cover is loaded.
  const url = isReduced ? null : getMediaUrl(service.coverImageUrl);
  const Icon = getCategoryIcon(service.category);
  // The gradient's first colour is skipped. With reduced visuals the second one is passed twice,
  // which gives a flat fill from the same component.
  const [, second, third] = role.gradient;
  if (url) return <FillingPicture address={url} />;
  return (
    <LinearGradient
      colors={[second, isReduced ? second : third]}
      style={[StyleSheet.absoluteFill, styles.placeholder]}
    >
      <Icon size={iconSize} strokeWidth={1.4} color="rgba(255,255,255,0.85)" />
    </LinearGradient>
  );
}

/**
 * Some values depend on each other. The title's `minHeight` of 42 is two lines of 21, so a
 * one-line title takes as much room as a two-line one. `content` fills the rest of the tile, and
 * the footer's automatic margin pushes the price to its bottom. The veil's `top` replaces the 0 of
 * `absoluteFill`, so it must come later in the style array; it darkens only the lower 65% of the
 * picture.
 */
const styles = StyleSheet.create({
  tile: { flex: 1, padding: 0, gap: 0, overflow: "hidden" },
  row: { flexDirection: "row", alignItems: "center", padding: 10, gap: 12 },
  picture: { aspectRatio: 1.25 },
  smallPicture: { width: 60, height: 60, borderRadius: 14, overflow: "hidden" },
  placeholder: { alignItems: "center", justifyContent: "center" },
  veil: { top: "35%" },
  badges: {
    position: "absolute",
    top: 6,
    left: 6,
    right: 6,
    flexDirection: "row",
    justifyContent: "space-between",
    gap: 4,
  },
  rating: { flexShrink: 0 },
  content: { flex: 1, padding: 12, gap: 7 },
  // Keeps the rows of neighbouring tiles aligned.
  title: { minHeight: 42, fontSize: 15, lineHeight: 21 },
  line: { flexDirection: "row", alignItems: "center", gap: 6 },
  crown: { width: 20, height: 20, borderRadius: 10, alignItems: "center", justifyContent: "center" },
  footer: { marginTop: "auto" },
  fill: { flex: 1 },
});
