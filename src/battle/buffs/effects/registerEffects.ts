/*
 * Links each effect type to the code that carries it out, by passing the pairs of one table to
 * `buffEffects`. Importing the module registers nothing: `registerEffects` has to run before buffs
 * are put on.
 */
import { type BuffEffect, buffEffects } from "../BuffActiveUtils";
import { BuffEffectType } from "../buffKinds";
import {
  BuffActive_138,
  BuffActive_244,
  BuffCommActive_1,
  BuffCommActive_2,
  BuffCommActive_3,
  CASTER_SHARE_TYPES,
} from "./attributeEffects";
import { BuffCommActive_4, TICK_TYPES } from "./BuffCommActive_4";
import { BuffActive_161, BuffActive_162 } from "./dispelEffects";
import { BuffActive_252 } from "./mirrorEffect";
import {
  BuffActive_200,
  BuffActive_232,
  BuffActive_233,
  BuffActive_246,
  BuffActive_250,
  invincibility,
} from "./stateEffects";

/**
 * One effect may serve many types. Those of the caster's shares and of the ticks come from the
 * modules that define them, so a new share or tick formula is registered without a change here.
 */
const EFFECTS: readonly (readonly [effect: BuffEffect, ...types: number[]])[] = [
  [BuffCommActive_1, BuffEffectType.FlatAttrs],
  [BuffCommActive_2, BuffEffectType.OwnShareAttrs],
  [BuffCommActive_3, ...CASTER_SHARE_TYPES],
  [BuffCommActive_4, ...TICK_TYPES],
  [invincibility, BuffEffectType.Invincible],
  [BuffActive_138, BuffEffectType.HealDamp],
  [BuffActive_161, BuffEffectType.DispelHarmful],
  [BuffActive_162, BuffEffectType.DispelHelpful],
  [BuffActive_200, BuffEffectType.Transform],
  [BuffActive_232, BuffEffectType.DarkSummon],
  [BuffActive_233, BuffEffectType.LightSummon],
  [BuffActive_244, BuffEffectType.ElementMastery],
  [BuffActive_246, BuffEffectType.Dizzy],
  [BuffActive_250, BuffEffectType.AvatarChange],
  [BuffActive_252, BuffEffectType.MirrorRobot],
];

export function registerEffects(): void {
  for (const [effect, ...types] of EFFECTS) {
    // All types of a row get the same effect object, so what belongs to a single buff must be kept
    // in its `BuffInfo`.
    for (const type of types) buffEffects.register(type, effect);
  }
}
