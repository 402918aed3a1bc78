import { App } from "@/core/App";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import type { ExploreTaskTemp, TriggerEventTemp } from "@/core/config/rows";
import { singleton } from "@/core/utils/singleton";
import type { FurnaceRecord } from "@/items/refining/protocol";
import { EVENT_OPEN } from "@/pve/events/protocol";
import type { LandGodStars } from "./landGod/protocol";
import type { ExplorePlan, ExploreProgress, ExploreRun, ExploreState } from "./protocol";
import { explorePlace, explorePlaces, freeBodies, getNewestQyEvent, isPlaceOpen, MOST_BODIES, planFor } from "./rules";

/** Which of the hero's bodies explore which places, and the land god whom they bring offerings (`App.explore`). */
export class ExploreManager {
  readonly exploreInfo: ExploreState = {};
  readonly eventInfo: ExploreProgress = {};
  readonly landgod_StarInfo: LandGodStars = {};
  /** His furnace. */
  landgodInfo: FurnaceRecord = {};
  /** The places whose gains are being looked at. */
  readonly preStatus: Record<number, boolean> = {};
  /** The plan that is being made. */
  fightDir: ExplorePlan = {};

  static get instance(): ExploreManager {
    return singleton(ExploreManager);
  }

  private get runs(): readonly ExploreRun[] {
    return this.exploreInfo.tb ?? [];
  }

  getExploreGrade(): number {
    return this.eventInfo.grd_1 ?? 0;
  }

  getRun(place: number): ExploreRun | undefined {
    return this.runs.find(({ s }) => s === place);
  }

  /** 0 while nobody explores the place. */
  getEndTimeByTime(place: number): number {
    return this.getRun(place)?.t ?? 0;
  }

  getAllFightList(): number[] {
    return this.runs.flatMap(({ f }) => f);
  }

  /** The bodies that are planned already. */
  get tempFightList(): number[] {
    return Object.values(this.fightDir).flat();
  }

  /** The bodies at home, the best first, without those that are planned already. */
  getNoFightList(planned: readonly number[] = this.tempFightList): number[] {
    const isOwned = (body: number) => App.ff.getTenAvatarBySub(body) > 0;
    return freeBodies(isOwned, [...this.getAllFightList(), ...planned]);
  }

  isOpen(place: ExploreTaskTemp): boolean {
    return isPlaceOpen(place, checkReachByCondType);
  }

  /** The places to which somebody can be sent. */
  getCanExploreList(): ExploreTaskTemp[] {
    return explorePlaces().filter((place) => this.isOpen(place) && !this.getRun(place.sonType));
  }

  createExpolreDir(): void {
    this.fightDir = {};
    this.fightDir = planFor(this.getCanExploreList(), this.getNoFightList());
  }

  /** Plans as many bodies for a place as may go there. */
  setFightList(sonType: number): void {
    const place = explorePlace(sonType);
    if (!place || !this.isOpen(place) || this.getRun(sonType)) return;
    delete this.fightDir[sonType];
    const bodies = this.getNoFightList().slice(0, MOST_BODIES);
    if (bodies.length > 0) this.fightDir[sonType] = bodies;
  }

  getNewestQyEvent(grade: number): TriggerEventTemp | undefined {
    return getNewestQyEvent(grade, (id) => App.triggevt.getInfoById(id) !== undefined);
  }

  /** The latest encounter that the player has not gone through. */
  get encounter(): TriggerEventTemp | undefined {
    for (let grade = this.getExploreGrade(); grade > 0; grade--) {
      const event = this.getNewestQyEvent(grade);
      if (event && App.triggevt.getInfoById(event.id)?.state === EVENT_OPEN) return event;
    }
    return undefined;
  }

  /** 0 while that land god is not active. */
  getLandgodStarBystype(sonType: number): number {
    return this.landgod_StarInfo.stars?.[sonType] ?? 0;
  }

  /** The land god that shows; 0 before the first has come. */
  getLandgodIllStype(): number {
    return this.landgod_StarInfo.shown ?? 0;
  }
}
