import { countHeld } from "@/advance/shared/cardTabs";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { AT_THE_TOP, priced, refused, type Verdict } from "@/advance/shared/rules/Verdict";
import { App } from "@/core/App";
import type { TriggerEventTemp } from "@/core/config/rows";
import { sumOf } from "@/core/utils/lists";
import { singleton } from "@/core/utils/singleton";
import { isDone } from "@/pve/events/rules";
import { FairyGrowth } from "./growth/FairyGrowth";
import {
  type FindFairyRecord,
  isHarmony,
  type PuppetCandidate,
  type PuppetInfo,
  type TianJiangRecord,
} from "./protocol";
import { DirtRebirthInfo } from "./puppets/DirtRebirthInfo";
import { stepOf } from "./rules/curves";
import {
  collectableFairies,
  fairyAttrs,
  fairyFood,
  fairyRow,
  fairyRows,
  isHarmonyOpen,
  progressOf,
  starOf,
} from "./rules/fairies";
import { eventsOfGeneral, generalNodes, maxMissions } from "./rules/generals";
import { currentGhost, suitRows, suitSize } from "./rules/ghosts";
import { isIncomeFull, puppetIncome, puppetSkill, puppetSlots } from "./rules/puppets";

/** The fairies (`App.ff`): how they are found, and all that their pages hold. */
export class FindFairyManager extends FairyGrowth {
  readonly serverInfo: FindFairyRecord = {};
  readonly generalInfo: TianJiangRecord = {};
  readonly dirtRebirthInfo = new DirtRebirthInfo();

  static get instance(): FindFairyManager {
    return singleton(FindFairyManager);
  }

  /** 0 while the fairy is not gained. */
  getStarGrade(fairy: number): number {
    return starOf(this.serverInfo, fairy);
  }

  getTotalExp(fairy: number): number {
    return this.serverInfo.fairies?.[fairy]?.exp ?? 0;
  }

  getStep(fairy: number): number {
    return stepOf(this.getStarGrade(fairy));
  }

  getCap(fairy: number): number {
    return powerOf(fairyAttrs(fairy, this.getStarGrade(fairy)));
  }

  /** Only draws gain a fairy; her food raises her from there. */
  raiseVerdict(fairy: number): Verdict {
    const { maxgrade = 0, name = "" } = fairyRow(fairy) ?? {};
    const star = this.getStarGrade(fairy);
    if (star === 0) return refused("ff_23", name);
    return star < maxgrade ? priced({ tid: fairyFood(fairy), count: 1 }, countHeld) : AT_THE_TOP;
  }

  checkHarmony(fairy: number): boolean {
    return isHarmony(fairy);
  }

  get isHarmonyOpen(): boolean {
    return isHarmonyOpen(this.serverInfo);
  }

  /** The ordinary fairies that are gained, or all that are among those that draws can lead to. */
  getActiveNum(amongCollectable = false): number {
    const fairies = amongCollectable ? collectableFairies(this.serverInfo) : this.fairiesOf(false);
    return this.countGained(fairies);
  }

  getHarmongActNum(): number {
    return this.countGained(this.fairiesOf(true));
  }

  /** The ordinary or the harmony fairies. */
  fairiesOf(harmony: boolean): number[] {
    return fairyRows().flatMap(({ sonType }) => (isHarmony(sonType) === harmony ? sonType : []));
  }

  private countGained(fairies: readonly number[]): number {
    return sumOf(fairies, (fairy) => Number(this.getStarGrade(fairy) > 0));
  }

  // The draw

  /** The fairy that the draw works toward. */
  getCurDrawSub(): number {
    return this.serverInfo.cur ?? 0;
  }

  getCurDrawExp(fairy: number): number {
    return this.serverInfo.found?.[fairy] ?? 0;
  }

  getFindFairyMaxExp(fairy: number): number {
    return progressOf(fairy);
  }

  // Signing in

  getSignDay(): number {
    return this.serverInfo.days ?? 0;
  }

  get signToday(): boolean {
    return this.serverInfo.signed ?? false;
  }

  isGetVipSignReward(day: number): boolean {
    return this.serverInfo.vip?.includes(day) ?? false;
  }

  // Ghost cards

  getGhostStarGrade(card: number): number {
    return Number(this.ghosts.includes(card));
  }

  getGhostActNum(): number {
    return this.ghosts.length;
  }

  /** The suit that is next to be lit, or the last. */
  getSuitGhostSubType(): number {
    const suits = suitRows();
    const next = suits.find((suit) => suitSize(suit) > this.getGhostActNum()) ?? suits.at(-1);
    return next?.sonType ?? 0;
  }

  getCurActGhostSub(): number {
    return currentGhost(this.ghosts) ?? 0;
  }

  private get ghosts(): readonly number[] {
    return this.serverInfo.ghosts ?? [];
  }

  // The heavenly generals

  /** The missions that are left today. */
  get lastCount(): number {
    return Math.max(0, maxMissions() - (this.generalInfo.used ?? 0));
  }

  getStatusByNodeid(node: number): boolean {
    return this.generalInfo.nodes?.includes(node) ?? false;
  }

  /** The mission that a general has for the player now. */
  getCurrEventTempByNode(node: number): TriggerEventTemp | undefined {
    return eventsOfGeneral(node).find(({ id }) => {
      const record = App.triggevt.getInfoById(id);
      return record !== undefined && !isDone(record);
    });
  }

  /** The ids of each general's missions. */
  get eventDict(): Record<number, number[]> {
    return Object.fromEntries(generalNodes().map((node) => [node, eventsOfGeneral(node).map(({ id }) => id)]));
  }

  // Puppets, by the id of their slot

  checkPuppetActive(slot: number): boolean {
    return this.dirtRebirthInfo.slots[slot] !== undefined;
  }

  getPuppet(slot: number): PuppetInfo | undefined {
    return this.dirtRebirthInfo.slots[slot]?.puppet;
  }

  /** Whether its income no longer grows, since nobody has taken it. */
  checkPuppetTimeLimit(slot: number): boolean {
    return (
      this.getPuppet(slot) !== undefined && isIncomeFull(slot, this.getPuppetDrawTime(slot), App.clock.serverSecond)
    );
  }

  hasEmptyPuppet(): boolean {
    return Object.values(this.dirtRebirthInfo.slots).some(({ puppet }) => !puppet);
  }

  getPuppetDrawTime(slot: number): number {
    return this.dirtRebirthInfo.slots[slot]?.since ?? 0;
  }

  getPuppetCatchList(): readonly PuppetCandidate[] {
    return this.dirtRebirthInfo.list;
  }

  getCatchRefreshTime(): number {
    return this.dirtRebirthInfo.refreshed;
  }

  /** What a slot holds now. Unless told otherwise, it counts only once the least time has passed. */
  getPuppetGoodsCount(slot: number, needsTime = true): number {
    const { since = 0, puppet } = this.dirtRebirthInfo.slots[slot] ?? {};
    return puppet ? puppetIncome(slot, puppet.cap, since, App.clock.serverSecond, needsTime) : 0;
  }

  /** The skill grows with the number of open slots. */
  getDirtRebirthSkillId(): number {
    return puppetSkill(puppetSlots().filter(({ id }) => this.checkPuppetActive(id)).length);
  }
}
