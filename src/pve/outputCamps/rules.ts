import { numbersOf } from "@/advance/shared/rules/upgradeRows";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumber } from "@/core/config/configParsers";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, mergeGoods } from "@/core/goods/goodsList";
import { sumOf } from "@/core/utils/lists";
import { piecesBetween } from "@/core/utils/piecesBetween";
import { PER_MILLE } from "@/core/utils/shares";
import { clamp } from "@/engine/math";
import type { CampTemp } from "../campaign/camps";
import { templatePower } from "../modes/floors/rules";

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

export const CampState = { Locked: 0, Cleared: 1, Open: 2 } as const;

/** What the server keeps of such camps, by camp id. */
export interface CampProgress {
  /** The floors behind the player. */
  floors: Record<number, number>;
  /** When the output was last collected, in server seconds. It begins when a camp is cleared. */
  off: Record<number, number>;
  /** The floors won today where a camp limits them. */
  used: Record<number, number>;
}

export const noProgress = (): CampProgress => ({ floors: {}, off: {}, used: {} });

export const areaOf = ({ sp1 }: CampTemp): number => Number(sp1);

export const floorsOf = ({ sp2 }: CampTemp): number => Number(sp2 ?? 0);

/** The preview key of what a floor gives. */
export const floorKey = ({ pre }: CampTemp, floor: number): string => `${pre}_${floor}`;

/** The preview key of what a camp is known for. */
export const showcaseKey = (camp: CampTemp): string => floorKey(camp, floorsOf(camp));

/** The output grows each time after so many seconds. */
export const cycleOf = ({ sp8 }: CampTemp): number => numbersOf(sp8)[0] ?? 0;

/** It grows for so many seconds at most. */
export const longestOf = ({ sp8 }: CampTemp): number => numbersOf(sp8)[1] ?? 0;

export const sweepFloor = (): number => ConfigManager.instance.getDataByName("GSE_SWEEP_FLOOR") || NEVER_SWEPT;

/** Whether a player of this power need not fight on the floor. */
export function canSweep(camp: CampTemp, floor: number, power: number): boolean {
  const times = ConfigManager.instance.getDataByName("CHALLENGE_KO_CAP") ?? 1;
  return floor <= floorsOf(camp) && floor >= sweepFloor() && power >= times * templatePower(camp, floor);
}

/** A player's camps of one type, as the record tells them. The client and the server read it by the same rules. */
export class OutputCamps {
  constructor(
    private readonly type: number,
    readonly expeditionInfo: CampProgress,
    private readonly second: () => number,
  ) {}

  /** In their order. */
  campsOfArea(area: number): CampTemp[] {
    return TemplateManager.getRows("camptemp").filter((camp) => camp.type === this.type && areaOf(camp) === area);
  }

  /** The floors behind the player. */
  getCampFloor({ tid }: CampTemp): number {
    return this.expeditionInfo.floors[tid] ?? 0;
  }

  /** The floors of an area that are behind the player. */
  getChallengeCampPro(area: number): number {
    return sumOf(this.campsOfArea(area), (camp) => this.getCampFloor(camp));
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
    const camps = this.campsOfArea(areaOf(camp));
    return camps[camps.findIndex(({ tid }) => tid === camp.tid) - 1];
  }

  /** Endless for a camp without a limit. */
  getChallengeCount({ tid, sp3 }: CampTemp): number {
    const limit = Number(sp3 ?? 0);
    return limit > 0 ? Math.max(0, limit - (this.expeditionInfo.used[tid] ?? 0)) : Number.POSITIVE_INFINITY;
  }

  /** Whether the next floor can be fought for now. */
  canFight(camp: CampTemp): boolean {
    return this.getCampFinishState(camp, this.getPreCamp(camp)) === CampState.Open && this.getChallengeCount(camp) > 0;
  }

  /** The power that the next floor asks for; the last one stays. */
  getCampRecommendCap(camp: CampTemp): number {
    return templatePower(camp, Math.min(this.getCampFloor(camp) + 1, floorsOf(camp)));
  }

  getOffReceiveTime(campId: number): number {
    return this.expeditionInfo.off[campId] ?? 0;
  }

  /** The seconds for which the output has piled up. */
  getGatheredTime(camp: CampTemp): number {
    const since = this.getOffReceiveTime(camp.tid);
    return since > 0 ? clamp(this.second() - since, 0, longestOf(camp)) : 0;
  }

  /** What has piled up of one of a camp's goods, by its place in `sp7`. */
  getGoodsCount(camp: CampTemp, place: number): number {
    const cycle = cycleOf(camp);
    if (cycle === 0) return 0;
    const first = Math.floor(this.getOffReceiveTime(camp.tid) / cycle);
    const cycles = Math.floor(this.getGatheredTime(camp) / cycle);
    return piecesBetween(first, first + cycles, this.raised(camp, place), PER_MILLE);
  }

  outputPerCycle(camp: CampTemp, place: number): number {
    return Math.floor(this.raised(camp, place) / PER_MILLE);
  }

  getFinishCampNum(area: number): number {
    return this.campsOfArea(area).filter((camp) => this.isCleared(camp)).length;
  }

  /** The camps that put something out. The first one always counts, so that its output can be shown early. */
  campsWithOutput(area: number): CampTemp[] {
    return this.campsOfArea(area).filter((camp, index) => index === 0 || this.isCleared(camp));
  }

  /** Whether the output of a cleared camp has grown since it was collected. */
  isOutputDue(area: number): boolean {
    return this.campsOfArea(area).some(
      (camp) => this.isCleared(camp) && this.second() >= this.getOffReceiveTime(camp.tid) + cycleOf(camp),
    );
  }

  /** Hook: by how much the output is raised, in per mille. */
  protected get bonus(): number {
    return 0;
  }

  /** A cycle's output, in thousandths of a piece: most are so few that a bonus comes to less than one. */
  private raised({ sp6 }: CampTemp, place: number): number {
    return (numbersOf(sp6)[place] ?? 0) * (PER_MILLE + this.bonus);
  }
}

/** What these camps put out, one entry for each goods. `countOf` tells the amount by camp and place. */
export const outputOf = (
  camps: readonly CampTemp[],
  countOf: (camp: CampTemp, place: number) => number,
): GoodsAmount[] =>
  mergeGoods(camps.flatMap((camp) => numbersOf(camp.sp7).map((tid, place) => ({ tid, count: countOf(camp, place) }))));
