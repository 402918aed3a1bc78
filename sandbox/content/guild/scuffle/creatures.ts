/*
 * Joins each arena boss to a drawn figure at the same index and yields creature entries, from
 * which the scuffle content takes names, portraits and map animations.
 */
import { ARENA_BOSSES } from "@/guild/scuffle/arena";
import { beast } from "../../world/creatures/beast";
import { demon } from "../../world/creatures/bipeds";
import { bird } from "../../world/creatures/hillFolk";
import { type Creature, STANDING_MOTIONS } from "../../world/creatures/motion";
import { crowned, haloed } from "../../world/creatures/regalia";
import type { CreatureEntry } from "../../world/creatures/roster";
import { serpent, turtle } from "../../world/creatures/waterFolk";

/**
 * Row order is the only link to the bosses. Keep one row for each boss: the scuffle content looks
 * entries up by boss index, so a skipped row would shift those after it.
 */
const FIGURES: readonly [name: string, creature: Creature, scale: number][] = [
  [
    "蚩尤战魂",
    haloed(crowned(demon(0x7c2f2a, { arms: "club", hair: 0x24161c, cloth: 0xd8482c }), 0xffd23c), 0xff5a2c),
    2.6,
  ],
  ["东方青龙", haloed(serpent(0x2f9c8c, 0xd8fff0, 0xf2c14e), 0x3fd0c0), 1.9],
  ["南方朱雀", haloed(bird(0xe8482c, 0xf3a03c, 0xffe07a), 0xff8a3c), 1.8],
  ["西方白虎", haloed(beast(0xf2f4fa, { ears: "round", striped: true, mane: 0xc8dcff, eyes: 0x3fa0e6 }), 0xc8dcff), 2],
  ["北方玄武", haloed(turtle(0x6a8cb0, 0x3c4c6a, 0xc8dcff, 0x5fb08a), 0x6a8cff), 1.9],
];

/** The lord of the arena and its four guardians, in the order of `ARENA_BOSSES`. */
export const ARENA_CREATURES = ARENA_BOSSES.flatMap(({ head }, index): CreatureEntry[] => {
  // The empty array lets the destructuring yield undefined values when there are more bosses than
  // figures.
  const [name, creature, scale] = FIGURES[index] ?? [];
  // `flatMap` flattens an empty array away, so an incomplete row adds no entry.
  if (!name || !creature || !scale) return [];
  return [{ model: `arena_boss${index}`, name, icon: head, creature, scale, motions: STANDING_MOTIONS }];
});
