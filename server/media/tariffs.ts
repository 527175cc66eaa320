import type { VideoTariff, VideoTariffRequest } from "features/multimedia";
import type { Core } from "../core/core";
import { Refusal } from "../core/refusal";

type Row = Omit<VideoTariff, "isActive" | "updatedAt"> & { isActive: number; updatedAt: number };

/** Prices for promoting a video circle. */
export class VideoTariffs {
  constructor(readonly core: Core) {
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS video_tariffs (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        code TEXT NOT NULL,
        priceQmx REAL NOT NULL,
        durationMinutes INTEGER NOT NULL,
        isActive INTEGER NOT NULL,
        updatedAt INTEGER NOT NULL
      );
    `);
  }

  /** Includes inactive tariffs. */
  list() {
    const rows = this.core.db.all<Row>("SELECT * FROM video_tariffs ORDER BY id");
    return rows.map(({ id, updatedAt, isActive, ...tariff }) => ({
      ID: id,
      ...tariff,
      isActive: isActive === 1,
      UpdatedAt: this.core.clock.stamp(updatedAt),
    }));
  }

  /** The first active tariff, whose price the app shows. */
  offered(code: string) {
    const tariff = this.list().find((one) => one.isActive && one.code === code);
    if (!tariff) throw new Refusal(409, "This promotion is not offered now");
    return tariff;
  }

  add(tariff: VideoTariffRequest) {
    this.core.db.insert("video_tariffs", { ...tariff, updatedAt: this.core.clock.now() });
  }

  change(id: number, { code, priceQmx, durationMinutes, isActive }: VideoTariffRequest) {
    const { changes } = this.core.db.run(
      "UPDATE video_tariffs SET code = ?, priceQmx = ?, durationMinutes = ?, isActive = ?, updatedAt = ? WHERE id = ?",
      code,
      priceQmx,
      durationMinutes,
      isActive,
      this.core.clock.now(),
      id,
    );
    if (changes === 0) throw new Refusal(404, "This promotion is not offered now");
  }
}
