import type { DeedRecord, DeedRecords } from "./protocol";

/** Who on the server has done which deed (`App.gd`). */
export class GloryDeedManager {
  readonly gloryDeedInfo: DeedRecords = {};

  getPlayerInfo(key: number): DeedRecord | undefined {
    return this.gloryDeedInfo[key];
  }

  /** Nothing before the server has told. */
  getFinishedCnt(key: number): number | undefined {
    return this.getPlayerInfo(key)?.count;
  }
}
