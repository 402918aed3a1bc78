import { App } from "@/core/App";
import type { GiftPackTemp, SkillTemp } from "@/core/config/rows";
import { canBuyWarSkill, spareSkillItems } from "@/pvp/battleground/warSkills";
import { packsInSight } from "./rules";

const PLACE = 1000;

/** What `App.lx` answers about the war. */
export const warModel = {
  /** Whether a war skill can be bought now. If not, the player is told why. */
  checkLXWarSkill: (skill: SkillTemp | undefined, cost?: number): boolean =>
    canBuyWarSkill(App.lx.lxwMapInfo, skill, cost),

  /** The skill items that are not promised to a skill in the queue. */
  getSkillItem: (): number => spareSkillItems(App.lx.lxwMapInfo),

  /** The reward packs in sight, those first that can be claimed. */
  getLingXiaoWarInduls(): GiftPackTemp[] {
    const { directBuy } = App;
    const key = (pack: GiftPackTemp) => PLACE * directBuy.getPackStage(pack) + (pack.p1 ?? 0);
    return packsInSight((pack) => directBuy.getGoodPackageStatus(pack.mastype, pack.tid)).sort(
      (a, b) => key(a) - key(b),
    );
  },
};
