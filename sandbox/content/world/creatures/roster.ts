import { beast } from "./beast";
import { demon, golem } from "./bipeds";
import { cauldron, lantern } from "./haunts";
import { bird, brute, spider, treant } from "./hillFolk";
import type { Creature } from "./motion";
import { crowned, haloed } from "./regalia";
import { sprite } from "./sprite";
import { carp, crab, serpent, toad, turtle } from "./waterFolk";

export interface CreatureEntry {
  /** The folder of its sheets. */
  model: string;
  name: string;
  /** The number of its head among the boss heads. */
  icon: number;
  creature: Creature;
  scale: number;
}

function monster(icon: number, name: string, creature: Creature, scale = 1): CreatureEntry {
  return { model: `m${icon}`, name, icon, creature, scale };
}

function boss(icon: number, name: string, creature: Creature, scale = 2): CreatureEntry {
  return { model: `boss${icon}`, name, icon, creature, scale };
}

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
} satisfies Record<string, CreatureEntry>;

const RUBY = 0xe8384a;
const JADE = 0x3dd09a;
const SAPPHIRE = 0x3f97ee;

const whiteTiger = beast(0xf4f2f8, { ears: "round", striped: true, mane: 0xf8a030, eyes: 0x4fc860 });
const skyFox = beast(0xb8a4f4, { brushes: 9, mark: 0x7ff0ff, pale: 0xffffff, eyes: 0xe83c78 });
const blackBoar = beast(0x5c4a58, { tusked: true, mane: 0xe8483a, pale: 0xb09aa0, eyes: 0xffc83c });
const nightWolf = beast(0x465488, { brushes: 1, mane: 0xe6f2ff, mark: 0xffe9a0, pale: 0xcfdcf4, eyes: 0xffd23c });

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
  crane: boss(213, "踏梅鹤妖", bird(0xffffff, 0x35304c, RUBY), 1.9),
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
  roc: boss(224, "金翅大鹏", bird(0xf0b040, 0xb8402c, 0x3fb8e6)),
  wolf: boss(225, "朔风狼主", haloed(nightWolf, 0x8fe0ff), 2.2),
  pine: boss(226, "万年松魈", treant(0x5f4c58, "needles", 0x24786c), 1.9),
  leviathan: boss(227, "照影玄鲲", crowned(carp(0x3c4c9c, 0x8ff4ff), RUBY), 2.1),
  iceCrab: boss(228, "玄霜蟹帅", crowned(crab(0x8a84e8), SAPPHIRE), 2.1),
  torchDragon: boss(229, "昆仑烛龙", haloed(serpent(0xd8383c, 0xffe6a0, 0xffb43c), 0xff8a2c)),
} satisfies Record<string, CreatureEntry>;

/** The foe of the opening, which draws his sheets. */
export const SILENCER = boss(291, "噬音魔君", demon(0x55468a, { arms: "axe", hair: 0xe9e4ff, cloth: 0x241c3a }), 2.3);
