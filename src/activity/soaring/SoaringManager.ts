import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type JumpId, TaskHelp } from "@/core/links/TaskHelp";
import { singleton } from "@/core/utils/singleton";
import type { RankRecord, RankVO } from "@/social/ranks/RankVO";
import { activityRedPoint } from "../frame/activityRedPoint";
import { isAllowed } from "../frame/listedActivities";
import { ActivityType } from "../model/ActivityType";
import { SOARING_PAGES } from "../model/activityTraits";
import type { FunnyVo } from "../model/FunnyVo";
import { SOARING_LISTS } from "./rules";

const TABS = [...SOARING_PAGES, ActivityType.Pass1];

/** The soaring race and what accompanies it (`App.soaring`). */
export class SoaringManager {
  static get instance(): SoaringManager {
    return singleton(SoaringManager);
  }

  /** The tabs of the race; none without one. Its button, its red dot and its frame all read this list. */
  get activities(): FunnyVo[] {
    if (!App.funny.getSoaringVo()) return [];
    return TABS.flatMap((type) => App.funny.getExistFunnyVoByType(type) ?? []).filter(isAllowed);
  }

  get hasRedPoint(): boolean {
    return this.activities.some(activityRedPoint);
  }

  getRankData(): RankRecord | undefined {
    const race = App.funny.getSoaringVo();
    return race && App.rank.getData(SOARING_LISTS[race.type] ?? "");
  }

  getRankDataByLv(place: number): RankVO | undefined {
    return this.getRankData()?.list[place - 1];
  }

  /** A member of `SoaringKind`; 0 without a race. */
  getCurRankType(): number {
    return Number(App.funny.getSoaringVo()?.p4 ?? 0);
  }

  /** Leads to where the race's goods are used, if anything does. */
  get link(): JumpId | undefined {
    return TemplateManager.getGoodsTempsById(App.funny.getSoaringVo()?.p1 ?? 0)?.fucjumpid || undefined;
  }

  follow(): void {
    if (this.link) TaskHelp.skip(this.link);
  }
}
