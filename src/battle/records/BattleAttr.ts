import { ATTR_KEYS, type AttrKey } from "@/core/attributes/attributeKeys";

/** What buffs switch on (1) and off (0). */
export const STATE_KEYS = [
  "henshin_state",
  "henshin2_state",
  "ssummon_state",
  "lsummon_state",
  "dizzy_state",
  "invincible_state",
] as const;
export type StateKey = (typeof STATE_KEYS)[number];

type Values = Record<AttrKey | StateKey, number>;

const ZEROS = Object.fromEntries([...ATTR_KEYS, ...STATE_KEYS].map((key) => [key, 0]));

/** Tells the compiler of the fields that `init` writes. */
const WithValues = class {} as new () => Values;

/** A number for every attribute and state, all 0 at first. */
export class BattleAttr extends WithValues {
  constructor() {
    super();
    this.init();
  }

  init(): void {
    Object.assign(this, ZEROS);
  }
}

/** What buffs add to the player. */
export class PlayerBattleAttr extends BattleAttr {}
