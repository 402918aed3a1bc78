import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp, TaskTemp } from "@/core/config/rows";
import { DAY_SECONDS } from "@/core/time/units";
import { TaskType } from "@/guide/task/protocol";
import { taskRows } from "@/guide/task/rules";
import { DemonGoods, SIXTH_EDITION } from "./protocol";

/** The master types of its gift rows. */
export const DemonGifts = {
  Charge: 58,
  Feedback: 127,
  Packs: 131,
  SixthFeedback: 133,
  TaskTrack: 33001,
  TrialTrack: 33002,
} as const;

/** The go-to links to its pages are this and a page's number. */
export const DEMON_JUMP = 33000;

export const CAMP_REWARDS = { preKey: "404_15_", boxType: 450 } as const;

/** Where the odds of its draw are configured. Those of the sixth edition hold what grows there. */
export const demonOdds = (edition: number): string =>
  edition === SIXTH_EDITION ? "DEMON_DISPLAY_REWARD_6" : "DEMON_DISPLAY_REWARD";

/** The preview of the finest prizes. */
export const prizesOf = (edition: number): string => (edition === SIXTH_EDITION ? "demon_prizes_6" : "demon_prizes");

/** The son type of the packs that all editions sell. */
export const EVERY_EDITION = 0;

export const giftRows = (mastype: number): GiftPackTemp[] => IndulgenceGiftCate.instance.getMasTypeTempByMas(mastype);

/** What an edition sells. In the sixth no souls can be won, and so nothing costs any. */
export const packRows = (edition: number): GiftPackTemp[] =>
  giftRows(DemonGifts.Packs)
    .filter(({ sontype }) => sontype === EVERY_EDITION || sontype === edition)
    .filter(({ buytype }) => edition !== SIXTH_EDITION || buytype !== DemonGoods.soul);

/** The son type of a feedback track is its edition. */
export const feedbackRows = (mastype: number, edition: number): GiftPackTemp[] =>
  IndulgenceGiftCate.instance.getTempByMasAndsontype(mastype, edition);

/** The rewards for what is paid during an edition. */
export const chargeRows = (edition: number): GiftPackTemp[] =>
  IndulgenceGiftCate.instance.getTempByMasAndsontype(DemonGifts.Charge, edition);

/** The finished tasks that a reward of a track asks for. */
export const tasksNeeded = ({ p2 = 0 }: Pick<GiftPackTemp, "p2">): number => p2;

/** The yuan that a reward of the charge page asks for. */
export const yuanNeeded = ({ p1 = 0 }: Pick<GiftPackTemp, "p1">): number => p1;

/** The day of an edition, from 1. A day ends at midnight. */
export const dayOfEdition = (firstMidnight: number, now: number): number =>
  Math.floor((now - firstMidnight) / DAY_SECONDS) + 1;

/** A task belongs to the day in its `p1`. */
export const dayOfTask = ({ p1 = 1 }: TaskTemp): number => Number(p1);

export const displayDays = (): number[] =>
  [...new Set(taskRows(TaskType.DemonDisplay).map(dayOfTask))].sort((a, b) => a - b);
