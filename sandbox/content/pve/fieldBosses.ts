/*
 * Builds the bosses of the open field and the three that a newcomer meets first. Both kinds are
 * brought into one list of recipes, from which the boss rows, camps, maps and rewards are all
 * derived, so that they agree in their ids. The map id is the thread through everything: it is
 * also the id of the boss and of the camp, and part of each reward's key. Switches, purchases,
 * luck, the ticket and the texts are added in the export.
 */
import type { BossTemp } from "@/battle/room/rules";
import { ConditionType } from "@/core/conditions/ConditionType";
import { TipButton } from "@/core/goods/goodsKinds";
import { formatGoodsList } from "@/core/goods/goodsList";
import { AURA_CONDITION } from "@/cultivation/aura/protocol";
import { getFucQueueIcon, QueueType } from "@/guide/daily/queueRows";
import {
  BOSS_SWITCH,
  CONTESTED_FIELD,
  FIELD_LUCK,
  FIELD_PURCHASES,
  FIELD_TICKET,
  FIELD_TICKET_KIND,
} from "@/pve/bossHall/protocol";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { LUCKY_CARD_CONDITION } from "@/shop/cards/protocol";
import { ShopJump } from "@/shop/frame/protocol";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { medallion } from "../art/recipes/medallion";
import { pageScenery } from "../art/recipes/pageScenery";
import { polar, times } from "../art/svg";
import { BossSkill } from "../battle/sampleSkills";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { SampleGoods } from "../core/goods/sampleGoods";
import { inOrder } from "../core/inOrder";
import { allOf, atChapter, atVip, privilegeRows } from "../core/privilegeRows";
import { points, prize } from "../guide/daily/prizes";
import { BOSSES as B, type CreatureEntry } from "../world/creatures/roster";
import { arena } from "../world/maps/arenas";
import { type MapRecipe, mapContent } from "../world/maps/mapContent";
import { ArenaMap } from "../world/maps/mapIds";
import { bossPrize } from "./bossCamps";
import { bossWords } from "./bossWords";
import { OTHERS, OWNER, rewardTitles, VICTORY } from "./rewardTitles";

/** The chapter that opens each turn, and its bosses: the last one belongs to whoever holds it. */
const TURNS: readonly [chapter: number, ...bosses: CreatureEntry[]][] = [
  [18, B.panda, B.spider, B.bull],
  [24, B.crane, B.turtle, B.floodDragon],
  [32, B.sandSnake, B.roc, B.scorpion],
  [42, B.mossTree, B.swampSnake, B.general],
  [54, B.magma, B.fireOx, B.blade],
];
/**
 * The chapters alone, in the order of the turns; the export makes the labels of the turns from
 * them.
 */
export const FIELD_TURNS = TURNS.map(([chapter]) => chapter);
const FIRST_BOSSES = [B.boar, B.monkey, B.wolf];
const OPENS_AT = 18;
/**
 * Field maps take 31010 to 31024 now, three to a turn. The solo maps start at 31050, which leaves
 * room for thirteen turns of three before the ids would collide.
 */
const FIRST_MAP = 31010;
const FIRST_SOLO_MAP = 31050;
/** Player and residents share the work. */
const LIFE = 7;
/**
 * One share for each tier of reward: the first place, the second and third, and the rest. The
 * length of this list also sets how many preview keys a camp names.
 */
const SHARES = [1, 0.6, 0.3];
const SKILLS = Object.values(BossSkill);
/** Every second one stands further off, and neighbours do not come one after the other. */
const CROWD = { size: 12, stride: 5, first: -60, step: 25, distances: [220, 285], squash: 0.8 };

/**
 * What a boss needs before it is split into rows. The turn counts from one and is left out for the
 * solo bosses, and the camps tell the two kinds apart by it.
 */
interface Recipe {
  mapid: number;
  type: number;
  /**
   * Type of the map, which differs from the camp's type for a contested boss: its camp remains a
   * FieldBoss while its map is a CONTESTED_FIELD.
   */
  mapType: number;
  chapter: number;
  boss: CreatureEntry;
  turn?: number;
  lifeScale: number;
}

/**
 * The ids rely on each turn having equally many bosses, as the turn is multiplied by its own
 * length; uneven turns would leave gaps or give an id twice. For the flood dragon, third in the
 * second turn: map 31010 + 1 * 3 + 2 = 31015, chapter 24 + 2 * 2 = 28, turn 2, contested.
 */
