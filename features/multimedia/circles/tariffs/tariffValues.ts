import type { Fault } from "core/ui/FormField";
import type { VideoTariff } from "../circleRecords";
import type { VideoTariffRequest } from "../videoCirclesService";

export const tariffCodes = ["qmx_boost", "city_boost", "premium_boost"] as const;

/** Form values. */
export interface TariffValues {
  code: string;
  price: string;
  duration: string;
  isActive: boolean;
}

export const fillTariff = (tariff?: VideoTariff): TariffValues => ({
  code: tariff?.code ?? "qmx_boost",
  price: String(tariff?.priceQmx ?? 10),
  duration: String(tariff?.durationMinutes ?? 60),
  isActive: tariff?.isActive ?? true,
});

/** Returns undefined for invalid values. The price may be 0, the duration may not. */
export function readTariff({
  code,
  price,
  duration,
  isActive,
}: TariffValues): VideoTariffRequest | undefined {
  const [priceQmx, durationMinutes] = [readDecimal(price), readDecimal(duration)];
  if (priceQmx === undefined || !durationMinutes) return undefined;
  return { code, priceQmx, durationMinutes, isActive };
}

export function findFault(values: TariffValues): Fault<TariffValues> | undefined {
  if (readTariff(values)) return undefined;
  const field = readDecimal(values.price) === undefined ? "price" : "duration";
  return { field, text: "videoTariffs.validationError" };
}

/** Accepts only a decimal point: a comma could be meant as a thousands separator. */
function readDecimal(text: string): number | undefined {
  const digits = text.trim();
  if (!digits) return 0;
  const value = /^(\d+\.?\d*|\.\d+)$/.test(digits) ? Number(digits) : Infinity;
  return Number.isFinite(value) ? value : undefined;
}
