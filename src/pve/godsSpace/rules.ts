import { numbersOf } from "@/advance/shared/rules/upgradeRows";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumber } from "@/core/config/configParsers";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, mergeGoods } from "@/core/goods/goodsList";
import { clamp } from "@/engine/math";
import { type CampTemp, CampType } from "../campaign/camps";
import { templatePower } from "../modes/floors/rules";
import type { Expedition } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The first floor that can be cleared by power alone. */
    GSE_SWEEP_FLOOR: number;
    /** How many times a floor's power that takes. */
    CHALLENGE_KO_CAP: number;
  }
}
ConfigManager.instance.define("GSE_SWEEP_FLOOR", asNumber);
ConfigManager.instance.define("CHALLENGE_KO_CAP", asNumber);

const NEVER_SWEPT = 9999;
/** The output piles up for so many cycles. */
const MOST_CYCLES = 24;
const LOOKS_PER_CAMP = 5;

export const CampState = { Locked: 0, Cleared: 1, Open: 2 } as const;

export const emptyExpedition = (): Expedition => ({ floors: {}, off: {}, used: {} });

/** In their order. */
export const campsOfArea = (area: number): CampTemp[] =>
  TemplateManager.getRows("camptemp").filter(({ type, sp1 }) => type === CampType.GodsSpace && Number(sp1) === area);

export const floorsOf = ({ sp2 }: CampTemp): number => Number(sp2 ?? 0);

/** The floor whose guard stands here: each camp begins with others. */
export const lookOf = ({ chapter = 1 }: CampTemp, floor: number): number => (chapter - 1) * LOOKS_PER_CAMP + floor;

/** The preview key of what a floor gives. */
export const floorKey = ({ sp1, chapter }: CampTemp, floor: number): string => `512_${sp1}_${chapter}_${floor}`;

/** The preview key of what a camp is known for. */
export const showcaseKey = ({ sp1, sp4 }: CampTemp): string => `512_${sp1}_${sp4}`;

export const cycleOf = ({ sp8 }: CampTemp): number => numbersOf(sp8)[0] ?? 0;

export const sweepFloor = (): number => ConfigManager.instance.getDataByName("GSE_SWEEP_FLOOR") || NEVER_SWEPT;

/** Whether a player of this power need not fight on the floor. */
export function canSweep(camp: CampTemp, floor: number, power: number): boolean {
  const times = ConfigManager.instance.getDataByName("CHALLENGE_KO_CAP") ?? 1;
  return floor <= floorsOf(camp) && floor >= sweepFloor() && power >= times * templatePower(camp, floor);
}

/** A player's camps, as the record tells them. The client and the server read it by the same rules. */
export class SpaceCamps {
  constructor(
    readonly expeditionInfo: Expedition,
    private readonly second: () => number,
  ) {}

  /** The floors behind the player. */
  getCampFloor({ tid }: CampTemp): number {
    return this.expeditionInfo.floors[tid] ?? 0;
  }

  isCleared(camp: CampTemp): boolean {
    return this.getCampFloor(camp) >= floorsOf(camp);
  }

  /** A `CampState`. Each camp opens behind the one before it. */
  getCampFinishState(camp: CampTemp, before: CampTemp | undefined): number {
    if (this.isCleared(camp)) return CampState.Cleared;
    return !before || this.isCleared(before) ? CampState.Open : CampState.Locked;
  }

  getPreCamp(camp: CampTemp): CampTemp | undefined {
    const camps = campsOfArea(Number(camp.sp1));
    return camps[camps.findIndex(({ tid }) => tid === camp.tid) - 1];
  }

  /** Endless for a camp without a limit. */
  getChallengeCount({ tid, sp3 }: CampTemp): number {
    const limit = Number(sp3 ?? 0);
    return limit > 0 ? Math.max(0, limit - (this.expeditionInfo.used[tid] ?? 0)) : Number.POSITIVE_INFINITY;
  }

  /** The power that the next floor asks for; the last one stays. */
  getCampRecommendCap(camp: CampTemp): number {
    return templatePower(camp, Math.min(this.getCampFloor(camp) + 1, floorsOf(camp)));
  }

  getOffReceiveTime(campId: number): number {
    return this.expeditionInfo.off[campId] ?? 0;
  }

  /** The whole cycles since the output was collected. */
  getCycles(camp: CampTemp): number {
    const since = this.getOffReceiveTime(camp.tid);
    const cycle = cycleOf(camp);
    return since > 0 && cycle > 0 ? clamp(Math.floor((this.second() - since) / cycle), 0, MOST_CYCLES) : 0;
  }

  /** What has piled up of one of a camp's goods, by its place in `sp7`. */
  getGoodsCount(camp: CampTemp, place: number): number {
    return this.getCycles(camp) * (numbersOf(camp.sp6)[place] ?? 0);
  }

  getFinishCampNum(area: number): number {
    return campsOfArea(area).filter((camp) => this.isCleared(camp)).length;
  }
}

/** The camps of an area that put something out. The first one always counts, so that its output can be shown early. */
export const campsWithOutput = (camps: SpaceCamps, area: number): CampTemp[] =>
  campsOfArea(area).filter((camp, index) => index === 0 || camps.isCleared(camp));

/** What these camps put out, one entry for each goods. `countOf` tells the amount by camp and place. */
export const outputOf = (
  camps: readonly CampTemp[],
  countOf: (camp: CampTemp, place: number) => number,
): GoodsAmount[] =>
  mergeGoods(camps.flatMap((camp) => numbersOf(camp.sp7).map((tid, place) => ({ tid, count: countOf(camp, place) }))));

export const outputPerCycle = ({ sp6 }: CampTemp, place: number): number => numbersOf(sp6)[place] ?? 0;
