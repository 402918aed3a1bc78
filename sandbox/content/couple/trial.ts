/*
 * Builds the five stages of the couples' trial from the TRIALS table: each row yields a camp, a
 * map, a boss portrait, a name picture and its plate. The camps are derived first, and maps and
 * reward previews are then read from them, so ids and chapters are computed once. STAGES
 * separately lists the weekly score rewards and their thresholds. Position links everything, with
 * ids counting from COUPLE_ARENA and picture names from 1.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { formatGoodsList } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { COUPLE_COIN } from "@/couple/model/rules";
import { COUPLE_SHOP_JUMP } from "@/couple/shop/protocol";
import { TRIAL_CAMP, TRIAL_JUMP, TRIAL_TICKET } from "@/couple/trial/protocol";
import { getFucQueueIcon, QueueType } from "@/guide/daily/queueRows";
import type { CampTemp } from "@/pve/campaign/camps";
import { shades, type Tone } from "../art/color";
import { metal } from "../art/gradients";
import { mandarinDucks } from "../art/keepsakes";
import { type Picture, picture } from "../art/picture";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { lettering } from "../art/recipes/lettering";
import { medallion } from "../art/recipes/medallion";
import { rect } from "../art/svg";
import { WEAKNESS_TAGS } from "../battle/hud";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";
import { allDay } from "../guide/daily/modeTimes";
import { evolutionStones, gold, points, prize, whetstones } from "../guide/daily/prizes";
import { bossPrize } from "../pve/bossCamps";
import { mailTexts } from "../social/mail/mailTexts";
import { STANDING_MOTIONS } from "../world/creatures/motion";
import { creatureMapSheets, creaturePortrait } from "../world/creatures/recipes";
import { crowned, haloed } from "../world/creatures/regalia";
import { BOSSES as B, type CreatureEntry } from "../world/creatures/roster";
import { sprite } from "../world/creatures/sprite";
import { mapContent } from "../world/maps/mapContent";
import { COUPLE_ARENA, coupleArena, coupleGround } from "./arena";
import { COUPLE_CHAPTER } from "./chapters";

const coins = (count: number) => ({ tid: COUPLE_COIN, count });

/** What two people go through, and what stands in their way. */
const TRIALS: readonly [
  stage: string,
  tone: Tone,
  foe: CreatureEntry,
  name: string,
  after: number,
  weakness: number,
][] = [
  ["初见", "pink", B.fox, "惑心狐影", 0, 1],
  ["相知", "jade", B.lantern, "疑云灯魅", 4, 2],
  ["相思", "violet", B.crane, "隔岸孤鹤", 9, 3],
  ["离别", "blue", B.viper, "断桥青蛇", 15, 4],
  ["白首", "red", B.phoenix, "涅槃情凰", 22, 2],
];

/**
 * The index ties a row to its map and icon, which share one number with the tid. The third trial
 * has index 2: its ids are COUPLE_ARENA + 2, sp1 is 3, sp3 is 5 * 2 + 3 = 13, it opens 9 chapters
 * after COUPLE_CHAPTER and its rewards start with cptrial_3. Inserting a row shifts the numbers of
 * those after it.
 */
const camps = TRIALS.map(
  ([, , , name, after, weakness], index): CampTemp => ({
    tid: COUPLE_ARENA + index,
    mapid: COUPLE_ARENA + index,
    type: TRIAL_CAMP,
    name,
    icon: COUPLE_ARENA + index,
    sp1: index + 1,
    sp2: weakness,
    sp3: 5 * index + 3,
    con: ConditionType.Chapter,
    conval: COUPLE_CHAPTER + after,
    pre: `cptrial_${index + 1}`,
  }),
);
/**
 * Only the first map carries coupleGround. The others set ground to undefined, which also replaces
 * any ground that coupleArena might have given them.
 */
const maps = mapContent(
  ...camps.map(({ mapid, name }, index) => ({
    ...coupleArena(mapid, TRIAL_CAMP, name),
    ground: index === 0 ? coupleGround : undefined,
  })),
);

/**
 * Names one picture per item, counting from 1: the second trial's plate becomes
 * cptrial_name_back_2. The type parameter lets the same helper take trial rows and finished tags;
 * for tags, draw hands the item straight back.
 */
const pictures = <T>(kind: string, items: readonly T[], draw: (item: T) => Picture) =>
  Object.fromEntries(items.map((item, index) => [`cptrial_${kind}_${index + 1}`, draw(item)]));

/**
 * The plate starts 2 inside this square and is 100 wide. Its border of 2.5 reaches 1.25 beyond
 * that edge, so the margin keeps it from being cut off.
 */
