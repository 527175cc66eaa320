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

/** How a state is drawn. Its name stands in the texts as `market.orderStatus.new`. */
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

/** Where the seller can take an order from each state. The server goes by it, too. */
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

/** The chips of the two lists, behind one for all orders. */
export const BUYER_ORDER_FILTERS = ["new", "confirmed", "shipped", "completed", "cancelled"] as const;
export const SELLER_ORDER_FILTERS = ["new", "confirmed", "shipped", "completed"] as const;
