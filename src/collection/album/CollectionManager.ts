import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import { albumCards, CARD_ALBUM } from "./albumRows";
import { albumStages, stageKey } from "./albumStages";
import type { StageInfo } from "./protocol";

/** `App.collection`: the card album. The cards themselves belong to their own systems. */
export class CollectionManager {
  readonly collStageInfo: Partial<StageInfo> = {};

  static get instance(): CollectionManager {
    return singleton(CollectionManager);
  }

  isReached(type: number, cap: number): boolean {
    return Boolean(this.collStageInfo[CARD_ALBUM]?.[type]?.[cap]);
  }

  isClaimed(type: number, cap: number): boolean {
    return Boolean(this.collStageInfo.reward?.[stageKey(type, cap)]);
  }

  hasStageToClaim(type: number): boolean {
    return albumStages(type).some(({ cap }) => this.isReached(type, cap) && !this.isClaimed(type, cap));
  }

  /** The cards of a series that the player owns. */
  getActiveNum(type: number): number {
    return albumCards(type).filter(({ mastype, sontype }) => App.tool.getUpStarGrade(mastype, sontype) > 0).length;
  }
}
