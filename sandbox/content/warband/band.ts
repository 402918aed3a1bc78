/*
 * Defines the war band: its switches, badges, grades, deeds, season prizes, costs and texts.
 * Badges and grades go into a shared RowBook, rows and pictures alike, before its content is
 * exported. Deeds become task rows, and each points by key to a prize box in previewtemp. Most ids
 * are derived from positions in the lists, so the order of those lists is part of the data.
 */
import type { TaskTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { TaskType } from "@/guide/task/protocol";
import { BandDeed } from "@/warband/model/news";
import { BADGE_TYPE, BAND_PACKS_JUMP, BandSwitch, GRADE_TYPE, ISLE_LINK, SEASON_REWARDS } from "@/warband/model/rules";
import { RowBook } from "../advance/shared/RowBook";
import type { Tone } from "../art/color";
import { fruitMountain } from "../art/emblems";
import { badge } from "../art/recipes/badge";
import { medallion } from "../art/recipes/medallion";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { inOrder } from "../core/inOrder";
import { allOf, atChapter, atVip, onServerDay } from "../core/privilegeRows";
import { points, prize, speedUp, spirits, whetstones } from "../guide/daily/prizes";
import { mailTexts } from "../social/mail/mailTexts";
import { BAND_CHAPTER } from "./chapters";

const SEASON_DAYS = 14;
/** So many of the merits of a grade lie between it and the next. */
const MERIT_STEP = 150;
/**
 * Bounds the loop that writes the grade rows. The grades in UNLOCKED and BADGES are listed by
 * hand, and an entry above this number would not appear in any grade's row.
 */
const TOP_GRADE = 10;
/**
 * The twelve deeds take consecutive ids from here, 732101 to 732112.
 */
const FIRST_DEED = 732_101;

/**
 * Five of the six switches wait for the band's chapter. The season does not: it goes by the
 * server's day or the VIP level.
 */
const functions = defineFunctions([
  {
    id: BandSwitch.Band,
    name: "战队",
    opens: atChapter(BAND_CHAPTER),
    preview: { desc: "四人结队，共赴征途", art: medallion("rally-the-troops", "", { size: 120, tone: "red" }) },
  },
  { id: BandSwitch.Story, name: "战队缘起", opens: atChapter(BAND_CHAPTER) },
  { id: BandSwitch.Opening, name: "战队开启", opens: atChapter(BAND_CHAPTER) },
  // Nobody is ready for a season on a server's first day, except those who have bought their way there.
  { id: BandSwitch.Season, name: "战队赛季", opens: { anyOf: [allOf(onServerDay(2)), allOf(atVip(5))] } },
  { id: BandSwitch.Packs, name: "战队礼包", opens: atChapter(BAND_CHAPTER) },
  { id: BandSwitch.Stages, name: "战队阶段奖励", opens: atChapter(BAND_CHAPTER) },
]);

/**
 * The position gives the badge its sonType, from 1, and that names its picture too. Inserting a
 * row in the middle would renumber the badges after it.
 */
const BADGES: readonly [name: string, subject: string, tone: Tone, grade: number][] = [
  ["同袍", "sword-clash", "silver", 0],
  ["苍狼", "wolf-head", "blue", 2],
  ["白羽", "feathered-wing", "cyan", 3],
  ["青龙", "dragon-head", "jade", 5],
  ["猛虎", "tiger-head", "orange", 7],
  ["天炎", "flame", "red", 9],
];

const book = new RowBook();
for (const [index, [name, subject, tone, grade]] of BADGES.entries()) {
  const sonType = index + 1;
  // Ties the badge to a grade of the band: p1 is the grade and p3 the type of the grade rows
  // written below.
  const condition = { p1: grade, p2: 113, p3: GRADE_TYPE };
  // Quality climbs with the position from 2 and is capped at 6, so the last two badges, at 6 and 7
  // before the cap, share the top quality.
  book.addRow({ masType: BADGE_TYPE, sonType, name, maxgrade: 1, qua: Math.min(6, 2 + index), ...condition });
  book.files[IconManager.getBattleTeamBadge(sonType)] = badge(subject, tone, { shape: "hexagon", size: 110 });
}
/** What else the grades unlock, by its picture, and where that is. */
const UNLOCKED: Readonly<Record<number, string>> = {
  1: `isle,${ISLE_LINK}`,
  ...Object.fromEntries([4, 6, 8, 10].map((grade) => [grade, `packs,${BAND_PACKS_JUMP}`])),
};
// The names "isle" and "packs" must match the first part of the entries in UNLOCKED, as the
// pictures are filed under them.
book.files[IconManager.getBattleTeamBadge("isle")] = medallion(fruitMountain, "", { size: 110, tone: "cyan" });
book.files[IconManager.getBattleTeamBadge("packs")] = medallion("swap-bag", "", { size: 110, tone: "orange" });
for (let grade = 1; grade <= TOP_GRADE; grade++) {
  // Lists the badges that this very grade unlocks, by sonType. The first badge has grade 0, which
  // the loop does not reach, so no grade announces it.
  const badges = BADGES.flatMap(([, , , from], index) => (from === grade ? [index + 1] : []));
  // Grades without an entry in UNLOCKED give undefined, which the filter drops. Badge numbers
  // start at 1, so none of them is lost as falsy. Grade 5 yields "4", and grade 4 yields only the
  // packs entry.
  const unlocked = [...badges, UNLOCKED[grade]].filter(Boolean);
  // The total needed from the start, not the step from the grade before: 0 for grade 1, 300 for
  // grade 2, 900 for grade 3 and 13500 for grade 10. Each step is 300 larger than the last.
  const needgp = MERIT_STEP * (grade - 1) * grade;
  book.addRow({ masType: GRADE_TYPE, sonType: grade, maxgrade: 1, needgp, p5: unlocked.join("|") });
}

/** What bands do for their records: the kind, how far, what it says, the merit, and the box. */
const DEEDS: readonly [kind: number, goal: number, text: string, merit: number, box: string][] = [
  [BandDeed.Members, 2, "结伴而行，战队有了第二名成员", 50, prize(points(20), whetstones(10))],
  [BandDeed.Members, 4, "四人齐聚，战队满员", 100, prize(points(50), whetstones(20))],
  [BandDeed.SignIns, 10, "战队成员累计签到10次", 60, prize(points(20), speedUp(1800))],
  [BandDeed.SignIns, 50, "战队成员累计签到50次", 150, prize(points(50), speedUp(7200))],
  [BandDeed.SignIns, 200, "战队成员累计签到200次", 400, prize(points(100), spirits(10))],
  [BandDeed.BeastGrade, 1, "护队神兽苏醒", 60, prize(points(20), spirits(2))],
  [BandDeed.BeastGrade, 5, "护队神兽达到5级", 150, prize(points(50), spirits(4))],
  [BandDeed.BeastGrade, 20, "护队神兽达到20级", 400, prize(points(100), spirits(10))],
  [BandDeed.Expedition, 10, "战队远征累计通过10层", 80, prize(points(30), whetstones(20))],
  [BandDeed.Expedition, 50, "战队远征累计通过50层", 300, prize(points(80), spirits(6))],
  [BandDeed.Relay, 5, "战队接力获胜5场", 80, prize(points(30), whetstones(20))],
  [BandDeed.Relay, 50, "战队接力获胜50场", 300, prize(points(80), spirits(6))],
];
/**
 * Both the task row and the prize table build their key here, which is what keeps a deed and its
 * box together.
 */
const deedBox = (tid: number): string => `band_deed_${tid}`;
/**
 * The position in DEEDS decides the id, the sort order and the box. A deed inserted in the middle
 * shifts the ids of those after it, so a progress record kept by id would then point to another
 * deed.
 */
const deeds = DEEDS.map(
  ([type, mv, de, p1], sort): TaskTemp => ({
    tid: FIRST_DEED + sort,
    tt: TaskType.WarBandDeed,
    sort,
    type,
    mv,
    de,
    p1,
    p3: deedBox(FIRST_DEED + sort),
  }),
);

/** By the steps of the season's places: the first, the second, and so on. */
const seasonPrizes = [10, 8, 6, 4, 3, 2].map((size, index) => [
  `${SEASON_REWARDS.preview}_${index + 1}`,
  prize(points(30 * size), spirits(size), whetstones(10 * size)),
]);

/**
 * Season prizes and deed boxes share previewtemp, and a repeated key would keep only the later
 * entry, so their prefixes must differ. The top season prize has size 10: 300 points, 10 spirits
 * and 100 whetstones.
 */
export default defineContent(functions, book.content, {
  tables: {
    tasktemp: rowsBy("tid", deeds),
    previewtemp: Object.fromEntries([
      ...seasonPrizes,
      ...DEEDS.map(([, , , , box], index) => [deedBox(FIRST_DEED + index), box]),
    ]),
  },
  config: {
    FIGHT_TEAM_CONFIGS: inOrder({ founding: 100, renaming: 200, applicants: 10, leastScore: 20 }),
    FIGHT_TEAM_RANK_DURATION_DAY: SEASON_DAYS,
    FIGHT_TEAM_SIGN_STEPS: "0,8,24",
  },
  texts: {
    ...mailTexts({
      band_deeds: ["战队功绩奖励", "战队立下的功绩尚有奖励未领取，特随信奉上。"],
      band_admitted: ["入队喜讯", "战队“{}”已接纳你，从此结伴同行！"],
      band_declined: ["入队回音", "战队“{}”婉拒了你的申请，不妨另寻同路人。"],
      band_captain: ["接任队长", "{}已将战队“{}”托付给你，你就是新队长！"],
      band_removed: ["离队告知", "{}已请你离开战队“{}”。山高水长，自有同路之人。"],
    }),
    bt39: "你还没有加入战队",
    chat161: '战队【{}】正缺人手，<a href="event:band"><u>速来并肩作战</u></a>！',
    btm_flag_11: "已解锁，可在上方换上这枚队徽",
    btm_flag_8: "战队达到{}级后解锁",
    band_badge_at: "{}级解锁",
    band_beast_at: "护队神兽达到{}级",
    band_applied_already: "你已申请过该战队",
    band_name_taken: "该名字已被其他战队使用",
    band_gone: "该战队已不存在",
    band_changed: "战队情况有变，已为你更新",
    band_invited_late: "对方已有战队",
  },
});
