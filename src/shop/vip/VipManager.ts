import { App } from "@/core/App";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { singleton } from "@/core/utils/singleton";
import { canTakeReward, gradeByExp, maxVipGrade, totalExp } from "./rules";

/** The player's VIP standing. What the player record holds is read from there, so the two never disagree. */
export class VipManager {
  readonly info = { exp: 0 };
  readonly rewards = { taken: [] as number[] };

  /** The highest grade whose coming has been celebrated. */
  celebratedGrade = 0;

  readonly getGradeByExp = gradeByExp;

  static get instance(): VipManager {
    return singleton(VipManager);
  }

  /** The grade that gates compare with. It counts on through the super-VIP grades. */
  get svipGrade(): number {
    return App.playerVo.svip;
  }

  get vipGrade(): number {
    return App.playerVo.vip;
  }

  /** The total VIP experience. */
  get svipgp(): number {
    return totalExp(this.info.exp, this.svipGrade);
  }

  get maxVipGrade(): number {
    return maxVipGrade();
  }

  get svipInfo(): { readonly allcharge: number } {
    return { allcharge: App.playerVo.allcharge ?? 0 };
  }

  getVipPreConf(): number[][] | undefined {
    return ConfigManager.instance.getDataByName(ConfigConst.VIP_PRE);
  }

  canTakeReward(grade: number): boolean {
    return canTakeReward(grade, this.svipGrade, this.rewards.taken);
  }
}
