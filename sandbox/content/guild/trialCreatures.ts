/*
 * Builds the creature entries for the guild's fights: one shared boss, one tower spirit and a list
 * of trial bosses. The foe helper gives each its model, head icon, size and motions, and the
 * regalia wrappers add crown and halo around a base creature.
 */
import { golem } from "../world/creatures/bipeds";
import { livingBlade } from "../world/creatures/haunts";
import { bird, brute } from "../world/creatures/hillFolk";
import { type Creature, STANDING_MOTIONS } from "../world/creatures/motion";
import { qilin } from "../world/creatures/qilin";
import { crowned, haloed } from "../world/creatures/regalia";
import type { CreatureEntry } from "../world/creatures/roster";

/**
 * Head icon ids are this plus the foe's number, so foe 3 gets 31904.
 */
const FIRST_HEAD = 31_901;

/**
 * The number must be unique, because both the model name and the icon id come from it. Scale is
 * 2.1 unless the caller passes another.
 */
const foe = (number: number, name: string, creature: Creature, scale = 2.1): CreatureEntry => ({
  model: `guild_foe${number}`,
  name,
  icon: FIRST_HEAD + number,
  creature,
  scale,
  motions: STANDING_MOTIONS,
});

/** Whom a guild fights together. */
export const TRIAL_CREATURES = {
  colossus: foe(0, "镇岳魔尊", haloed(crowned(golem(0x54407c, 0xff5a8c, true), 0xf3c65a), 0xb04cff)),
  towerSpirit: foe(1, "九重塔灵", haloed(crowned(livingBlade(0xf6e2b4, 0x3fd0e6), 0x3f97ee), 0x8ff0ff), 1.9),
  trials: [
    foe(2, "铁臂山魈", brute(0x4c7c6c, { skin: 0xe8b88c, staff: 0x8a5a34 })),
    foe(3, "墨玉麒麟", haloed(qilin(0x2f4c5c, { mane: 0x3dd09a, pale: 0xb8f0dc, eyes: 0xffe07a }), 0x3dd09a), 2.2),
    foe(4, "焚霄金乌", haloed(crowned(bird(0xd8482c, 0xf3c65a, 0xffe07a), 0xe8384a), 0xffa53c), 1.9),
  ],
};
