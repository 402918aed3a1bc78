import { isAllowed } from "@/activity/frame/listedActivities";
import { ActivityType } from "@/activity/model/ActivityType";
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { singleton } from "@/core/utils/singleton";
import type { RankType } from "@/social/ranks/RankType";
import type { RankRecord, RankVO } from "@/social/ranks/RankVO";
import { rankModeOf } from "@/social/ranks/rankModes";
import { areaOfStep, type PlaceArea } from "@/social/ranks/rankSteps";
import { drawsLeft, parseGuarantees } from "../shared/prizes";
import { NYUWA_LISTS, NYUWA_LUCK, nyuwaStep } from "./rules";

/** The goddess's draw and what accompanies it (`App.nyuwa`). */
export class NyuwaManager {
  static get instance(): NyuwaManager {
    return singleton(NyuwaManager);
  }

  get mainFunny(): FunnyVo | undefined {
    return (
      App.funny.getExistFunnyVoByType(ActivityType.Nyuwa) ?? App.funny.getExistFunnyVoByType(ActivityType.NyuwaCross)
    );
  }

  /** What announces the draw. */
  get readyFunny(): FunnyVo | undefined {
    return App.funny.getExistFunnyVoByType(ActivityType.NyuwaReady);
  }

  get packFunny(): FunnyVo | undefined {
    return App.funny.getExistFunnyVoByType(ActivityType.NyuwaPack);
  }

  get loginFunny(): FunnyVo | undefined {
    return App.funny.getExistFunnyVoByType(ActivityType.NyuwaLogin);
  }

  /** The tabs of the draw's screen, in order; none before it is announced. */
  get activities(): FunnyVo[] {
    const { mainFunny, readyFunny, packFunny, loginFunny } = this;
    return [mainFunny, readyFunny, loginFunny, packFunny].flatMap((activity) => activity ?? []).filter(isAllowed);
  }

  get rankType(): RankType | undefined {
    return NYUWA_LISTS[this.mainFunny?.type ?? 0];
  }

  getCurStep(): number {
    return nyuwaStep(this.mainFunny?.actData.p1 ?? 0);
  }

  /** Draws left until a great prize is certain. */
  getLastCount(): number {
    const [guarantee] = parseGuarantees(TemplateManager.getLuckTemplete(NYUWA_LUCK)?.pity);
    return guarantee ? drawsLeft(App.lottery.skgmInfo[NYUWA_LUCK], guarantee.draws, [guarantee.id]) : 0;
  }

  getRankData(): RankRecord | undefined {
    return this.rankType && App.rank.getData(this.rankType);
  }

  getRankDataByLv(place: number): RankVO | undefined {
    return this.getRankData()?.list[place - 1];
  }

  /** The places of a reward step. Who holds a step of one place is looked up by that place, not by the step. */
  getRankAreaByStep(step: number): PlaceArea {
    return areaOfStep(rankModeOf(this.rankType ?? "")?.rewards?.ends ?? [], step);
  }
}
