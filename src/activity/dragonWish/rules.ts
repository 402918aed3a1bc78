import { asNumbers, asTexts } from "@/core/config/configParsers";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsMasterType, masterTypeOf } from "@/core/goods/goodsKinds";
import { type GoodsAmount, parseGoodsList } from "@/core/goods/goodsList";
import { sequence, sum } from "@/core/utils/lists";
import type { DrawCost, DrawCostTable } from "@/draw/shared/prices";
import { clamp } from "@/engine/math";

/** A full circle of draws lights all balls, and earns a wish. */
export const BALLS = 7;
/** In quick mode up to so many circles are drawn at once. */
const QUICK_CIRCLES = 10;
export const QUICK_MOST = BALLS * QUICK_CIRCLES;
const USUAL_QUICK_GRADE = 8;
export const DRAGON_STAGES = 4;

/** The VIP grade that may draw in quick mode. */
export const quickGrade = (): number =>
  Number(TemplateManager.getConfigValue("DRAGONWISH_QUICK_VIP")) || USUAL_QUICK_GRADE;

/** Whole circles cost what the table says, and the rest so much a draw. */
export function priceOfDraws(costs: DrawCostTable, draws: number): DrawCost | undefined {
  const { 1: one, [BALLS]: circle } = costs;
  if (!one || !circle) return undefined;
  return { id: one.id, count: Math.floor(draws / BALLS) * circle.count + (draws % BALLS) * one.count };
}

/** The draws that the greater button makes: a circle or, in quick mode, as many as the player can pay for. */
export function drawsAtOnce(costs: DrawCostTable, held: number, isQuick: boolean): number {
  const payable = sequence(QUICK_MOST, 1).findLast((draws) => (priceOfDraws(costs, draws)?.count ?? Infinity) <= held);
  return isQuick && payable ? payable : BALLS;
}

/** Where a player stands in the round of the balls. */
export interface BallCount {
  draws: number;
  wishes: number;
}

export const litBalls = ({ draws, wishes }: BallCount): number => (wishes > 0 ? BALLS : draws % BALLS);

/** Whether a ball flashes after a draw or a gained wish. Many draws at once that earn a wish light up all of them. */
export function ballFlashes(ball: number, before: BallCount, now: BallCount, isOneDraw: boolean): boolean {
  const hasGained = now.wishes > before.wishes;
  if (now.draws === 0 || now.draws === before.draws) return hasGained;
  return ball === (now.draws % BALLS || BALLS) || (hasGained && !isOneDraw);
}

/** The wishes that the dragon takes to grow from each stage to the next: the activity's `p4`. */
export const growthSteps = ({ p4 = "" }: { p4?: string }): number[] => asNumbers(p4);

export function dragonStage(steps: readonly number[], granted: number): number {
  return 1 + steps.filter((_, index) => granted >= sum(steps.slice(0, index + 1))).length;
}

/** The wishes that a stage still lacks before the next one; 0 when it is past. */
export function wishesToGrow(steps: readonly number[], granted: number, stage: number): number {
  const before = sum(steps.slice(0, stage - 1));
  const needed = steps[stage - 1] ?? 0;
  return needed - clamp(granted - before, 0, needed);
}

const FIRST_EVENT = 33_050;
const EVENTS = 40;

/** The trigger event whose cards a wish turns, by the edition of the activity and the dragon's stage. */
export const wishEventId = (edition: number, stage: number): number => FIRST_EVENT + 10 * (edition - 1) + stage;
export const isWishEvent = (eventId: number): boolean => eventId > FIRST_EVENT && eventId < FIRST_EVENT + EVENTS;

export interface WishPreview {
  quality: number;
  /** The preview key of its goods. */
  preId: string;
}

/** What each stage can bring, the finest first, and last the plain draws. A value that is not configured is left out. */
export function wishPreviews(edition: number): WishPreview[] {
  const names = ["DRAGONWISH_PRE", ...sequence(DRAGON_STAGES, 1).map((stage) => `DRAGONWISH_STEP${stage}`)];
  const rows = names.flatMap((name, index) => {
    const keys = TemplateManager.getConfigText(name);
    return keys ? [{ quality: index + 1, preId: asTexts(keys)[edition - 1] ?? "" }] : [];
  });
  return rows.reverse();
}

/** Drops the server, up to the first dot. */
export const nameWithoutServer = (name: string): string => name.slice(name.indexOf(".") + 1);

/** What a turned card shows as its icon, and what as an amount below it: the currency, if one of two goods is that. */
export function cardFace(award: string | undefined): { shown?: GoodsAmount; extra?: GoodsAmount } {
  const [first, second] = parseGoodsList(award);
  if (!first || !second) return { shown: first };
  return masterTypeOf(first.tid) === GoodsMasterType.Currency
    ? { shown: second, extra: first }
    : { shown: first, extra: second };
}
