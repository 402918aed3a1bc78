import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { PrivilegeTemp, TriggerEventTemp, UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { ORDINARY_STAGES, rebirthRow, shownRebirth } from "@/core/player/rebirth";
import { Language } from "@/core/text/Language";
import { groupBy } from "@/core/utils/lists";
import { singleton } from "@/core/utils/singleton";
import { isDone } from "@/pve/events/rules";
import { HouseCards } from "./HouseCards";
import { type FairyRecord, type HouseRecord, type RootRecord, type SpiritRoot, TurnupPrivilege } from "./protocol";
import { eventsOfFairy, maxSearches, SEARCHES_PER_KEEPSAKE } from "./rules/fairies";
import { getNextZhuanGrade, godPowerAt, litPointsOf, stageOf } from "./rules/rebirth";
import { isBreakAllowed, SLEEPING_ROOT } from "./rules/roots";
import { spiritRows } from "./rules/spirits";

/** The hero's own growth (`App.turnup`): rebirth, houses, spirit roots, star spirits and the search for fairies. */
export class TurnupManager extends HouseCards {
  readonly thouseFightInfo: HouseRecord = {};
  readonly linggenInfo: RootRecord = {};
  readonly searchFairyInfo: FairyRecord = {};
  /** Whether the small states have arrived, after which finished achievements announce themselves. */
  hasReciveData = false;
  taskClickInfo: unknown;

  private conditionRows: Readonly<Record<number, PrivilegeTemp[]>> | undefined;

  static get instance(): TurnupManager {
    return singleton(TurnupManager);
  }

  // Rebirth

  /** The number of the stage that a rebirth grade belongs to. */
  getZhuanGrade(grade: number): number {
    return stageOf(rebirthRow(shownRebirth(grade)));
  }

  /** The stage of a rebirth grade in words; the peak stages are counted from 1 again. */
  getZhuanDesc(grade: number): string {
    const stage = this.getZhuanGrade(grade);
    return stage > ORDINARY_STAGES
      ? Language.getString("turnup_peak", stage - ORDINARY_STAGES)
      : Language.getString("turnup_stage", stage);
  }

  /** Undefined in the last stage. */
  getNextZhuanGrade(grade: number): number | undefined {
    return getNextZhuanGrade(grade);
  }

  getNextZhuanTemp(grade: number): UpgradeTemp | undefined {
    const next = getNextZhuanGrade(grade);
    return next === undefined ? undefined : rebirthRow(next);
  }

  getRebirthStr(grade: number): string {
    const stage = this.getZhuanGrade(grade);
    return String(stage > ORDINARY_STAGES ? stage - ORDINARY_STAGES : stage);
  }

  /** The stage and the step within it, or that there has been no rebirth. */
  getTurnupStepByGrade(grade: number): string {
    const row = rebirthRow(grade);
    return grade > 0
      ? Language.getString("turnup_step", this.getZhuanDesc(grade), litPointsOf(row))
      : (row?.desc ?? "");
  }

  /** The grade of god power at a rebirth grade, by default the player's. */
  getCurShenShiGrade(grade = App.player.revolveLifeInfo.grade): number {
    return godPowerAt(grade);
  }

  /** The rows that ask for this type of condition, the easiest first. */
  getTpTempListByType(type: number): readonly PrivilegeTemp[] {
    this.conditionRows ??= groupBy(
      [...(PrivilegeTempCate.instance.getMasTypeTempByMas(TurnupPrivilege.Conditions) ?? [])].sort(this.turnupSort),
      ({ condictionType }) => condictionType,
    );
    return this.conditionRows[type] ?? [];
  }

  readonly turnupSort = (a: PrivilegeTemp, b: PrivilegeTemp): number =>
    (a.condictionValue ?? 0) - (b.condictionValue ?? 0);

  // Spirit roots

  getRoot(root: number): SpiritRoot {
    return this.linggenInfo.roots?.[root] ?? SLEEPING_ROOT;
  }

  getLinggenGradeByStype(root: number): number {
    return this.getRoot(root).grade;
  }

  getLinggenStepByStype(root: number): number {
    return this.getRoot(root).step;
  }

  getLinggenStarByStype(root: number): number {
    return this.getRoot(root).star;
  }

  checkBreakCond(root: number): boolean {
    return isBreakAllowed(root, this.getRoot(root), checkReachByCondType);
  }

  // Star spirits

  /** 0 until its first copy is found. */
  getXingLingGrade(spirit: number): number {
    return this.thouseFightInfo.xl?.[spirit] ?? 0;
  }

  getAllActiveXLTemp(): UpgradeTemp[] | undefined {
    const active = spiritRows().filter(({ sonType }) => this.getXingLingGrade(sonType) > 0);
    return active.length > 0 ? active : undefined;
  }

  /** What a star spirit gives at a grade. */
  getDescByTemp(spirit: UpgradeTemp | undefined, grade: number): string {
    const { skillid, attrext, attrid, masType, sonType } = spirit ?? {};
    if (skillid) return TemplateManager.getSkillTempById(skillid + grade)?.desc ?? "";
    if (attrext) {
      return App.player.getGrowthRecordByTemp(TemplateManager.getAttriTempsById(attrext + grade), masType, sonType);
    }
    if (!attrid) return "";
    const lines = AttributeUtil.getAttrArrByTemp(AttributeUtil.getAttrTempByAttrId(attrid + 1, grade));
    return AttributeUtil.addColor(lines.join("\n")) ?? "";
  }

  // The search for fairies

  /** The searches that are left today. */
  get lastCount(): number {
    return Math.max(0, maxSearches() - (this.searchFairyInfo.used ?? 0));
  }

  getStatusByNodeid(node: number): boolean {
    return this.searchFairyInfo.nodes?.[node] !== undefined;
  }

  /** The searches of a node towards the fairy's next keepsake. */
  getProgressByNodeid(node: number): number {
    return (this.searchFairyInfo.nodes?.[node] ?? 0) % SEARCHES_PER_KEEPSAKE;
  }

  /** What a search of the node would lead to now. */
  getCurrEventTempByNode(node: number): TriggerEventTemp | undefined {
    return eventsOfFairy(node).find(({ id }) => {
      const record = App.triggevt.getInfoById(id);
      return record !== undefined && !isDone(record);
    });
  }

  /** The events of each node. */
  get eventDict(): Record<number, TriggerEventTemp[]> {
    const nodes = PrivilegeTempCate.instance.getAllSontype(TurnupPrivilege.Fairy) ?? [];
    return Object.fromEntries(nodes.map((node) => [node, eventsOfFairy(node)]));
  }
}
