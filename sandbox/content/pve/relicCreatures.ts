/*
 * Builds the two guardians of the south relic as roster entries, from a golem and a beast dressed
 * with regalia. The helper guardian derives model and icon from one number, so both entries differ
 * just in number, name and creature.
 */
import { beast } from "../world/creatures/beast";
import { golem } from "../world/creatures/bipeds";
import { type Creature, STANDING_MOTIONS } from "../world/creatures/motion";
import { crowned, haloed } from "../world/creatures/regalia";
import type { CreatureEntry } from "../world/creatures/roster";

/**
 * Number 1 gets icon 32291 and model relic_foe1, so a number must not be used twice.
 */
const FIRST_HEAD = 32_290;

const guardian = (number: number, name: string, creature: Creature, scale = 2.2): CreatureEntry => ({
  model: `relic_foe${number}`,
  name,
  icon: FIRST_HEAD + number,
  creature,
  scale,
  motions: STANDING_MOTIONS,
});

/** What guards the south relic, one for each edition. */
export const RELIC_CREATURES = {
  totem: guardian(0, "南疆图腾王", haloed(crowned(golem(0x8a5a34, 0xffb03c, true), 0x3dd09a), 0xffa53c)),
  drake: guardian(
    1,
    "焚原祸斗",
    haloed(beast(0x5c2420, { ruff: 0xff7a3c, mane: 0xffb03c, pale: 0xf6c89a, eyes: 0xfff07a }), 0xff5a3c),
  ),
};
