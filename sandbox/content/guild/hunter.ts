/*
 * Builds the content of the guild's monster hunt, in which members strike beasts, win locked boxes
 * and help one another open them. Two lists drive most of it: BOSSES yields the beast rows, the
 * weekly targets and the animations, and BOXES yields the box rows, their previews, icons and
 * names. Entries are numbered from 1 by their position in these lists, and the same number appears
 * in table rows, preview keys and file names. Inserting or reordering an entry therefore renumbers
 * those that follow it.
 */
import type { PrivilegeTemp } from "@/core/config/rows";
import { HOUR_SECONDS } from "@/core/time/units";
import { getFucQueueIcon, QueueType } from "@/guide/daily/queueRows";
import { getFamilyHunterBox } from "@/guild/hunter/hunterArt";
import { HUNTER_JUMP, HUNTER_SWITCH } from "@/guild/hunter/protocol";
import { HUNTER_REWARDS, HunterPrivilege, WEEK_BOX } from "@/guild/hunter/rules";
import { GUILD_COIN, GUILD_HONOUR } from "@/guild/model/rules";
import type { Tone } from "../art/color";
import { medallion } from "../art/recipes/medallion";
import { pageScenery } from "../art/recipes/pageScenery";
import { treasure } from "../art/recipes/treasure";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { inOrder } from "../core/inOrder";
import { allOf, atChapter, atVip, type PrivilegeRecipe, privilegeRows } from "../core/privilegeRows";
import { allDay } from "../guide/daily/modeTimes";
import { chests, gold, join, points } from "../shop/growthGoods";
import { mailTexts } from "../social/mail/mailTexts";
import { beast } from "../world/creatures/beast";
import { spider, treant } from "../world/creatures/hillFolk";
import type { Creature } from "../world/creatures/motion";
import { lungingScreenSheets } from "../world/creatures/recipes";
import { crowned } from "../world/creatures/regalia";
import { serpent } from "../world/creatures/waterFolk";

/**
 * Returns "id,count" as text, the form that join is given here beside gold, points and chests. The
 * helper of the same name in devil.ts returns an object for prize instead.
 */
const coins = (count: number) => `${GUILD_COIN},${count}`;
const honour = (count: number) => `${GUILD_HONOUR},${count}`;

/** Its name, its life in blows, and how many the guild hunts in a week. */
const BOSSES: readonly [name: string, life: number, target: number, creature: Creature][] = [
  ["裂爪狼王", 8, 3, beast(0x7d88a8, { mane: 0x3e4a6a, pale: 0xd8deec, eyes: 0xffc04a })],
  ["千目蛛母", 10, 3, spider(0x5a3c6e, 0xe85a8a)],
  ["蚀骨蛟", 14, 2, crowned(serpent(0x3d7f8f, 0xd8f2e8, 0xe8503a), 0xffc04a)],
  ["万年妖树", 18, 2, crowned(treant(0x6a4a34, "blossom", 0x4d9a4a), 0xe8503a)],
];

/** How often a box is found, how long its lock takes, how much help it takes, and what it holds. */
const BOXES: readonly [name: string, tone: Tone, weight: number, hours: number, helps: number, goods: string][] = [
  ["青竹匣", "jade", 50, 1, 4, join(gold(10_000), coins(20))],
  ["沧浪匣", "blue", 30, 2, 6, join(gold(20_000), coins(30), honour(3))],
  ["紫霄匣", "violet", 15, 4, 8, join(points(20), chests(1), honour(5))],
  ["赤金匣", "gold", 5, 8, 10, join(points(60), chests(3), honour(10))],
];

/**
 * Gives each recipe a group number of its own, index + 1, by calling privilegeRows once per recipe
 * with a list of one, and merges the results into a single record. Four recipes thus become groups
 * 1 to 4 under the same master type. Where two results shared a key, the later would win, and an
 * empty list yields an empty record.
 */
const rows = (masterType: number, recipes: readonly PrivilegeRecipe[]): Record<number, PrivilegeTemp> =>
  Object.assign({}, ...recipes.map((recipe, index) => privilegeRows(masterType, index + 1, [recipe])));

/**
 * The link between a beast's row, which stores this name in p5, and its animation sheets, which
 * are made under it. Index 0 gives guild_prey_1. Both callers must pass the same index.
 */
const modelOf = (index: number) => `guild_prey_${index + 1}`;
/**
 * Opens at chapter 27, five after the guild itself.
 */
const functions = defineFunctions([{ id: HUNTER_SWITCH, name: "猎妖营", opens: atChapter(27) }]);
/**
 * Five preview rows, from the richest to the plainest, all scaled from one size. Size 8 gives 120
 * points, 8 chests and 40 honour under the key ending in _1; size 2 gives 30 points, 2 chests and
 * 10 honour under the one ending in _5.
 */
const prizes = [8, 6, 4, 3, 2].map((size, index) => [
  `${HUNTER_REWARDS.preview}_${index + 1}`,
  join(points(15 * size), chests(size), honour(5 * size)),
]);

