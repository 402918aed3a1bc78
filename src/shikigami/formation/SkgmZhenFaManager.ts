import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import { SkgmType } from "../model/protocol";
import { ZhenFaState } from "./ZhenFaState";

/** `App.zhenfa`: the formations, in which cards stand that need not fight. */
export class SkgmZhenFaManager extends ZhenFaState {
  constructor() {
    super({}, (card) => App.shikigami.getStarCapByType(card));
  }

  static get instance(): SkgmZhenFaManager {
    return singleton(SkgmZhenFaManager);
  }

  /** The owned cards that stand in no formation, the strongest first. */
  getAllNoFightList(): number[] {
    const placed = new Set(this.formations().flatMap(({ sonType }) => this.getFightList(sonType)));
    return rowsOf(SkgmType.Card)
      .map(({ sonType }) => sonType)
      .filter((card) => App.shikigami.getStarByType(card) > 0 && !placed.has(card))
      .sort(App.shikigami.sortUpArr2);
  }
}
