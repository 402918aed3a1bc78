import type { DeedRecord, DeedRecords } from "./protocol";

/** Who on the server has done which deed (`App.gd`). */
export class GloryDeedManager {
  readonly gloryDeedInfo: DeedRecords = {};

  getPlayerInfo(key: number): DeedRecord | undefined {
    return this.gloryDeedInfo[key];
  }

  getFinishedCnt(key: number): number {
    return this.getPlayerInfo(key)?.count ?? 0;
  }
}
