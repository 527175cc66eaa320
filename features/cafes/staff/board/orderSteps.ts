import type { TextKey } from "core/language/useTranslation";
import type { CafeOrder, CafeOrderStatus } from "../../cafeRecords";

interface Step {
  action: TextKey;
  status: CafeOrderStatus;
}

/** What the staff does with an order next. */
export const nextSteps: Partial<Record<CafeOrderStatus, Step>> = {
  new: { action: "cafe.staff.board.actions.accept", status: "confirmed" },
  confirmed: { action: "cafe.staff.board.actions.start", status: "preparing" },
  preparing: { action: "cafe.staff.board.actions.ready", status: "ready" },
  ready: { action: "cafe.staff.board.actions.served", status: "served" },
  served: { action: "cafe.staff.board.actions.complete", status: "completed" },
};

/** In whole minutes; a phone whose clock is behind sees no order from the future. */
export const countMinutes = (createdAt: string, now: number): number =>
  Math.max(0, Math.round((now - Date.parse(createdAt)) / 60_000)) || 0;

export const isUrgent = ({ status, createdAt }: Pick<CafeOrder, "status" | "createdAt">, now: number) =>
  status !== "completed" && countMinutes(createdAt, now) > 15;
