import { numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { UpgradeTemp } from "@/core/config/rows";
import { ComConst } from "@/core/utils/ComConst";
import { sumOf } from "@/core/utils/lists";
import type { BeastRecord } from "../model/protocol";

/** The guardian beast, and the skins of the four gods, in the upgrade table. */
export const BEAST_TYPE = 410;
export const SKIN_TYPE = 413;

export const BEAST_EXP = 124900001;
/** Whatever a member gains of it goes into the band's pool for the skins. */
export const SKIN_POINT = 124900002;
/** A second of time for the beast's furnace. */
export const BEAST_SPEED_UP = 125800001;

/** What the beast and its skins do for every member, as the first field of each entry of `p8`. */
export const BeastEffect = { DrawPrice: 1, Merit: 2 } as const;

export const beastRow = (): UpgradeTemp | undefined => rowOf(BEAST_TYPE, 1);
export const skinRow = (skin: number): UpgradeTemp | undefined => rowOf(SKIN_TYPE, skin);
export const skinRows = (): UpgradeTemp[] => rowsOf(SKIN_TYPE);

/** The experience items that reaching a grade takes: `p1` for the first, and `p2` more for each further one. */
export const getBattleTeamEudemonUpExp = (grade: number, { p1 = 0, p2 = 0 }: UpgradeTemp): number =>
  Number(p1) + (grade - 1) * Number(p2);

export interface BeastLine {
  effect: number;
  base: number;
  step: number;
}

/** One entry for each line of the row's `desc`. */
export function beastLines({ p8 }: UpgradeTemp): BeastLine[] {
  const entries = p8 ? String(p8).split(ComConst.SPL1) : [];
  return entries.map((entry) => {
    const [effect = 0, base = 0, step = 0] = entry.split("_").map(Number);
    return { effect, base, step };
  });
}

/** In thousandths. */
export const lineValue = ({ base, step }: BeastLine, grade: number): number => (grade === 0 ? 0 : base + grade * step);

/** The star of a skin; 0 once its time has passed. */
export function skinStar({ ext }: BeastRecord, skin: number, now: number): number {
  const held = ext?.[skin];
  return held && held.e > now ? held.s : 0;
}

/** The skin that shows; 0 for the beast's own look. */
export const wornSkin = (beast: BeastRecord, now: number): number =>
  beast.ggs && skinStar(beast, beast.ggs, now) > 0 ? beast.ggs : 0;

/** The share that the beast and its skins add to an effect. A price falls only for the draws that the row's `p7` lists. */
export function beastBonus(beast: BeastRecord, now: number, effect: number, drawType?: number): number {
  const held: [UpgradeTemp | undefined, number][] = [
    [beastRow(), beast.grade ?? 0],
    ...skinRows().map((row): [UpgradeTemp, number] => [row, skinStar(beast, row.sonType, now)]),
  ];
  const thousandths = sumOf(held, ([row, grade]) => {
    if (!row || (drawType !== undefined && !numbersOf(row.p7).includes(drawType))) return 0;
    return sumOf(
      beastLines(row).filter((line) => line.effect === effect),
      (line) => lineValue(line, grade),
    );
  });
  return thousandths / 1000;
}

/** How many days each star keeps a skin. */
export const skinDays = ({ p1 = 0 }: UpgradeTemp): number => Number(p1);

/** The reward of a grade; `p6` of the beast's row begins its key. */
export const gradeRewardKey = (grade: number): string => `${beastRow()?.p6}_${grade}`;

/** The points that the next star of a skin takes. */
export const starCost = ({ cost }: UpgradeTemp): number => numbersOf(cost)[1] ?? 0;

export const canLightStar = (beast: BeastRecord, row: UpgradeTemp, now: number): boolean =>
  !row.hide && skinStar(beast, row.sonType, now) < row.maxgrade && (beast.sic ?? 0) >= starCost(row);

export const BEAST_JUMP = 32101;
