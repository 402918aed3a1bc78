export interface CreatureEntry {
  /** The folder of its sheets. */
  model: string;
  name: string;
  /** The number of its head among the boss heads. */
  icon: number;
}

const monster = (icon: number, name: string): CreatureEntry => ({ model: `m${icon}`, name, icon });
const boss = (icon: number, name: string): CreatureEntry => ({ model: `boss${icon}`, name, icon });

export const MONSTERS = [
  monster(101, "青竹团子"),
  monster(102, "赤尾狐"),
  monster(103, "灵菇怪"),
  monster(104, "獠牙山猪"),
  monster(105, "幽冥鬼火"),
  monster(106, "赤角小鬼"),
  monster(107, "霜原狼"),
  monster(108, "顽石精"),
] as const;

export const BOSSES = [
  boss(201, "啸山虎王"),
  boss(202, "大力牛魔"),
  boss(203, "九尾妖狐"),
  boss(204, "玄冰巨灵"),
] as const;
