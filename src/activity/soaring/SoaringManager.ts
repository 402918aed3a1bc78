import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type JumpId, TaskHelp } from "@/core/links/TaskHelp";
import { singleton } from "@/core/utils/singleton";
import { isAllowed } from "../frame/listedActivities";
import { ActivityType } from "../model/ActivityType";
import { SOARING_PAGES } from "../model/activityTraits";
import type { FunnyVo } from "../model/FunnyVo";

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

  /** What the player has scored in the race, also before anybody has asked for its ranking list. */
  get ownScore(): number {
    return App.funny.getExistFunnyVoByType(ActivityType.SoaringSteps)?.actData.p1 ?? 0;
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