/**
 * The first two box slots carry no condition, the third asks for VIP 2 and the fourth for VIP 5.
 * Box weights add up to 50 + 30 + 15 + 5 = 100, so each reads as a percentage while that sum
 * holds; opening hours are stored as seconds, 8 hours becoming 28,800. The weekly targets come out
 * as "3,3,2,2" in the order of BOSSES. The texts familyhunter06 to 09 follow that order too, but
 * spell the beasts' names by hand, so renaming or moving a beast means editing them as well. The
 * lists familyhunter14 and familyhunter19 are joined by commas, so a box name must not contain
 * one.
 */
export default defineContent(functions, {
  tables: {
    modeltimetemp: allDay(HUNTER_JUMP),
    privilegetemp: {
      ...rows(HunterPrivilege.Slots, [{}, {}, allOf(atVip(2)), allOf(atVip(5))]),
      ...rows(
        HunterPrivilege.Bosses,
        BOSSES.map(([tempName, p1], index) => ({ tempName, p1, p5: modelOf(index) })),
      ),
      ...rows(
        HunterPrivilege.Boxes,
        BOXES.map(([tempName, , p1, hours, p3]) => ({ tempName, p1, p2: hours * HOUR_SECONDS, p3 })),
      ),
      // Nobles need not wait for the plainest boxes.
      ...privilegeRows(HunterPrivilege.Special, 3, [{ ...allOf(atVip(6)), p1: 1 }]),
    },
    previewtemp: {
      ...Object.fromEntries(prizes),
      ...Object.fromEntries(BOXES.map(([, , , , , goods], index) => [`hunter_box_${index + 1}`, goods])),
      [WEEK_BOX]: join(points(100), chests(5), honour(30), coins(100)),
    },
  },
  config: {
    SECT_DEMON_DISPEL_RECOUNT: inOrder({ most: 5, seconds: 2 * HOUR_SECONDS, comeBack: 5 }),
    FAMILY_HUNT_SPEEDUP: "600,1000",
    SECT_HUNTER_TARGET: BOSSES.map(([, , target]) => target).join(),
  },
  files: {
    [getFucQueueIcon(QueueType.GuildHunt)]: medallion("bow-arrow", "", { size: 72, tone: "jade" }),
    ...Object.fromEntries(BOXES.map(([, tone], index) => [getFamilyHunterBox(index + 1), treasure("chest", tone)])),
  },
  animations: Object.assign(
    {},
    ...BOSSES.map(([, , , creature], index) => lungingScreenSheets(modelOf(index), creature)),
  ),
  images: pageScenery({ guild_hunt: ["forest", 0.45] }),
  sheets: {
    guild: {
      group: "screens",
      frames: {
        hunter_help: medallion("salute", "", { tone: "jade" }),
        hunter_target: medallion("locked-chest", "", { tone: "orange" }),
        hunter_boxes: medallion("open-treasure-chest", "", { tone: "gold" }),
        hunter_rank: medallion("honour-roll", "", { tone: "violet" }),
      },
    },
  },
  texts: {
    ...mailTexts({ hunter_chest: ["猎妖周礼", "一周内全盟猎妖已达目标，尚未领取的厚礼随信奉上。"] }),
    daily16_5: "猎妖营（{}次）",
    daily17_5: "猎妖营",
    404: "加速",
    familyhunter01: "{}开启",
    familyhunter02: "解锁",
    familyhunter03: "求助",
    familyhunter06: "猎杀裂爪狼王{}只",
    familyhunter07: "猎杀千目蛛母{}只",
    familyhunter08: "猎杀蚀骨蛟{}条",
    familyhunter09: "猎杀万年妖树{}株",
    familyhunter14: BOXES.map(([name]) => `{}<font color=#f5c65a>{}</font>的${name}`).join(),
    familyhunter18: "猎妖令已用尽",
    familyhunter19: BOXES.map(([name]) => name).join(),
    familyhunter20: "匣位已满，此时猎妖不会得到宝匣，是否继续？",
    familyhunter21: "妖兽已被击退，新的妖兽正在赶来",
    familyhunter25: "猎妖次数",
    familyhunter26: "全盟猎妖",
    familyhunter30: "可猎妖",
    familyhunter_returns: "妖兽正在赶来",
    familyhunter33: "{}后得{}枚",
    familyhunter_how: "轻点妖兽，即可出手",
    familyhunter_count: "猎妖令：{}",
    familyhunter_open: "开启",
    familyhunter_ready: "已可开启",
    familyhunter_empty: "空",
    familyhunter_helps: "加速{}/{}",
    familyhunter_helped: "这只宝匣已无需加速",
    familyhunter_help: "互助",
    familyhunter_sped: "已加速",
    familyhunter_nobody: "暂时没有盟友求助",
    familyhunter_records: "互助记录",
    familyhunter_boxes: "宝匣",
    familyhunter_wait: "解锁需{}",
    familyhunter_target: "周目标",
    familyhunter_target_hint: "全盟合力达成后，每位成员可领取一次",
    familyboss78: "本周轻点妖兽出手，即可上榜",
    familyhunter_people: "猎手榜",
    familyhunter_guilds: "猎妖盟榜",
  },
  json: {
    output: { [HUNTER_JUMP]: "猎妖营" },
    desc: {
      FAMILY_HUNTER: [
        "点击妖兽即可猎妖，每次消耗一枚猎妖令，并有宝匣所得。",
        "宝匣解锁需要时间，可请盟友加速。",
        "每周猎杀足够的妖兽，全盟皆有厚礼。",
      ].join("\n"),
    },
  },
});
