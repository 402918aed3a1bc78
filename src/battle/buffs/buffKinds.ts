import type { AttrKey } from "@/core/attributes/attributeKeys";

declare module "@/core/config/rows" {
  interface BuffTemp {
    desc?: string;

    /** The effect; see `buffEffects`. */
    type: number;
    /** The attribute record of an attribute effect. */
    attrid?: number;
    typeP1?: number;
    typeP2?: number;
    typeP3?: number;
    typeP4?: string;
    /** A `BuffClass`. */
    pnltype?: number;
    /** The most stacks from one caster; 1 when missing. */
    pileMax?: number;

    /** A `TriggerNode`. */
    triggerNode?: number;
    /** A `TriggerCondition`; without one the buff fires whenever its node is reached. */
    triggerCon?: number;
    triggerConP1?: number;
    triggerConP2?: number;
    triggerConP3?: number;
    /** A `BuffScope`. */
    scopeType?: number;

    /** A `BuffPeriod`. */
    periodType?: number;
    periodValue?: number;
    periodTimes?: number;
    /** The attribute of its carrier that makes a timed buff last longer, if not that of its effect. */
    longerBy?: AttrKey;
    /** The milliseconds between the activations of a repeating effect; 1,000 when missing. */
    actconValue?: number;

    /** The `DamageCode` of its numbers. */
    num_effect?: number;
    /** The tint of the unit: 4 is green, and any other flashes white or red. */
    mask_effect?: number;
    /** The effect round the unit for as long as the buff is in force. */
    ani_effect?: string;
    /** The picture of the word that rises from the unit as it gets the buff. */
    txt_effect?: string;
  }
}

/** The moments at which buffs fire. */
export const TriggerNode = {
  /** A buff that a unit carries is put on whenever it is not in force. */
  Always: 0,
  BeforeAttack: 1,
  Dodged: 2,
  Landed: 3,
  /** The kinds of the hit are known, its amount is not. */
  Rolled: 4,
  /** The amount is known: the attacker's turn. */
  Dealt: 6,
  /** The amount is known: the defender's turn. */
  Taken: 7,
} as const;

/** Whom a buff lands on, as seen by the unit that fires it. */
export const BuffScope = { Self: 1, Other: 2, Master: 5 } as const;

export const BuffPeriod = {
  /** Until the unit's state is reset. It tints nothing. */
  Lasting: 1,
  /** For `periodValue` milliseconds. */
  Timed: 2,
  /** Until it has taken effect `periodTimes` times. */
  Activations: 3,
  /** Until its carrier has attacked `periodTimes` times. */
  Attacks: 4,
} as const;

export const BuffClass = { Harmful: 1, Helpful: 2 } as const;

/** The parameters are `triggerConP1` to `triggerConP3`; the last is always a chance in per mille. */
export const TriggerCondition = {
  Chance: 401,
  /** The hit has the damage code P1. */
  HitKind: 402,
  /** The unit that fires it has at most P1 per mille of its life left. */
  OwnLifeBelow: 403,
  OtherLifeBelow: 404,
  /** Every P1th attack, landed hit or hit taken. */
  EveryAttack: 405,
  EveryHit: 406,
  EveryHitTaken: 407,
  /** An inlaid skill hits a unit that has exactly P1 stacks of buff P2. */
  Stacks: 420,
} as const;

/** The effect types that code or content names. `effects/registerEffects.ts` lists them all. */
export const BuffEffectType = {
  FlatAttrs: 1,
  OwnShareAttrs: 2,
  Invincible: 3,
  /** P1 per mille of the caster's blow at each tick. */
  Wound: 107,
  /** Erosion by an element, from the caster's own attributes of that element, and P1. */
  IceTick: 120,
  BurnTick: 121,
  ElectTick: 123,
  PoisonTick: 124,
  ShadowTick: 229,
  LightTick: 230,
  /** Its damage grows with the life that the caster's master has lost. */
  DesperateTick: 223,
  /** The same with the target's. */
  AgainstHurt: 248,
  /** P1 per mille of the companion's attack, times P3 per mille against a target with a buff of the effect type P2... */
  AgainstEffect: 153,
  /** ...or with the buff P2. */
  AgainstBuff: 183,
  /** Its record is per mille of the target's own values, for each of its harmful buffs. */
  AgainstMany: 251,
  Doom: 135,
  HealDamp: 138,
  /** Each value of the record is per mille of the caster's companion attack. */
  CompanionShare: 155,
  DispelHarmful: 161,
  DispelHelpful: 162,
  Transform: 200,
  /** Each value is per mille of the caster's support for the summoned kind. */
  ShadowSupport: 226,
  LightSupport: 227,
  DarkSummon: 232,
  LightSummon: 233,
  /** Skills strike with the caster's best element against the target's weakest. */
  ElementMastery: 244,
  Dizzy: 246,
  AvatarChange: 250,
  MirrorRobot: 252,
} as const;
