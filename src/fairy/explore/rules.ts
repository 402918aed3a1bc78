import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { ConditionTest } from "@/core/conditions/rules";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows } from "@/core/config/configParsers";
import type { ExploreTaskTemp, TriggerEventTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, parseGoodsList, scaleGoods } from "@/core/goods/goodsList";
import { MINUTE_SECONDS } from "@/core/time/units";
import { sumOf } from "@/core/utils/lists";
import { PERCENT } from "@/core/utils/shares";
import { chainFrom, newestFrom } from "@/pve/events/chains";
import { EventType } from "@/pve/events/protocol";
import { FairyTrack } from "../finding/protocol";
import type { ExplorePlan, ExploreRun } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** By explore grade: the trigger event that is met there. */
    ADVENTURE_CHECKPOINT: number[][];
  }
}
ConfigManager.instance.define("ADVENTURE_CHECKPOINT", asNumberRows);

const PLACES = 1;
export const MOST_BODIES = 4;

/** The places, in the order in which they open. */
export const explorePlaces = (): ExploreTaskTemp[] =>
  TemplateManager.getRows("exploretasktemp")
    .filter(({ masType }) => masType === PLACES)
    .sort((a, b) => a.id - b.id);

export const explorePlace = (sonType: number): ExploreTaskTemp | undefined =>
  explorePlaces().find((place) => place.sonType === sonType);

export const isPlaceOpen = ({ openConditionType, openConditionValue }: ExploreTaskTemp, test: ConditionTest): boolean =>
  test(openConditionType, openConditionValue);

/** The bodies that can be sent, the best first. */
export const freeBodies = (isOwned: (body: number) => boolean, busy: readonly number[]): number[] =>
  rowsOf(FairyTrack.TenBodies)
    .filter(({ sonType }) => isOwned(sonType) && !busy.includes(sonType))
    .sort((a, b) => (b.qua ?? 0) - (a.qua ?? 0) || (b.sort ?? 0) - (a.sort ?? 0))
    .map(({ sonType }) => sonType);

/** One body for each idle place. The best goes to the highest place. */
export function planFor(idle: readonly ExploreTaskTemp[], free: readonly number[]): ExplorePlan {
  const highestFirst = [...idle].reverse().slice(0, free.length);
  return Object.fromEntries(highestFirst.map(({ sonType }, index) => [sonType, free.slice(index, index + 1)]));
}

const GAIN_PER_QUALITY = 5;
const PLAIN_QUALITY = 2;

/** By how many per cent a body raises what an exploration brings. */
const gainOf = (body: number): number =>
  GAIN_PER_QUALITY * Math.max(0, (rowOf(FairyTrack.TenBodies, body)?.qua ?? 0) - PLAIN_QUALITY);

export const gainOfParty = (bodies: readonly number[]): number => sumOf(bodies, gainOf);

/** @param end The server second at which the party is back; without it, what it will find at least. */
export const exploreRewards = ({ reward }: ExploreTaskTemp, bodies: readonly number[], end = 0): GoodsAmount[] =>
  scaleGoods(parseGoodsList(reward), 1 + gainOfParty(bodies) / PERCENT, end);

export const isFinished = ({ t }: ExploreRun, now: number): boolean => t <= now;

const FREE_QUICK_RUNS = 1;
const POINTS_PER_STEP = 5;
const STEP_SECONDS = 10 * MINUTE_SECONDS;

/** The points that finishing at once costs. The first of each day is free. */
export const quickCost = (secondsLeft: number, usedToday: number): number =>
  usedToday < FREE_QUICK_RUNS ? 0 : POINTS_PER_STEP * Math.ceil(secondsLeft / STEP_SECONDS);

const EXP_PER_GRADE = 20;

/** Each grade takes somewhat more experience than the last. */
export const expOfGrade = (grade: number): number => (EXP_PER_GRADE * grade * (grade + 1)) / 2;

export function gradeAt(exp: number): number {
  let grade = 0;
  while (expOfGrade(grade + 1) <= exp) grade++;
  return grade;
}

function firstEncounter(grade: number): TriggerEventTemp | undefined {
  const [id] = ConfigManager.instance.getDataByName("ADVENTURE_CHECKPOINT")?.[grade - 1] ?? [];
  return TemplateManager.getTriggEventTempById(id);
}

/** Whom the explorers meet at a grade. A story leads from one encounter to the next. */
export function encountersAt(grade: number): number[] {
  const first = firstEncounter(grade);
  if (!first) return [];
  return first.type === EventType.Story ? chainFrom(first.id) : [first.id];
}

/** The last of them that has been reached. */
export function getNewestQyEvent(grade: number, isReached: (id: number) => boolean): TriggerEventTemp | undefined {
  const first = firstEncounter(grade);
  return first?.type === EventType.Story ? newestFrom(first.id, isReached) : first;
}
