import { sumOf } from "@/core/utils/lists";
import type { BattleRound, SkillEffect } from "../protocol";

/** What a charge does when it arrives. */
export interface Charge {
  hit: number;
  /** What the other side takes besides. */
  extra: number;
  effects: readonly SkillEffect[];
}

/** The charge of one side in a round's clash. */
export function chargeOf(round: BattleRound, side: string): Charge {
  const { _x_lv, _x_dmg = 0, _h_dmg = 0, _x_fs = 0, _h_fs = 0, _x_bf = [], _h_bf = [] } = round;
  return _x_lv === side ? { hit: _x_dmg, extra: _h_fs, effects: _x_bf } : { hit: _h_dmg, extra: _x_fs, effects: _h_bf };
}

export const pursuitOf = ({ _a_dmg = 0, _a_bf = [] }: BattleRound): Charge => ({
  hit: _a_dmg,
  extra: 0,
  effects: _a_bf,
});

/** What a side loses, and what it regains. */
export function sumOfEffects(effects: readonly SkillEffect[], side: string): { lost: number; regained: number } {
  const own = effects.filter(({ _t }) => _t === side);
  return { lost: sumOf(own, ({ _kx = 0 }) => _kx), regained: sumOf(own, ({ _jx = 0 }) => _jx) };
}

/** Two waves that add up to the whole, as only whole numbers are shown. */
export function inTwoWaves(effects: readonly SkillEffect[]): [first: SkillEffect[], second: SkillEffect[]] {
  const share = (portion: (value: number) => number) =>
    effects.map(({ _t, _kx = 0, _jx = 0 }) => ({ _t, _kx: portion(_kx), _jx: portion(_jx) }));
  return [share((value) => Math.floor(value / 2)), share((value) => Math.ceil(value / 2))];
}
