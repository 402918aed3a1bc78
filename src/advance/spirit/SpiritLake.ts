import type { SpiritLakeInfo } from "./protocol";

/** `App.spiritlake`: the lake of the spirits, as the server tells of it. */
export class SpiritLake {
  spLakeCount = 0;
  readonly spLakeDic: SpiritLakeInfo = {};
  readonly spSkillDic: Record<string, number> = {};
}