const field = TURNS.flatMap(([chapter, ...bosses], turn) =>
  bosses.map((boss, index): Recipe => {
    const isContested = index === bosses.length - 1;
    const mapType = isContested ? CONTESTED_FIELD : CampType.FieldBoss;
    const mapid = FIRST_MAP + turn * bosses.length + index;
    const strength = chapter + 2 * index;
    return { mapid, type: CampType.FieldBoss, mapType, chapter: strength, boss, turn: turn + 1, lifeScale: LIFE };
  }),
);
/**
 * Their strength is that of chapters 14, 15 and 16, below the chapter 18 that opens them, and
 * their life is not scaled up, as the player fights them alone.
 */
const solo = FIRST_BOSSES.map((boss, index): Recipe => {
  const type = CampType.FirstFieldBoss;
  return { mapid: FIRST_SOLO_MAP + index, type, mapType: type, chapter: OPENS_AT - 4 + index, boss, lifeScale: 1 };
});
/**
 * The position in this list picks the boss's skill further down, so a new field boss also shifts
 * the skills of those behind it.
 */
const recipes = [...field, ...solo];

/** With places round the boss for the crowd that joins the player, who comes from the left. */
function surrounded({ data, boss = { x: 0, y: 0 }, ...map }: MapRecipe): MapRecipe {
  const crowd = times(CROWD.size, (index) => {
    // A stride of 5 shares no divisor with 12, so each place is taken exactly once: 0, 5, 10, 3,
    // 8, 1 and so on. With a stride of 4 only three places would be used.
    const turn = (index * CROWD.stride) % CROWD.size;
    // Even places lie 220 away and odd ones 285. The angle runs from -60 to 215, which leaves part
    // of the circle open.
    const [x, y] = polar(0, 0, CROWD.distances[turn % 2] ?? 0, CROWD.first + CROWD.step * turn);
    return { x: Math.round(boss.x + x), y: Math.round(boss.y + CROWD.squash * y) };
  });
  // Keeps just the first of the map's own places, for the player, and puts the twelve of the crowd
  // behind it.
  const birth = [...(data.role?.birth?.slice(0, 1) ?? []), ...crowd];
  return { ...map, boss, data: { ...data, role: { ...data.role, birth } } };
}

/**
 * The camps list these keys in pre and previewtemp is filled under them. Both must go through this
 * function, or a camp would point to rewards that do not exist.
 */
const rewardKey = (mapid: number, tier: number) => `field_${mapid}_${tier}`;

/** Twice what the chapter's own boss gives, by shares. */
function rewards({ mapid, chapter }: Recipe) {
  // Goes to the first tier only. The shares 1, 0.6 and 0.3 are doubled to 2, 1.2 and 0.6 for
  // bossPrize.
  const chest = { tid: SampleGoods.treasureChest, count: 1 };
  return SHARES.map((share, tier) => [
    rewardKey(mapid, tier),
    formatGoodsList(bossPrize(chapter, 2 * share, ...(tier === 0 ? [chest] : []))),
  ]);
}

const bosses = recipes.map(
  ({ mapid, chapter, boss, lifeScale }, index): BossTemp => ({
    id: mapid,
    name: boss.name,
    model: boss.model,
    head: boss.icon,
    skill: SKILLS[index % SKILLS.length] ?? 0,
    chapter,
    lifeScale,
  }),
);
/**
 * A field boss opens at the chapter of its own strength, so those of the first turn open at 18, 20
 * and 22; a solo boss opens at 18 whatever its strength. The test on turn works because turns
 * start at one: a turn of 0 would count as solo.
 */
