import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { PrivilegeTemp } from "@/core/config/rows";
import { type GoodsAmount, mergeGoods, parseGoodsList, previewGoods } from "@/core/goods/goodsList";
import type { CampTemp } from "@/pve/campaign/camps";
import { canKnockOut, templatePower } from "@/pve/modes/floors/rules";

/** Where the rewards of an event's camp stand. */
export interface CampRewards {
  /** The preview keys of its floors are this and the floor. */
  preKey: string;
  /** The master type of the privilege rows with its great rewards, a son type for each edition. */
  boxType: number;
}

/** A great reward, which comes with that of a certain floor. */
export interface FloorBox {
  floor: number;
  goods: GoodsAmount[];
}

export const floorsOf = ({ sp2 }: Pick<CampTemp, "sp2">): number => Number(sp2 ?? 0);

/** The floor to be fought next; the last one stays. */
export const floorShown = (camp: CampTemp, cleared: number): number => Math.min(floorsOf(camp), cleared + 1);

const toBox = ({ condictionValue: floor = 0, p5 }: PrivilegeTemp): FloorBox => ({ floor, goods: parseGoodsList(p5) });

export const floorBoxes = ({ boxType }: CampRewards, { chapter = 1 }: CampTemp): FloorBox[] =>
  PrivilegeTempCate.instance.getTempByMasAndSonType(boxType, chapter).map(toBox);

export function floorGoods(rewards: CampRewards, camp: CampTemp, floor: number): GoodsAmount[] {
  const box = floorBoxes(rewards, camp).find((entry) => entry.floor === floor);
  return mergeGoods([...previewGoods(`${rewards.preKey}${floor}`), ...(box?.goods ?? [])]);
}

export interface Sweeper {
  svip: number;
  power: number;
  /** The share of the power that counts, in per mille; 0 while nobody may sweep by power. */
  rate: number;
}

/** Whether the next floor falls without a fight. A VIP grade suffices, whatever the power. */
export function canSweepFloor(camp: CampTemp, cleared: number, { svip, power, rate }: Sweeper): boolean {
  if (cleared >= floorsOf(camp)) return false;
  if (svip >= Number(camp.sp3)) return true;
  const needed = templatePower(camp, cleared + 1);
  return needed > 0 && canKnockOut(power, rate, needed);
}
