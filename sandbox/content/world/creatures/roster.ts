/*
 * Lists the creatures of the game as data: which builder draws each one, in which colours, how
 * large, and with which set of motions. `monster` and `boss` turn a number, a name and a finished
 * `Creature` into an entry, deriving the folder and the motions themselves. Crowns and halos are
 * wrapped round a creature before it is entered, so the entry carries the height they add.
 * Creatures are built once, when the module loads, but nothing is drawn until somebody calls their
 * `draw`.
 */
import { beast } from "./beast";
import { demon, golem } from "./bipeds";
import { crane } from "./crane";
import { eagle } from "./eagle";
import { cloudling, jellyfish, scorpion } from "./farFolk";
import { cauldron, guard, lantern, livingBlade, parasol } from "./haunts";
import { bird, brute, spider, treant } from "./hillFolk";
import { type Creature, MOTIONS, PACK_MOTIONS, type Repertoire, STANDING_MOTIONS } from "./motion";
import { crowned, haloed } from "./regalia";
import { sprite } from "./sprite";
import { carp, crab, serpent, toad, turtle } from "./waterFolk";
import { whale } from "./whale";

/**
 * Model, creature, scale and motions are just what `creatureMapSheets` takes, in that order.
 */
export interface CreatureEntry {
  /** The folder of its sheets. */
  model: string;
  /**
   * Carried along as plain data: neither the folder nor the motions depend on it, so it can change
   * without moving any sheets.
   */
  name: string;
  /** The number of its head among the boss heads. */
  icon: number;
  /**
   * Already wearing its crown or halo, if it has one. Its `height` therefore covers them, and the
   * canvas and the place of the health bar are worked out from that.
   */
  creature: Creature;
  /**
   * Must not be 0, since `planOf` divides the room for the health bar by it. That keeps the gap
   * equal on the map: 20 units of the drawing at scale 1, but 10 at scale 2.
   */
  scale: number;
  /**
   * One sheet is made for each action found here, so an action that is missing gets no sheet. Pass
   * it to `creatureMapSheets` explicitly, as that falls back to the full `MOTIONS` without it.
   */
  motions: Repertoire;
}

/**
 * The first number that gets the shorter set of drawings. The comparison is strict, so 115 still
 * has the full one and 116 does not.
 */
const FIRST_OF_FAR_LANDS = 116;

/**
 * The number does three jobs: it names the folder, picks the head, and decides how many drawings
 * the monster gets. Giving a monster another number can therefore change its animation as well as
 * its path: moved from 115 to 116, it would go from 26 drawings to 14 and from `m115` to `m116`.
 */
function monster(icon: number, name: string, creature: Creature, scale = 1): CreatureEntry {
  const motions = icon < FIRST_OF_FAR_LANDS ? MOTIONS : PACK_MOTIONS;
  return { model: `m${icon}`, name, icon, creature, scale, motions };
}

/**
 * Unlike `monster`, it pays no heed to the number when it picks the motions. A boss has poses for
 * standing, attacking and dying but none for walking, so one that is to move about needs another
 * set. The default scale is 2, twice that of a monster.
 */
function boss(icon: number, name: string, creature: Creature, scale = 2): CreatureEntry {
  return { model: `boss${icon}`, name, icon, creature, scale, motions: STANDING_MOTIONS };
}

/**
 * `satisfies` checks each entry but keeps the exact keys, so a misspelt key is an error where the
 * table is used. Each number may occur only once, because two entries with the same one would
 * share a folder. Keys such as `fox` and `crab` come back among the bosses without a clash, since
 * the folders there start with `boss` instead of `m`.
 */
