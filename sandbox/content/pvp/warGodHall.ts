/*
 * Defines the content of the war god halls, of which there are two: their maps, seats, incomes,
 * rank prizes, badges and texts. Seats are described by hall and position, counted from 1 at the
 * top, and stepOf turns such a pair into a step that picks the badge. The lists are tied together
 * by order alone, so an entry added or moved in one must be matched in the others.
 */
import { GuideId } from "@/core/guide/GuideId";
import { UIConst } from "@/core/ui/UIConst";
import { MODE_SWITCHES, RoadGoods, RoadMode } from "@/fairy/road/protocol";
import { hallArt } from "@/pvp/warGodHall/hallArt";
import { HALL_JUMP, HALL_SCENE, HALLS, Hall } from "@/pvp/warGodHall/protocol";
import { HALL_RANKS, seatIncome, stepOf } from "@/pvp/warGodHall/rules";
import type { Tone } from "../art/color";
import type { Subject } from "../art/icon";
import { badge } from "../art/recipes/badge";
import { lettering } from "../art/recipes/lettering";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { inOrder } from "../core/inOrder";
import { atChapter } from "../core/privilegeRows";
import { ROAD_CHAPTER } from "../fairy/road/chapters";
import { roadMode } from "../fairy/road/roadMode";
import { points, prize } from "../guide/daily/prizes";
import { guideList } from "../guide/guideList";
import { mapContent } from "../world/maps/mapContent";
import { duelMap } from "./maps";

const HALL_CHAPTER = ROAD_CHAPTER + 43;
/**
 * Both map ids are used twice, for the duel maps and in staticData, and must agree there.
 */
const OWN_MAP = 32_650;
const CROSS_MAP = 32_651;
const { coin, essence, sigil, scripture } = RoadGoods;
const of = (tid: number, count: number) => ({ tid, count });

/** The positions of each hall from the top, and how many seats each has. */
const SEATS = [1, 1, 1, 4, 8];
/**
 * Five names per hall, in the order of SEATS. The same names are drawn as lettering and given as
 * texts.
 */
const NAMES: Record<Hall, readonly string[]> = {
  [Hall.Own]: ["镇殿战神", "破军神将", "贪狼神将", "天罡神卫", "地煞神卫"],
  [Hall.Cross]: ["万界战神", "青龙圣君", "白虎圣君", "星宿天将", "巡天神兵"],
};
/**
 * Indexed by step less one, in the same order as INCOME: the first entry is the badge of the step
 * with the richest income.
 */
const STEPS: readonly [subject: Subject, tone: Tone][] = [
  ["winged-sword", "red"],
  ["halberd", "orange"],
  ["crossed-swords", "gold"],
  ["general-armor", "violet"],
  ["drum", "jade"],
  ["command-token", "silver"],
];
/** What a seat of each step yields in half an hour. */
const INCOME = [
  prize(of(coin, 6), of(essence, 3), points(6)),
  prize(of(coin, 5), of(essence, 2), points(4)),
  prize(of(coin, 4), of(essence, 2), points(3)),
  prize(of(coin, 3), of(essence, 1), points(2)),
  prize(of(coin, 2), of(essence, 1), points(1)),
  prize(of(coin, 1), of(essence, 1)),
];
/**
 * Prizes for the places of the ranking, best first. They are keyed by HALL_RANKS.preview with _1
 * to _5, so their order decides who gets what.
 */
const PLACES = [
  prize(of(coin, 300), of(sigil, 12), of(scripture, 12), points(600)),
  prize(of(coin, 240), of(sigil, 9), of(scripture, 9), points(450)),
  prize(of(coin, 200), of(sigil, 7), of(scripture, 7), points(350)),
  prize(of(coin, 120), of(sigil, 4), of(scripture, 4), points(200)),
  prize(of(coin, 60), of(sigil, 2), of(scripture, 2), points(100)),
];

const maps = mapContent(duelMap(OWN_MAP, HALL_SCENE, "战神殿"), duelMap(CROSS_MAP, HALL_SCENE, "万界战神殿"));
const functions = defineFunctions([
  { id: MODE_SWITCHES[RoadMode.WarGodHall], name: "战神殿", opens: atChapter(HALL_CHAPTER) },
]);

/**
 * Pairs each hall with positions 1 to 5. The eight seats of the lowest position share one entry,
 * since name and badge belong to the position and not to the seat.
 */
const positions = HALLS.flatMap((hall) => SEATS.map((_, index) => ({ hall, position: index + 1 })));
/**
 * Positions count from 1 and the names from 0. A position beyond the list gives an empty name
 * instead of failing.
 */
const nameOf = (hall: Hall, position: number) => NAMES[hall][position - 1] ?? "";

/**
 * Badges keyed by frame name. Positions of a hall that share a step produce the same key and an
 * equal badge, so it does no harm that the later one replaces the earlier.
 */
