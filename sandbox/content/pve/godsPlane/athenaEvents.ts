/*
 * Defines the encounters that open up as favour with Athena grows. LEVELS groups them by the grade
 * needed, and firstOf gives each level its own block of ids. The export flattens the levels into
 * event rows, and writes a config string that pairs the first id of a level with its grade.
 * Pictures are joined to events by icon name, and the one trial of strength by the condition id
 * WORTHY.
 */
import type { TriggerEventTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import { FavourGift } from "@/pve/athena/protocol";
import { EventType, eventPicture } from "@/pve/events/protocol";
import { CHAIN } from "@/pve/godsPlane/rules/events";
import type { Tone } from "../../art/color";
import { portrait } from "../../art/recipes/portrait";
import { defineContent, rowsBy } from "../../build/defineContent";
import { powerCondition } from "../powerCondition";
import { PLANE_CHAPTER } from "./plane";

const FIRST_EVENT = 32_501;
/**
 * Room for ids in one level: a 21st event would take the first id of the next level and overwrite
 * or lose a row.
 */
const EVENTS_PER_LEVEL = 20;
/**
 * The same number as FIRST_EVENT, but there is no clash, because this one is a key in the table of
 * conditions.
 */
const WORTHY = 32_501;

/**
 * Rewards are written as "tid,count" and joined with "|" when there are several.
 */
const gift = (tid: number, count: number) => `${tid},${count}`;
const jade = (count: number) => gift(Currency.point, count);

interface Level {
  /** The favour that unlocks it. */
  grade: number;
  /**
   * What p2 means depends on the type. In a quiz it is the place of the right answer in p4,
   * counted from 1, so 2 picks the second of three. In a countdown it is a time in seconds: 300
   * for the five minutes that the text promises.
   */
  events: readonly Omit<TriggerEventTemp, "id">[];
}

/** The encounters that Athena tells of. Those of a level follow one another. */
const LEVELS: readonly Level[] = [
  {
    grade: 1,
    events: [
      {
        type: EventType.Quiz,
        name: "猫头鹰之问",
        icon: "owl",
        desc: "银色的猫头鹰歪着头看你：清晨四足，正午两足，黄昏三足，是谁？",
        p4: "人|狐|龙",
        p2: 1,
        reward: `${gift(FavourGift.Olive, 5)}|${jade(30)}`,
      },
      {
        type: EventType.OnceLottery,
        name: "三只陶罐",
        icon: "amphora",
        desc: "天女的神庙前摆着三只陶罐，只许打开一只。",
        reward: `${gift(FavourGift.Olive, 8)}|${gift(FavourGift.Lyre, 1)}|${jade(40)}`,
      },
    ],
  },
  {
    grade: 5,
    events: [
      {
        type: EventType.CountDown,
        name: "织锦之约",
        icon: "loom",
        desc: "天女在织机前坐下，说这幅云锦再过五分钟便能织成。",
        p2: 300,
        reward: `${gift(FavourGift.Lyre, 2)}|${jade(40)}`,
      },
      {
        type: EventType.Quiz,
        name: "金苹果",
        icon: "apple",
        desc: "一只金苹果滚到脚边，上面刻着“赠予最……者”。缺了哪两个字？",
        p4: "智慧|美丽|勇敢",
        p2: 2,
        reward: `${gift(FavourGift.Lyre, 2)}|${jade(50)}`,
      },
    ],
  },
  {
    grade: 9,
    events: [
      {
        type: EventType.Condition,
        name: "神盾试炼",
        icon: "aegis",
        desc: "神盾悬在半空，只有足够强大的人才能将它举起。",
        fincondid: WORTHY,
        reward: `${gift(FavourGift.Crown, 1)}|${jade(80)}`,
      },
      {
        type: EventType.OnceLottery,
        name: "众神的馈赠",
        icon: "altar",
        desc: "祭坛上的三道光，是众神给天女挚友的礼物。",
        reward: `${gift(FavourGift.Crown, 1)}|${gift(FavourGift.Lyre, 5)}|${jade(100)}`,
      },
    ],
  },
];

/**
 * The keys are the icon names used by the events, so a new icon needs an entry here to get its
 * picture.
 */
const PICTURES: Record<string, [subject: string, tone: Tone]> = {
  owl: ["owl", "blue"],
  amphora: ["amphora", "orange"],
  loom: ["sewing-string", "violet"],
  apple: ["shiny-apple", "gold"],
  aegis: ["winged-shield", "cyan"],
  altar: ["star-altar", "jade"],
};

/**
 * Levels count from 0, so they start at 32501, 32521 and 32541. Moving a level in the list changes
 * the ids of its events.
 */
const firstOf = (level: number) => FIRST_EVENT + level * EVENTS_PER_LEVEL;

/**
 * Only the first event of a level gets the CHAIN node; for the others the spread of false adds
 * nothing. The config string comes out as "32501,1|32521,5|32541,9", from the same firstOf as the
 * rows, so the two cannot drift apart.
 */
export default defineContent({
  tables: {
    triggereventtemp: rowsBy(
      "id",
      LEVELS.flatMap(({ events }, level) =>
        events.map((event, place) => ({ id: firstOf(level) + place, ...(place === 0 && { node: CHAIN }), ...event })),
      ),
    ),
    triggercondtemp: { [WORTHY]: [powerCondition(PLANE_CHAPTER)] },
  },
  config: { ATHENA_EVENT_CONFIG_1: LEVELS.map(({ grade }, level) => `${firstOf(level)},${grade}`).join("|") },
  files: Object.fromEntries(Object.entries(PICTURES).map(([icon, art]) => [eventPicture(icon), portrait(...art)])),
  texts: {
    athena_8: "天女奇遇",
    athena_event_done: "已完成",
    athena_event_progress: "进度：{}/{}",
    athena_event_earlier: "先完成之前的奇遇",
  },
});