const SIDE = 104;
/** As dark as the rim of the portrait that lies on it, which so seems to shine out of it. */
const plate = (tone: Tone): Picture =>
  picture(SIDE, SIDE, () =>
    rect(2, 2, SIDE - 4, SIDE - 4, { rx: 14, fill: shades(tone).dark, stroke: metal("gold"), strokeWidth: 2.5 }),
  );

/**
 * Wrapped from the inside out: the flame sprite gets its crown, then the crowned figure gets the
 * halo. It stands apart from the bosses in TRIALS and is used only for the monster sheets in the
 * export.
 */
const flame = haloed(crowned(sprite(0xffe4ee, "flame", 0xff4f8a), 0xe8384a), 0xff9cc0);

/**
 * Scores rise from row to row, and the position makes the key: the 200 points stage is the third
 * and becomes 348_3. The same order fills CP_TRIAL_STAGE_SCORE with
 * "50,100,200,350,500,700,1000,1500", so goods and thresholds move together.
 */
const STAGES: readonly [score: number, goods: string][] = [
  [50, prize(coins(30), gold(50_000))],
  [100, prize(coins(50), whetstones(20))],
  [200, prize(coins(80), points(30))],
  [350, prize(coins(120), evolutionStones(5))],
  [500, prize(coins(160), points(60))],
  [700, prize(coins(200), whetstones(60))],
  [1000, prize(coins(300), points(120), evolutionStones(10))],
  [1500, prize(coins(500), points(250), evolutionStones(20))],
];

const ticket = defineGoods([
  {
    tid: TRIAL_TICKET,
    name: "问情令",
    qua: 4,
    desc: "持令方可踏上问情台，与仙侣同试真心。",
    outsrc: "成亲后每日获得、仙侣花铺",
    jumpid: String(COUPLE_SHOP_JUMP),
    fucjumpid: TRIAL_JUMP,
    art: goodsIcon("command-token", "pink", { mark: "情" }),
  },
]);

/**
 * Each camp gets two preview rows under its own pre. The first pays 10 coins and 1000 gold per
 * chapter of conval, so the second trial pays 1000 * (COUPLE_CHAPTER + 4). The default of 0 covers
 * the optional type of conval; the camps above all set it. Portrait paths come from the game's own
 * IconManager, given the same number as the camp's icon, so the game asks for exactly the file
 * that is written.
 */
export default defineContent(maps, ticket, {
  tables: {
    camptemp: rowsBy("tid", camps),
    modeltimetemp: allDay(TRIAL_JUMP),
    previewtemp: {
      ...Object.fromEntries(
        camps.flatMap(({ pre, conval = 0 }) => [
          [`${pre}_1`, prize(coins(10), gold(1000 * conval))],
          [`${pre}_2`, formatGoodsList(bossPrize(conval, 0.5, coins(30)))],
        ]),
      ),
      ...Object.fromEntries(STAGES.map(([, goods], stage) => [`348_${stage + 1}`, goods])),
      "345_1": prize(evolutionStones(20)),
      "349_1": prize(coins(1000), points(500)),
      "349_2": prize(coins(800), points(350)),
      "349_3": prize(coins(600), points(250)),
      "349_4": prize(coins(400), points(150)),
      "349_5": prize(coins(200), points(80)),
    },
  },
  files: {
    ...Object.fromEntries(
      TRIALS.map(([, tone, { creature }], index) => [
        IconManager.getBossHeadIconById(COUPLE_ARENA + index),
        creaturePortrait(creature, tone),
      ]),
    ),
    [getFucQueueIcon(QueueType.CoupleTrial)]: medallion(mandarinDucks, "", { size: 72, tone: "pink" }),
  },
  animations: creatureMapSheets("monster_yinyuanhuo", flame, 2.2, STANDING_MOTIONS),
  config: { CP_TRIAL_STAGE_SCORE: STAGES.map(([score]) => score).join(",") },
  sheets: {
    cptrial: {
      group: "screens",
      frames: {
        ...pictures("name_back", TRIALS, ([, tone]) => plate(tone)),
        ...pictures("name", TRIALS, ([stage]) => lettering(stage, { size: 24 })),
        ...pictures("lab", WEAKNESS_TAGS, (tag) => tag),
      },
    },
  },
  json: { output: { [TRIAL_JUMP]: "问情台" } },
  texts: {
    ...mailTexts({ couple_trial_stage: ["问情台奖励", "问情积分所达的第{}阶奖励尚未领取，特随信奉上。"] }),
    cp_trial: "问情",
    cp_trial_score: "本周问情积分",
    cp_trial_ends: "距离重开：{}",
    cp_trial_floor: "第{}重",
    cp_trial_busy: "仙侣正与它交手，请稍候",
    cp_tickets: "持有 {}",
    cptrial5: "积分达到{}",
    cptrial16: "仙侣问情",
    daily17_14: "仙侣问情",
  },
});