export const MONSTERS = {
  dumpling: monster(101, "青竹团子", sprite(0xb8e67a, "leaves", 0x3fa84f)),
  fox: monster(102, "赤尾狐", beast(0xf5823c, { brushes: 1 })),
  mushroom: monster(103, "灵菇怪", sprite(0xffeed2, "cap", 0xe8504a)),
  boar: monster(104, "獠牙山猪", beast(0x9a6a4c, { tusked: true, mane: 0x4f352f, pale: 0xd2a984, eyes: 0xe0482c })),
  wisp: monster(105, "幽冥鬼火", sprite(0xd6f4ff, "flame", 0x5a9cff)),
  imp: monster(106, "赤角小鬼", demon(0xec6a58, { arms: "club", hair: 0x3c2c4c, cloth: 0xf0b040 })),
  wolf: monster(107, "霜原狼", beast(0x8aa4c8, { brushes: 1, mane: 0xe6f2ff, pale: 0xf2f8ff, eyes: 0x3fd0e6 }), 1.1),
  stone: monster(108, "顽石精", golem(0xa39c92, 0xffb43c), 1.1),
  monkey: monster(109, "偷笋猴", brute(0xa8744a, { skin: 0xffcfa8 }), 0.85),
  snake: monster(110, "花斑蛇", serpent(0xd8a040, 0xfff0cf), 0.8),
  crab: monster(111, "青壳蟹", crab(0x4fa0b8), 0.85),
  frog: monster(112, "桃溪蛙", toad(0x6cc060, 0xf0903c), 0.85),
  lantern: monster(113, "纸灯鬼", lantern(0xf6e2b4, 0x6ce0a0), 0.85),
  crow: monster(114, "寒鸦", bird(0x5a5a80, 0x2c2a44, 0x7fd8ff), 0.8),
  sapling: monster(115, "雪松童子", treant(0xb08a64, "needles", 0x5cb088), 0.75),
  // The buried town
  scorpion: monster(116, "流沙蝎", scorpion(0xc8843c, 0xf0a030), 0.85),
  fennec: monster(117, "大耳沙狐", beast(0xf6d490, { brushes: 1, pale: 0xfffaf0, eyes: 0x3c8a9c })),
  vulture: monster(118, "秃鹫", eagle(0x7a5444, 0xd8b89c, 0xf0786a), 0.8),
  idol: monster(119, "石佛童", golem(0xdcae78, 0x3fd0c0), 1.1),
  sentry: monster(120, "陶甲兵", guard(0xb88a64, 0x2f9c94, 0x6af0d8), 0.85),
  // The marsh
  glowcap: monster(121, "荧菇童", sprite(0xd8fff0, "cap", 0x9a6cf0)),
  newt: monster(122, "毒苔蛙", toad(0x3c9c8c, 0xff7ae0), 0.85),
  marshSpider: monster(123, "夜光蛛", spider(0x2f4c74, 0x5affd8), 0.85),
  phosphor: monster(124, "沼泽磷火", sprite(0xe0fff0, "flame", 0x3ce09c)),
  mossTree: monster(125, "苔衣树童", treant(0x4c6a64, "blossom", 0x58c8a0), 0.75),
  // The sword valley
  cinder: monster(126, "炭火团子", sprite(0x54404c, "flame", 0xff7a2c)),
  magma: monster(127, "熔岩石精", golem(0x5c4454, 0xff8a2c), 1.1),
  hellhound: monster(
    128,
    "焰鬃犬",
    beast(0x6a3c48, { brushes: 1, mane: 0xff7a2c, pale: 0xffb45a, eyes: 0xffd23c }),
    1.1,
  ),
  blade: monster(129, "无主剑灵", livingBlade(0xa8b4cc, 0xff7a3c), 0.85),
  smith: monster(130, "铸剑小鬼", demon(0xd8704c, { arms: "club", hair: 0x2c2434, cloth: 0x6a4a58 })),
  // The maples
  maple: monster(131, "红叶童子", sprite(0xffe0b0, "leaves", 0xe8482c)),
  tanuki: monster(
    132,
    "偷钟狸",
    beast(0xa87850, { ears: "round", brushes: 1, mark: 0x5c3c34, pale: 0xffe8c8, eyes: 0x4a3430 }),
  ),
  ginkgoApe: monster(133, "银杏猴", brute(0xf0bc3c, { skin: 0xfff0d0 }), 0.85),
  bellFrog: monster(134, "撞钟蟾", toad(0xb8963c, 0x4a9c84), 0.85),
  mapleTree: monster(135, "枫树精", treant(0x6a4440, "blossom", 0xf0602c), 0.75),
  // The deep
  jellyfish: monster(136, "琉璃水母", jellyfish(0xffa0d0, 0x8ff4ff), 0.85),
  yaksha: monster(137, "巡海夜叉", demon(0x4fa8c8, { arms: "axe", hair: 0xf0603c, cloth: 0xf0c04c })),
  coralCrab: monster(138, "珊瑚蟹", crab(0xff7a9c), 0.85),
  goldfish: monster(139, "金鳞小将", carp(0xffb03c, 0xff6a5c), 0.85),
  seaTurtle: monster(140, "驮碑龟", turtle(0x8cd8a8, 0x4c7c9c, 0xff9cc0), 0.85),
  // The midnight market
  parasol: monster(141, "纸伞鬼", parasol(0xe8486a, 0xffd86a), 0.85),
  blackCat: monster(142, "引魂猫", beast(0x3c3458, { mark: 0x5affb0, pale: 0x7a6ca8, eyes: 0x5affb0 })),
  redLantern: monster(143, "红灯鬼", lantern(0xf0583c, 0xb88cff), 0.85),
  ghost: monster(144, "无面摊主", sprite(0xf0e8ff, "flame", 0x9a5cf0)),
  hopper: monster(145, "守夜骨将", guard(0x6c5c94, 0xe8486a, 0x5affb0), 0.85),
  // The court of heaven
  cloudling: monster(146, "云团子", cloudling(0xffffff, 0x5a9cf0)),
  crane: monster(147, "白鹤童子", crane(0xffffff, 0x6c84c4, 0xe8384a), 0.75),
  jadeHare: monster(148, "捣药兔", sprite(0xffffff, "ears", 0xf5a0c0)),
  lion: monster(149, "守殿狮", beast(0xffdc8c, { ears: "round", ruff: 0x4fb0d8, pale: 0xfffaf0, eyes: 0x3c8ae0 }), 1.1),
  soldier: monster(150, "金甲天兵", guard(0xf0c04c, 0x4c8ce0, 0x8ff0ff), 0.85),
  // The sea of stars
  starlet: monster(151, "小星灵", cloudling(0x6a58d8, 0xffe07a, true)),
  prism: monster(152, "星晶石灵", golem(0x6c60c8, 0xff9ce8), 1.1),
  starJelly: monster(153, "银河水母", jellyfish(0x7a6af0, 0xffe07a), 0.85),
  comet: monster(154, "彗尾狐", beast(0x8cb4ff, { brushes: 3, mark: 0xffe07a, pale: 0xffffff, eyes: 0xd84ce0 })),
  voidSnake: monster(155, "虚空蛇", serpent(0x4034a0, 0x9cf0ff), 0.8),
} satisfies Record<string, CreatureEntry>;

