import { sequence } from "@/core/utils/lists";

/** As the last place of a step: everyone below the first place of the step. */
export const OPEN_END = 999;

/** The last place of each reward step, in order: `[1, 2, 3, 10, OPEN_END]`. */
export type StepEnds = readonly number[];

/** One place, or the first and the last one. */
export type PlaceArea = readonly number[];

/** The rewards of a list by place. Client and server read the same ones. */
export interface RankRewards {
  ends: StepEnds;
  /** Preview ids are this, "_" and the step. */
  preview: string | number;
  /** The number after "_" is the last place of the step instead. */
  byPlace?: boolean;
  /** The numbers after "_" begin after this one. */
  after?: number;
  /** With rewards that change from season to season, how many sets there are. The set's number comes before the step's. */
  seasons?: number;
}

/** The places of a step (from 1); none without steps. */
export function areaOfStep(ends: StepEnds, step: number): PlaceArea {
  if (ends.length === 0) return [];
  const first = (ends[step - 2] ?? 0) + 1;
  const last = ends[step - 1] ?? 1;
  return first === last ? [last] : [first, last];
}

/** The step that holds the place, from 1; 0 for none. */
export function stepOfPlace(ends: StepEnds, place: number): number {
  if (place < 1) return 0;
  const index = ends.findIndex((end) => place <= end || end === OPEN_END);
  return index + 1;
}

export const maxPlace = (ends: StepEnds): number => ends.at(-1) ?? 0;

export function placesOf(area: PlaceArea): number[] {
  const [first, last = first] = area;
  return first === undefined || last === undefined ? [] : sequence(last - first + 1, first);
}

/** The preview id of what a place earns, or nothing. */
export function rewardKey(rewards: RankRewards, place: number, season = 1): string | undefined {
  const { ends, preview, byPlace, after = 0, seasons } = rewards;
  const step = stepOfPlace(ends, place);
  const set = seasons ? `${preview}_${((season - 1) % seasons) + 1}` : preview;
  return step > 0 ? `${set}_${byPlace ? ends[step - 1] : after + step}` : undefined;
}