const camps = recipes.map(
  ({ mapid, type, turn, chapter, boss }): CampTemp => ({
    tid: mapid,
    mapid,
    type,
    name: boss.name,
    icon: boss.icon,
    avate: boss.model,
    turn,
    con: ConditionType.Chapter,
    conval: turn ? chapter : OPENS_AT,
    pre: SHARES.map((_, tier) => rewardKey(mapid, tier)).join("|"),
  }),
);
const maps = mapContent(
  ...recipes.map(({ mapid, mapType, boss }) => {
    // Takes mapType, not type, so that a contested boss gets its own kind of map. Only the solo
    // maps need places for a crowd.
    const map = arena(mapid, mapType, boss.name, ArenaMap.Shared);
    return mapType === CampType.FirstFieldBoss ? surrounded(map) : map;
  }),
);
const functions = defineFunctions([
  {
    id: BOSS_SWITCH,
    name: "首领殿",
    opens: atChapter(OPENS_AT),
    preview: {
      desc: "与众道友共讨野外首领",
      art: medallion("demon-face", "", { size: 120 }),
      reward: prize(points(20)),
    },
  },
]);
const purchases = privilegeRows(FIELD_PURCHASES.masterType, FIELD_PURCHASES.sonType, [
  { ...allOf(atChapter(OPENS_AT)), reward: 2 },
  { ...allOf(atVip(2)), reward: 2 },
  { ...allOf(atVip(6)), reward: 4 },
]);
const luck = privilegeRows(FIELD_LUCK.masterType, FIELD_LUCK.sonType, [
  { condictionType: AURA_CONDITION, condictionValue: 1, reward: 2 },
  { condictionType: LUCKY_CARD_CONDITION, condictionValue: 1, reward: 2 },
  { ...allOf(atVip(4)), reward: 1 },
]);
const goods = defineGoods([
  {
    tid: FIELD_TICKET,
    name: "讨伐令",
    qua: 4,
    desc: "使用后增加一次野外首领挑战次数。",
    jumpid: String(ShopJump.Mystical),
    p1: FIELD_TICKET_KIND,
    p8: TipButton.Use,
    art: goodsIcon("command-token", "red"),
  },
]);

/**
 * MULTI_BOSS_LABEL joins a condition for each turn with bars, beginning with chapter 18. The
 * description promises one new chance an hour, which is the 3600 seconds of MULTI_BOSS_PARAMS;
 * whoever changes one must change the other.
 */
export default defineContent(maps, functions, goods, {
  tables: {
    privilegetemp: { ...purchases, ...luck },
    bosstemp: rowsBy("id", bosses),
    camptemp: rowsBy("tid", camps),
    previewtemp: Object.fromEntries(recipes.flatMap(rewards)),
  },
  staticData: bossWords(bosses),
  config: {
    MULTI_BOSS_LABEL: FIELD_TURNS.map((chapter) => `${ConditionType.Chapter},${chapter}`).join("|"),
    MULTI_BOSS_PARAMS: inOrder({ most: 5, seconds: 3600, comeBack: 1 }),
    BOSS_MAX_ATK_COUNT: inOrder({ most: 5, seconds: 7200, comeBack: 1, forSale: 8, price: 30 }),
  },
  sheets: {
    boss: { group: "ManyBossView", frames: { boss_luck: medallion("fortune", "", { size: 34, tone: "jade" }) } },
  },
  images: pageScenery({ bosses: ["inferno", 0.6, "terrace"] }),
  files: {
    [getFucQueueIcon(QueueType.ManyBoss)]: medallion("demon-face", "", { size: 72 }),
  },
  json: {
    desc: {
      FIELD_BOSS: [
        "野外首领由众道友共同讨伐，倒下五分钟后复活。击败首领时才消耗一次挑战次数。",
        "按伤害名次获得奖励；带有“夺”字的首领，其宝物属于归属者，击倒归属者即可夺走归属。",
        "挑战次数每小时恢复一次，也可使用讨伐令或购买。",
        "幸运次数未用完时，讨伐奖励翻倍。光环、特权卡与贵族可增加每日幸运次数。",
      ].join("\n"),
    },
  },
  texts: {
    boss_tab_field: "野外首领",
    boss_turn: "第{}重",
    boss_first_killer: "首杀：{}",
    boss_rewards: "讨伐奖励",
    boss_activity: "首领活动",
    boss_revival_in: "{}后复活",
    boss_reward_title: "讨伐奖励",
    boss_reward_1: "第一名",
    boss_reward_2: "第二、三名",
    boss_reward_3: "其余参与者",
    ...rewardTitles([CONTESTED_FIELD], OWNER, OTHERS),
    ...rewardTitles([CampType.FirstFieldBoss], VICTORY),
    boss_contested: "夺",
    boss_field_row: "野外首领（{}/{}）",
    daily17_1: "野外首领",
  },
});