/**
 * The stones for the crowns below. This one is also handed to the crane boss as a plain colour, so
 * changing it repaints that bird too.
 */
const RUBY = 0xe8384a;
const JADE = 0x3dd09a;
const SAPPHIRE = 0x3f97ee;

/**
 * A bare beast: the wrappers return copies and leave it as it is. The entry puts the crown on
 * first and the halo round that, so the wheel is sized by the height with the crown, and the
 * flames lie behind everything.
 */
const whiteTiger = beast(0xf4f2f8, { ears: "round", striped: true, mane: 0xf8a030, eyes: 0x4fc860 });
/**
 * Has as many brushes as the plain `fox` boss. The two differ in their colours, their scale and
 * the crown.
 */
const skyFox = beast(0xb8a4f4, { brushes: 9, mark: 0x7ff0ff, pale: 0xffffff, eyes: 0xe83c78 });
const blackBoar = beast(0x5c4a58, { tusked: true, mane: 0xe8483a, pale: 0xb09aa0, eyes: 0xffc83c });
/**
 * Gets a halo but no crown, so its height grows by the 16 of the wheel and its brow stays bare.
 */
const nightWolf = beast(0x465488, { brushes: 1, mane: 0xe6f2ff, mark: 0xffe9a0, pale: 0xcfdcf4, eyes: 0xffd23c });

