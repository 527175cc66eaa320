import type { SemanticTokens } from "core/theme/roleThemes";

export const orderStatuses = [
  "new",
  "confirmed",
  "paid",
  "shipped",
  "delivered",
  "completed",
  "cancelled",
  "dispute",
] as const;
export type MarketOrderStatus = (typeof orderStatuses)[number];

type Tone = keyof Pick<SemanticTokens, "accent" | "success" | "warning" | "danger">;

/** Colour and emoji of each status. Its label is `market.orderStatus.new` and so on. */
export const ORDER_STATUS_CONFIG: Record<MarketOrderStatus, { tone: Tone; emoji: string }> = {
  new: { tone: "accent", emoji: "🆕" },
  confirmed: { tone: "accent", emoji: "✅" },
  paid: { tone: "success", emoji: "💰" },
  shipped: { tone: "warning", emoji: "📦" },
  delivered: { tone: "success", emoji: "🎉" },
  completed: { tone: "success", emoji: "✨" },
  cancelled: { tone: "danger", emoji: "❌" },
  dispute: { tone: "danger", emoji: "⚠️" },
};

/** Allowed status changes for the seller. The server enforces the same ones. */
export const SELLER_STATUS_TRANSITIONS: Record<MarketOrderStatus, MarketOrderStatus[]> = {
  new: ["confirmed", "cancelled"],
  confirmed: ["paid", "cancelled"],
  paid: ["shipped", "cancelled"],
  shipped: ["delivered"],
  delivered: ["completed"],
  completed: [],
  cancelled: [],
  dispute: ["cancelled"],
};

/** Filter chips, after the one for all orders. */
export const BUYER_ORDER_FILTERS = ["new", "confirmed", "shipped", "completed", "cancelled"] as const;
export const SELLER_ORDER_FILTERS = ["new", "confirmed", "shipped", "completed"] as const;
