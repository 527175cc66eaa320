/*
 * Decides which button a post has and what pressing it does. The label depends on ctaType alone,
 * while the payload is parsed on press. Valid data opens checkout or booking together with the
 * post as its origin, and invalid data shows a message instead. Other types have no label and open
 * nothing.
 */
import type { Json } from "core/api/records";
import { getTranslation, type Translate } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { showProblem } from "core/ui/showProblem";
import type { ChannelPost } from "../channelRecords";
import { channelService } from "../channelService";
import { parseObject } from "../postMedia";
import { toPositiveInt } from "../toPositiveInt";

type Post = Pick<ChannelPost, "ID" | "channelId" | "ctaType" | "ctaPayloadJson">;

/** Label of the post's button. Undefined if it has none. */
export function getChannelPostCtaLabel({ ctaType }: Pick<Post, "ctaType">, t: Translate): string | undefined {
  if (ctaType === "order_products") return t("portal.channelCta.order");
  return ctaType === "book_service" ? t("portal.channelCta.book") : undefined;
}

/** Opens checkout with the prefilled order, or the service's available times. */
export function handleChannelPostCta(post: Post): void {
  channelService.trackPostCtaClick(post.channelId, post.ID).catch(() => {}); // only statistics
  // This runs outside of a component, where hooks can't be called, so the texts come from
  // getTranslation.
  const { t } = getTranslation();
  const payload = parseObject(post.ctaPayloadJson);
  const origin = { source: "channel_post", sourcePostId: post.ID, sourceChannelId: post.channelId };

  if (post.ctaType === "order_products") {
    const order = readOrder(payload);
    if (order) open("Checkout", { ...order, ...origin });
    else void showProblem(t("portal.channelCta.invalidOrderData"));
  } else if (post.ctaType === "book_service") {
    const serviceId = toPositiveInt(payload.serviceId);
    if (serviceId) open("ServiceBooking", { serviceId, ...origin });
    else void showProblem(t("portal.channelCta.invalidServiceData"));
  }
}

/** Reads hand-typed JSON and skips invalid items. Returns undefined if none is left. */
function readOrder({ shopId, items, buyerNote }: Json) {
  const shop = toPositiveInt(shopId);
  // A null entry yields no valid productId and is filtered out, where plain property access would
  // throw. For product 5 with quantities 2.7 and 0, one item with quantity 2 is left.
  const wanted = (Array.isArray(items) ? (items as (Json | null)[]) : [])
    .map((item) => ({
      productId: toPositiveInt(item?.productId),
      variantId: toPositiveInt(item?.variantId) || undefined,
      quantity: toPositiveInt(item?.quantity),
    }))
    .filter(({ productId, quantity }) => productId && quantity);
  // A missing shop rejects the whole order even if its items are valid, while an invalid item
  // costs only itself.
  if (!shop || wanted.length === 0) return;
  const note: unknown = buyerNote;
  return { shopId: shop, items: wanted, prefillBuyerNote: typeof note === "string" ? note : undefined };
}