/**
 * The entries are not in the order of their numbers: 259 and 260 stand before 254, so take a
 * number from `icon`, never from the position. A scale applies to the height with all regalia. The
 * hare is 78 tall, its crown adds nothing because 16 over its brow is only 65, the halo makes it
 * 94, and at 2.1 that comes to about 197.
 */
export const BOSSES = {
  tiger: boss(201, "啸山虎王", beast(0xf8a030, { ears: "round", striped: true, eyes: 0x4fc860 }), 2.2),
  bull: boss(202, "大力牛魔", demon(0x6a5a86, { arms: "axe", hair: 0xe8483a, cloth: 0xc0303c, bull: true })),
  fox: boss(203, "九尾妖狐", beast(0xfff4f6, { brushes: 9, mark: 0xf0508c, pale: 0xffffff, eyes: 0xe83c78 })),
  giant: boss(204, "玄冰巨灵", golem(0x7fa8d6, 0x8ff4ff, true)),
  toad: boss(205, "吞雨金蟾", toad(0xf0b83c, 0xe0482c), 2.1),
  viper: boss(206, "青鳞蛇君", serpent(0x2fa878, 0xf4f0a8), 1.9),
  trueTiger: boss(207, "虎王真身", haloed(crowned(whiteTiger, JADE), 0xffa53c), 2.3),
  crab: boss(208, "横江蟹将", crab(0xe8583c)),
  peachTree: boss(209, "千年桃妖", treant(0x8a5a44, "blossom", 0xf778ac), 1.9),
  carp: boss(210, "赤鳞鲤王", carp(0xf0503c, 0xffc860)),
  lantern: boss(211, "渔火灯魔", lantern(0xe03c3c, 0x5ab4ff)),
  ape: boss(212, "撼岭雪猿", brute(0xeef4ff, { skin: 0x7c9ce0 }), 2.1),
  crane: boss(213, "踏梅鹤妖", crane(0xffffff, 0x35304c, RUBY), 1.7),
  turtle: boss(214, "冰甲玄龟", turtle(0x6cc0b4, 0x34508c, 0x9ff0ff), 2.1),
  hare: boss(215, "望月兔王", haloed(crowned(sprite(0xfff8fc, "ears", 0xf0508c), RUBY), 0xffe07a), 2.1),
  trueFox: boss(216, "九尾天狐", crowned(skyFox, SAPPHIRE), 2.2),
  panda: boss(217, "食铁熊罴", brute(0xfaf6ee, { staff: 0x9a5cd0 }), 2.1),
  spider: boss(218, "盘丝蛛后", crowned(spider(0x7a44b0, 0xff5c6c), JADE)),
  floodDragon: boss(219, "碧波蛟龙", serpent(0x3f9ce6, 0xe6fbff, 0xf78ab8)),
  cauldron: boss(220, "丹炉老怪", cauldron(0x4f9484, 0xff7a2c)),
  boar: boss(221, "拱山猪王", crowned(blackBoar, RUBY), 2.2),
  monkey: boss(222, "醉仙猴王", crowned(brute(0xe8a030, { skin: 0xffb4a0, staff: 0xd8303c }), JADE)),
  toadQueen: boss(223, "胭脂蟾后", crowned(toad(0xe85c94, 0x7a3cb0), SAPPHIRE), 2.1),
  roc: boss(224, "金翅大鹏", eagle(0xf0b040, 0xfff2cc, 0x3fb8e6)),
  wolf: boss(225, "朔风狼主", haloed(nightWolf, 0x8fe0ff), 2.2),
  pine: boss(226, "万年松魈", treant(0x5f4c58, "needles", 0x24786c), 1.9),
  leviathan: boss(227, "照影玄鲲", crowned(whale(0x34509c, 0x8ff4ff), RUBY), 2.1),
  iceCrab: boss(228, "玄霜蟹帅", crowned(crab(0x8a84e8), SAPPHIRE), 2.1),
  torchDragon: boss(229, "焚天烛龙", haloed(serpent(0xd8383c, 0xffe6a0, 0xffb43c), 0xff8a2c)),
  scorpion: boss(230, "鸣沙蝎王", crowned(scorpion(0x9c4a34, 0xffb83c), JADE), 2.1),
  sandSnake: boss(231, "流沙蟒君", serpent(0xe0a848, 0xfff4d0)),
  buddha: boss(232, "无言石佛", haloed(golem(0xe6bc84, 0x3fe0d0), 0xffd86a)),
  general: boss(233, "楼兰骨将", crowned(guard(0xa87850, 0xd8483a, 0x6af0d8), RUBY)),
  mushroom: boss(234, "万菇之母", haloed(sprite(0xf0fff8, "cap", 0xe86ad8), 0x5affd8), 2.3),
  mossTree: boss(235, "忘忧树翁", treant(0x3c5854, "blossom", 0x3cc0a0), 1.9),
  swampSnake: boss(236, "九泽毒蛟", crowned(serpent(0x6a4cb0, 0x9affd8, 0x5affd8), JADE), 1.9),
  magma: boss(237, "地心熔灵", golem(0x4c3444, 0xff7a1c, true), 2.1),
  blade: boss(238, "千刃剑魄", haloed(livingBlade(0xc8ccdc, 0xff5a3c), 0xff8a2c), 1.8),
  fireOx: boss(239, "火焰牛王", demon(0xb83c34, { arms: "axe", hair: 0xffb43c, cloth: 0x3c2c44, bull: true }), 2.1),
  mapleTree: boss(240, "丹枫老妖", crowned(treant(0x5a3438, "blossom", 0xe8402c), SAPPHIRE), 1.8),
  stoneLion: boss(
    241,
    "镇寺石狮",
    beast(0xb8b4b0, { ears: "round", ruff: 0xd8482c, pale: 0xf0ece4, eyes: 0xffb43c }),
    2.3,
  ),
  jellyfish: boss(242, "琉璃水母后", crowned(jellyfish(0xc88cff, 0xffb0e0), SAPPHIRE), 2.1),
  yaksha: boss(
    243,
    "分水夜叉王",
    crowned(demon(0x2f7cb0, { arms: "axe", hair: 0xe8483a, cloth: 0xf0c04c }), RUBY),
    2.1,
  ),
  pearlTurtle: boss(244, "负山灵鳌", haloed(turtle(0x5cb0a0, 0xb85c84, 0xfff0c0), 0x8ff0ff), 2.1),
  parasol: boss(245, "断桥伞娘", haloed(parasol(0x7a4ce0, 0xffb0d0), 0xb88cff), 2.1),
  blackCat: boss(246, "九命玄猫", beast(0x2c2648, { brushes: 3, mark: 0xff5a8c, pale: 0x8c6ae0, eyes: 0x5affb0 }), 2.3),
  lanternQueen: boss(247, "千灯夫人", crowned(lantern(0xb03cc0, 0xffb04a), JADE), 2.1),
  nightGuard: boss(248, "无常鬼将", haloed(guard(0x403460, 0x5affb0, 0xff5a6a), 0x5affb0), 2.1),
  goldenGuard: boss(249, "南天神将", haloed(guard(0xf4c84c, 0xe8483a, 0x8ff0ff), 0xffe07a), 2.1),
  goldenLion: boss(
    250,
    "金毛犼",
    crowned(beast(0xffc84c, { ears: "round", ruff: 0xf0783c, pale: 0xfff4d8, eyes: 0xe8384a }), SAPPHIRE),
    2.3,
  ),
  phoenix: boss(251, "栖云彩凤", haloed(bird(0xff8a5c, 0xffd24c, 0x5ac8f0), 0xffb43c)),
  thunderCloud: boss(252, "雷部云君", crowned(cloudling(0x7c90c0, 0xffe03c), RUBY), 2.4),
  whiteDragon: boss(253, "瑶池玉龙", serpent(0xf4f8ff, 0xb8dcff, 0xffd24c)),
  dragonKing: boss(259, "沧溟龙王", crowned(serpent(0x2c9cb8, 0xfff0c0, 0xff6a5c), RUBY)),
  nightLord: boss(260, "无面夜主", crowned(sprite(0xf4ecff, "flame", 0x7a3ce0), RUBY), 2.2),
  starWhale: boss(254, "吞星玄鲸", haloed(whale(0x3c2c9c, 0xff9ce8), 0x9cc8ff), 2.1),
  prism: boss(255, "北斗晶皇", golem(0x584cc0, 0xff8ae8, true), 2.1),
  starFox: boss(
    256,
    "银河天狐",
    crowned(beast(0xa8c4ff, { brushes: 9, mark: 0xffe07a, pale: 0xffffff, eyes: 0xd84ce0 }), RUBY),
    2.3,
  ),
  starMother: boss(257, "紫微星母", haloed(cloudling(0x8c5cf0, 0xfff08a, true), 0xffe07a), 2.4),
  voidLord: boss(
    258,
    "太虚魔尊",
    haloed(demon(0x3c2c7c, { arms: "axe", hair: 0x9cf0ff, cloth: 0xe85cc0, bull: true }), 0xb88cff),
    2.2,
  ),
} satisfies Record<string, CreatureEntry>;

