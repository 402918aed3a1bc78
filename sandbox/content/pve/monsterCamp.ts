/*
 * Sets up three monster dens with three bosses each, along with their ticket, lucky rolls,
 * pictures and texts. A short list holds what differs between the dens, and one mapping fills in
 * what they share before `bossCamps` makes the rows. The opening chapter is exported because the
 * visiting god's camps are reckoned from it. The default export adds the privileges that grant
 * extra uses and luck.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { AURA_CONDITION } from "@/cultivation/aura/protocol";
import { getFucQueueIcon, QueueType } from "@/guide/daily/queueRows";
import { BossJump } from "@/pve/bossHall/protocol";
import { CampType } from "@/pve/campaign/camps";
import { CONTESTED_MONSTER_CAMP, MONSTER_LUCK, MONSTER_SWITCH, MONSTER_TICKET } from "@/pve/monsterCamp/protocol";
import { giftBox } from "../art/festive";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { medallion } from "../art/recipes/medallion";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { allOf, atChapter, atVip, privilegeRows } from "../core/privilegeRows";
import { points } from "../guide/daily/prizes";
import { BOSSES as B } from "../world/creatures/roster";
import { ArenaMap } from "../world/maps/mapIds";
import { bossCamps, bossPrize } from "./bossCamps";
import { OTHERS, OWNER, rewardTitles } from "./rewardTitles";

/** The chapter that opens the den, and lets the player face the god who visits it. */
export const MONSTER_CHAPTER = 32;

/**
 * The dens suit chapters 32, 40 and 48. Map ids follow the position, so new dens belong at the
 * end. Only the third is contested, and its `mapType` also selects the reward titles for owner and
 * others in the export.
 */
const CAMPS = [
  { name: "幽篁魔窟", chapter: MONSTER_CHAPTER, bosses: [B.tiger, B.boar, B.fox] },
  { name: "寒潭魔窟", chapter: MONSTER_CHAPTER + 8, bosses: [B.turtle, B.crane, B.wolf] },
  {
    name: "赤焰魔窟",
    chapter: MONSTER_CHAPTER + 16,
    bosses: [B.fireOx, B.magma, B.blade],
    mapType: CONTESTED_MONSTER_CAMP,
  },
];

/**
 * `chapter` is taken out of the entry because the condition and the prizes need it too. The rest
 * is spread last, so a field given in `CAMPS` wins over the shared one of the same name. The maps
 * are 32250 to 32252, and the tiers scale the prize by 1.5, 1 and 0.7 while the points stay at 5
 * for all three.
 */
const camps = bossCamps(
  CAMPS.map(({ chapter, ...camp }, index) => ({
    mapid: 32250 + index,
    type: CampType.Monster,
    chapter,
    lifeScale: 3,
    ground: ArenaMap.Den,
    con: ConditionType.Chapter,
    conval: chapter,
    tiers: [1.5, 1, 0.7].map((factor) => bossPrize(chapter, factor, points(5))),
    ...camp,
  })),
);
/**
 * Opens with the first den. The other two wait for their own chapters through `conval`.
 */
const functions = defineFunctions([{ id: MONSTER_SWITCH, name: "魔窟", opens: atChapter(MONSTER_CHAPTER) }]);
/**
 * The ticket is spent on spoils, not on entry: by the description, one goes for each monster
 * beaten, and without any left the fight brings no spoils.
 */
const goods = defineGoods([
  {
    tid: MONSTER_TICKET,
    name: "镇魔令",
    qua: 4,
    desc: "在魔窟与幻魔营中击败魔物时，用它换取战利品。每日赠送五枚。",
    outsrc: "每日发放",
    fucjumpid: BossJump.Monster,
    art: goodsIcon("scroll-unfurled", "violet", { mark: "镇" }),
  },
]);

/**
 * Privileges are keyed by a type pair: 151 and 1 for the row of VIP 3, and the pair in
 * `MONSTER_LUCK` for luck. Luck has two sources, the aura with 3 and VIP 5 with 2, and the
 * description names both to the player. Figures told in the texts, such as three tickets for
 * triple spoils, are plain wording and don't change with the tables.
 */
export default defineContent(camps, functions, goods, {
  tables: {
    privilegetemp: {
      ...privilegeRows(151, 1, [{ ...allOf(atVip(3)), p1: 3 }]),
      ...privilegeRows(MONSTER_LUCK.masterType, MONSTER_LUCK.sonType, [
        { condictionType: AURA_CONDITION, condictionValue: 1, reward: 3 },
        { ...allOf(atVip(5)), reward: 2 },
      ]),
    },
  },
  files: {
    [getFucQueueIcon(QueueType.MonsterCamp)]: medallion("pagoda", "", { size: 72 }),
  },
  images: pageScenery({ monster_camp: ["night", 0.7, "grotto"] }),
  sheets: { monster: { group: "screens", frames: { monster_packs: goodsIcon(giftBox, "gold") } } },
  json: {
    desc: {
      MONSTER_CAMP: [
        "魔窟中的魔物倒下后不久便会重现，可与其他道友一同讨伐。",
        "每击败一只魔物消耗一枚镇魔令，按伤害名次获得战利品；令牌用完后不再获得。",
        "在有争夺标记的魔窟中，战利品的大份归魔物的归属者。",
        "与道友组队，每人可增加战利品；同盟道友加倍计算。",
        "幸运次数每日由光环与贵族特权赠送，用掉一次时战利品翻倍。",
      ].join("\n"),
    },
  },
  texts: {
    ...rewardTitles([CONTESTED_MONSTER_CAMP], OWNER, "", OTHERS),
    monster_camp_luck: "今日幸运次数",
    monster_camp_luck_gives: "幸运时战利品翻倍",
    monster_camp_tab: "魔窟",
    monster_camp_refine: "炼妖",
    monster_camp_packs: "特惠礼包",
    monster_camp_bosses: "魔物",
    monster_camp_team: "队伍",
    monster_camp_spoils: "收获",
    monster_camp_spent: "镇魔令不足，再战没有战利品",
    monster_camp_over: "镇魔令已用完，<font color=#f5c65a>{}</font>秒后返回冒险，轻触屏幕可留下",
    monster_camp_vacant: "虚位以待",
    monster_camp_leave: "离开队伍",
    monster_camp_invite: "邀请",
    monster_camp_find: "寻找队伍",
    monster_camp_alone: "独行难敌群魔，与道友结伴可增加战利品。",
    campaign123: '{}闯入了魔窟，<a href="event:camp"><u>速来并肩一战</u></a>！',
    daily17_13: "魔窟",
    campaign41: "{}的队伍",
    campaign42: "队伍加成：战利品+{}%",
    campaign55: "<font color='{}'>{}</font>/{}",
    campaign58: "组队猎魔，战利品每人+{}%",
    campaign93: "魔窟",
    campaign130: "开启后每次消耗三枚镇魔令，获得三倍战利品，是否开启？",
    campaign131: "三倍战利品",
    pboss18: "加入",
    pboss21: "我的队伍",
  },
});
