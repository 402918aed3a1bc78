/*
 * Checks that the log of a fight, replayed blow by blow, ends with the same life on both sides as
 * the fight reports. The dice are seeded, so a failing seed can be run again.
 */
import { expect, it } from "vitest";
import type { BattleLog, SkillEffect } from "@/warband/divine/protocol";
import { chargeOf, pursuitOf } from "@/warband/divine/replay/rounds";
import { type Boss, fight, type Troops } from "./battle";

const legion = { name: "", cap: 0, hp: 8000, life: 8000, atk: 400, def: 200, spd: 90 };
const skill = { id: 1, name: "", desc: "", harm: 800, heal: 700, ani_effect: "" };
const troops: Troops = { ...legion, blessing: skill, phantoms: [skill], companions: [skill, skill], advantage: 0.12 };
const boss: Boss = { ...legion, skill, drain: 0.15 };

/** A dice that falls the same way every time. */
function dice(seed: number): () => number {
  // The seed must not be 0, or the state would stay 0. Products stay far below 2^53, so the
  // arithmetic is exact.
  let state = seed;
  return () => {
    state = (state * 16_807) % 2_147_483_647;
    return state / 2_147_483_647;
  };
}

/** What a viewer of the log sees the sides end with. */
function replayed({ self, lvs, logs }: BattleLog): Record<string, number> {
  const life = Object.fromEntries(Object.entries(lvs).map(([side, { now }]) => [side, now]));
  const foe = Object.keys(lvs).find((side) => side !== self) ?? "";
  const lose = (side: string, amount: number) => {
    // Stops at zero, so the order in which blows are replayed can change the result.
    life[side] = Math.max(0, (life[side] ?? 0) - amount);
  };
  const apply = (effects: readonly SkillEffect[]) => {
    // Healing above the harm makes the amount negative, which adds life.
    for (const { _t, _kx = 0, _jx = 0 } of effects) lose(_t, _kx - _jx);
  };
  for (const round of logs.round) {
    for (const cast of [round._as, round._pg, ...(round._sk ?? []), round._bs]) apply(cast?._eff ?? []);
    // Without a named first striker the log's own side begins; the pursuit belongs to whoever
    // struck first.
    const first = round._x_lv ?? self;
    const second = first === self ? foe : self;
    for (const [side, charge] of [
      [first, chargeOf(round, first)],
      [second, chargeOf(round, second)],
      [first, pursuitOf(round)],
    ] as const) {
      lose(side === self ? foe : self, charge.hit + charge.extra);
      apply(charge.effects);
    }
  }
  return { own: life[self] ?? 0, foe: life[foe] ?? 0 };
}

it.each([
  ["an even fight", troops, boss],
  ["a boss that is nearly beaten", troops, { ...boss, life: 50 }],
  ["a boss that is far too strong", troops, { ...boss, atk: 4000, spd: 200 }],
  ["a weak member after a strong one", { ...troops, atk: 100 }, { ...boss, life: 4000 }],
  ["one that neither side can end", { ...troops, atk: 1 }, { ...boss, atk: 1 }],
])("tells %s so that its blows add up to the result", (_name, own, foe) => {
  for (let seed = 1; seed <= 20; seed++) {
    const { log, bossLife } = fight(own, foe, dice(seed));
    expect(replayed(log), `seed ${seed}`).toEqual({ own: log.lvs[log.self]?.left, foe: bossLife });
    // Only a beaten boss may show 0 and only an unhurt one 1000. With 1 life of 8000 left the
    // share is 0.125 in a thousand, which plain rounding would turn into 0.
    expect(log.nhp === 0).toBe(bossLife === 0);
    expect(log.nhp === 1000).toBe(bossLife === foe.hp);
    expect(bossLife).toBeLessThanOrEqual(foe.life);
    expect(log.logs.round.length).toBeLessThanOrEqual(12);
  }
});