const stepFrames = Object.fromEntries(
  positions.map(({ hall, position }) => {
    const step = stepOf(hall, position);
    // A step outside 1 to 6 falls back to the silver token, the same badge as that of the lowest
    // step.
    const [subject, tone] = STEPS[step - 1] ?? ["command-token", "silver"];
    // Takes the frame name out of the art's full name, between its first dot and the closing _png:
    // "a.step_3_png" would give "step_3". Deriving it from hallArt keeps the sheet in line with
    // what the screens ask for.
    const [, frame = ""] = /\.(.*)_png$/.exec(hallArt.step(hall, step)) ?? [];
    // The shape tells the halls apart, as subject and tone depend on the step alone.
    return [frame, badge(subject, tone, { size: 110, shape: hall === Hall.Own ? "mirror" : "burst" })];
  }),
);

/**
 * INCOME is keyed through seatIncome by step, counted from 1. The half hour it stands for appears
 * again as payMinutes and in the texts, so a new interval has to change in all of them. The
 * entries of the parameter config are given in order, and the unused zeros hold their places so
 * that payMinutes stays seventh. SEATS goes out as "1,1,1,4,8", 15 seats to a hall.
 */
export default defineContent(maps, functions, {
  tables: {
    chapter_guide: guideList({ [HALL_CHAPTER]: { gid: GuideId.WarGod } }),
    previewtemp: {
      ...Object.fromEntries(INCOME.map((goods, index) => [seatIncome(index + 1), goods])),
      ...Object.fromEntries(PLACES.map((goods, index) => [`${HALL_RANKS.preview}_${index + 1}`, goods])),
    },
  },
  staticData: { ZHAN_SHEN: OWN_MAP, FENG_SHEN: CROSS_MAP },
  config: {
    CROSS_MARS_TEMPLE_PARAMETER_CONFIG: inOrder({
      stepMinutes: 1,
      stepPrice: 2,
      restMinutes: 10,
      unused1: 0,
      unused2: 0,
      unused3: 0,
      payMinutes: 30,
    }),
    WAR_GOD_SEATS: SEATS.join(),
  },
  files: {
    ...Object.fromEntries(
      positions.map(({ hall, position }) => [
        hallArt.name(hall, position),
        lettering(nameOf(hall, position), { size: 26, tone: hall === Hall.Own ? "gold" : "violet" }),
      ]),
    ),
    ...roadMode(RoadMode.WarGodHall, "战神殿", "夺座封神，坐享供奉", ["general-armor", "orange"]),
  },
  sheets: { zhanshenhall: { group: UIConst.ZHANSHENHALL, frames: stepFrames } },
  images: pageScenery({ war_god_hall: ["inferno", 0.5, "hall"] }),
  json: { output: { [HALL_JUMP]: "战神殿" } },
  texts: {
    ...Object.fromEntries(
      positions.map(({ hall, position }) => [`zhanshenhall_name_${hall}_${position}`, nameOf(hall, position)]),
    ),
    [`zhanshenhall_${Hall.Own}`]: "战神殿",
    [`zhanshenhall_${Hall.Cross}`]: "万界战神殿",
    zhanshenhall_seats: "神座",
    zhanshenhall_rules: "战胜座主即可夺座，每三十分钟得一份供奉，他人亦会来夺；每周日午夜，诸座皆空。",
    zhanshenhall_own: "我的神座",
    zhanshenhall_held: "{}/{}人镇守",
    zhanshenhall_income: "每三十分钟供奉",
    zhanshenhall_no_seat: "尚无神座，夺得一座即可坐享供奉",
    zhanshenhall_next: "下一份供奉：{}",
    zhanshenhall_claim: "领取",
    zhanshenhall_take: "入座",
    zhanshenhall_quick: "立即恢复",
    zhanshenhall_higher: "只能夺取更高的神座",
    zhanshenhall_resting: "正在调息，稍后再战",
    zhanshenhall_sought_won: "你战胜了<font color=#f5c65a>{}</font>，夺得<font color=#41ff28>{}</font>之座",
    zhanshenhall_sought_lost: "你挑战<font color=#f5c65a>{}</font>失利，未能夺得{}之座",
    zhanshenhall_answered_won: "<font color=#f5c65a>{}</font>前来挑战，你守住了<font color=#41ff28>{}</font>之座",
    zhanshenhall_answered_lost: "<font color=#f5c65a>{}</font>夺走了你的<font color=#ff2d2d>{}</font>之座",
    zhanshenhall4: "本周剩余：{}",
    zhanshenhall11: "调息中：{}",
    zhanshenhall12: "战报",
    zhanshenhall13: "是否花费<font color=#41ff28>{}</font>仙玉立即恢复？",
    zhanshenhall26_1: "镇守神座<font color=#41ff28>{}</font>小时，得供奉：",
    zhanshenhall26_2: "神座已易主。此前镇守<font color=#41ff28>{}</font>小时，得供奉：",
    fengshen_1: "战功",
    fengshen_2: "封神榜",
    fengshen_3: "战功达到<font color=#41ff28>{}</font>方可上榜",
    fengshen_6: "周一十点后方可争夺此座",
    mail_war_god_hall_1_title: "战神殿供奉",
    mail_war_god_hall_1: "本周战神殿已闭，诸座皆空。仙友未领取的供奉随信奉上。",
    mail_war_god_hall_2_title: "万界战神殿供奉",
    mail_war_god_hall_2: "本周万界战神殿已闭，诸座皆空。仙友未领取的供奉随信奉上。",
  },
});
