import { beast } from "./beast";
import { demon, golem } from "./bipeds";
import type { Creature } from "./motion";
import { sprite } from "./sprite";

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

export const MONSTERS = [
  monster(101, "青竹团子", sprite(0xb8e67a, "leaves", 0x3fa84f)),
  monster(102, "赤尾狐", beast(0xf5823c, { brushes: 1 })),
  monster(103, "灵菇怪", sprite(0xffeed2, "cap", 0xe8504a)),
  monster(104, "獠牙山猪", beast(0x9a6a4c, { tusked: true, mane: 0x4f352f, pale: 0xd2a984, eyes: 0xe0482c })),
  monster(105, "幽冥鬼火", sprite(0xd6f4ff, "flame", 0x5a9cff)),
  monster(106, "赤角小鬼", demon(0xec6a58, { arms: "club", hair: 0x3c2c4c, cloth: 0xf0b040 })),
  monster(107, "霜原狼", beast(0x8aa4c8, { brushes: 1, mane: 0xe6f2ff, pale: 0xf2f8ff, eyes: 0x3fd0e6 }), 1.1),
  monster(108, "顽石精", golem(0xa39c92, 0xffb43c), 1.1),
] as const;

export const BOSSES = [
  boss(201, "啸山虎王", beast(0xf8a030, { ears: "round", striped: true, eyes: 0x4fc860 }), 2.2),
  boss(202, "大力牛魔", demon(0x6a5a86, { arms: "axe", hair: 0xe8483a, cloth: 0xc0303c, bull: true })),
  boss(203, "九尾妖狐", beast(0xfff4f6, { brushes: 9, mark: 0xf0508c, pale: 0xffffff, eyes: 0xe83c78 })),
  boss(204, "玄冰巨灵", golem(0x7fa8d6, 0x8ff4ff, true)),
] as const;