/** The foe of the opening, which draws his sheets. */
export const SILENCER = boss(291, "噬音魔君", demon(0x55468a, { arms: "axe", hair: 0xe9e4ff, cloth: 0x241c3a }), 2.3);

/** Those who keep the coins of the gold camp's vault, which draws their sheets. */
export const COIN_TOAD = monster(292, "聚宝金蟾", toad(0xffcf3c, 0xe8482c), 0.9);

/** The same in the realm of the experience camp and in the mine of the batch camp, with their wardens. */
export const IDLE_THOUGHT = monster(295, "杂念", sprite(0x6a5a9c, "flame", 0xe070ff), 0.95);
/**
 * Kept out of the tables like the others down here, so a loop over `MONSTERS` or `BOSSES` does not
 * meet it. It and `TRUE_DEMON` have separate numbers and so separate folders, which lets both sets
 * of sheets exist side by side. The second form is larger, 2.1 against 1.7, and has `bull` set.
 */
export const INNER_DEMON = boss(
  296,
  "心魔",
  haloed(demon(0x4c3a78, { arms: "axe", hair: 0xe070ff, cloth: 0x2a1c4a }), 0xb060ff),
  1.7,
);
/** What he turns out to be. */
export const TRUE_DEMON = boss(
  297,
  "心魔真身",
  haloed(demon(0x241638, { arms: "axe", hair: 0xff5a8c, cloth: 0xb02c6c, bull: true }), 0xff4c9c),
  2.1,
);
/**
 * Made by `monster`, so its folder is `m293` although its number lies beyond those of the bosses.
 * Being over the limit of 116, it gets the shorter set, which does include a walk.
 */
export const ORE_SPIRIT = monster(293, "玄晶石灵", golem(0x7a86b8, 0x6ff0d8), 1.1);
/**
 * The same build as the spirit with the third argument of `golem` set, as for the golem bosses
 * `giant`, `magma` and `prism`. It comes from `boss`, so it has no walk, and its scale of 1.6
 * stays below the usual 2.
 */
export const ORE_WARDEN = boss(294, "守矿晶王", golem(0x56609c, 0xffb0f0, true), 1.6);
