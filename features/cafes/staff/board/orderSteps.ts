import type { TextKey } from "core/language/useTranslation";
import type { CafeOrder, CafeOrderStatus } from "../../cafeRecords";

interface Step {
  action: TextKey;
  status: CafeOrderStatus;
}

/** The next step of an order for the staff. */
export const nextSteps: Partial<Record<CafeOrderStatus, Step>> = {
  new: { action: "cafe.staff.board.actions.accept", status: "confirmed" },
  confirmed: { action: "cafe.staff.board.actions.start", status: "preparing" },
  preparing: { action: "cafe.staff.board.actions.ready", status: "ready" },
  ready: { action: "cafe.staff.board.actions.served", status: "served" },
  served: { action: "cafe.staff.board.actions.complete", status: "completed" },
};

/** In whole minutes, and never negative, even if the phone's clock is slow. */
export const countMinutes = (createdAt: string, now: number): number =>
  Math.max(0, Math.round((now - Date.parse(createdAt)) / 60_000)) || 0;

export const isUrgent = ({ status, createdAt }: Pick<CafeOrder, "status" | "createdAt">, now: number) =>
  status !== "completed" && countMinutes(createdAt, now) > 15;
