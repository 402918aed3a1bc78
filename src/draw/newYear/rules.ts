import { floorsOf } from "@/activity/editions/rules";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { clamp } from "@/engine/math";
import { TaskType } from "@/guide/task/protocol";
import { taskRows } from "@/guide/task/rules";
import type { CampTemp } from "@/pve/campaign/camps";

/** The master types of its gift rows. Their `p2` is the count that brings a reward. */
export const NewYearGifts = { Trial: 115, Draws: 116, Kills: 117, Shop: 33161 } as const;

export const HuntGoods = { firecracker: 310701002 } as const;

export const CAMP_REWARDS = { preKey: "404_3_", boxType: 507 } as const;

/** The model of the year beast. */
export const YEAR_BEAST = "year_beast";

/** The preview key of the opening gift. */
export const OPENING_GIFT = "new_year_gift";

export const giftRows = (mastype: number): GiftPackTemp[] => IndulgenceGiftCate.instance.getMasTypeTempByMas(mastype);

/** The count that a reward asks for. */
export const needOf = ({ p2 = 0 }: Pick<GiftPackTemp, "p2">): number => p2;

/** The trial is over once every task of it has been claimed. */
export const isTrialFinished = (finished: number): boolean => finished >= taskRows(TaskType.NewYearTrial).length;

export const areFloorsLeft = (camp: CampTemp | undefined, cleared: number): boolean =>
  camp !== undefined && cleared < floorsOf(camp);

const FULL = 100;

/** The shares of a bar: the way to the first reward, from there to the last, and beyond. */
interface Stretches {
  first: number;
  between: number;
  beyond: number;
}
const DRAW_BAR: Stretches = { first: 23, between: 69, beyond: 8 };
const KILL_BAR: Stretches = { first: 15, between: 85, beyond: 0 };

/** How far a count has filled the bar, in per cent. With a single threshold it is full once that is reached. */
function fillOf(count: number, needs: readonly number[], { first, between, beyond }: Stretches): number {
  if (needs.length === 0) return 0;
  const [min, max] = [Math.min(...needs), Math.max(...needs)];
  if (count < min) return Math.floor((count / min) * first);
  if (min === max) return FULL;
  if (count <= max) return first + ((count - min) / (max - min)) * between;
  return clamp(first + between + Math.floor(((count - max) / min) * beyond), 0, FULL);
}

export const drawBar = (count: number, needs: readonly number[]): number => Math.floor(fillOf(count, needs, DRAW_BAR));
export const killBar = (count: number, needs: readonly number[]): number => fillOf(count, needs, KILL_BAR);

export const BOSS_LIFE = 100;

/** The go-to links to its pages, in the order of their tabs; and to the tasks that pay for its draws. */
export const NEW_YEAR_JUMP = 33161;
export const NEW_YEAR_TASKS_JUMP = 33168;
