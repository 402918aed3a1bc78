import { ATTR_KEYS, type AttrKey } from "@/core/attributes/attributeKeys";

/** What buffs switch on (1) and off (0). */
const STATE_KEYS = [
  "henshin_state",
  "henshin2_state",
  "ssummon_state",
  "lsummon_state",
  "dizzy_state",
  "invincible_state",
] as const;
export type StateKey = (typeof STATE_KEYS)[number];

type Values = Record<AttrKey | StateKey, number>;

/** Tells the compiler of the values that are defined below. */
const WithValues = class {} as new () => Values;

/**
 * A number for every attribute and state, all 0 at first. A monster uses a handful of the hundreds, so the zeros are
 * inherited: a copy made by spreading has only what was set.
 */
export class BattleAttr extends WithValues {
  init(): void {
    for (const key of Object.keys(this)) Reflect.set(this, key, 0);
  }
}

for (const key of [...ATTR_KEYS, ...STATE_KEYS]) BattleAttr.prototype[key] = 0;

/** What buffs add to the player. */
export class PlayerBattleAttr extends BattleAttr {}
