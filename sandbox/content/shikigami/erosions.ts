import { BuffClass, BuffPeriod, BuffScope, BuffEffectType as Effect, TriggerNode } from "@/battle/buffs/buffKinds";
import { elementOf } from "@/battle/formulas/elements";
import type { BuffTemp } from "@/core/config/rows";
import { SampleBuff } from "../battle/sampleSkills";
import { defineContent, rowsBy } from "../build/defineContent";

interface Erosion extends Pick<BuffTemp, "type" | "typeP1" | "typeP2" | "typeP3" | "attrid"> {
  /** How a skill's description tells of it. */
  words: string;
}

const AFTER_TALENT = 31_310;
const AFTER_MAGIC = 31_320;
const LIGHTNING = 31_323;

const TICKS = [
  Effect.BurnTick,
  Effect.IceTick,
  Effect.ElectTick,
  Effect.PoisonTick,
  Effect.ShadowTick,
  Effect.LightTick,
];

const talentErosions = TICKS.map((type): Erosion => ({ type, typeP1: 600, words: "使其被持续侵蚀4秒" }));

/** Most of them feed on what the fight has already done to the target. */
const magicErosions: readonly Erosion[] = [
  { type: Effect.AgainstEffect, typeP1: 400, typeP2: Effect.Wound, typeP3: 2000, words: "续燃4秒，灼烧者加倍" },
  { type: Effect.AgainstBuff, typeP1: 400, typeP2: SampleBuff.brittle, typeP3: 2000, words: "冻骨4秒，冰裂者加倍" },
  { type: Effect.AgainstMany, attrid: LIGHTNING, words: "引雷4秒，其减益越多越痛" },
  { type: Effect.PoisonTick, typeP1: 300, words: "施瘴4秒" },
  { type: Effect.AgainstHurt, typeP1: 300, typeP3: 1, words: "噬影4秒，其伤势越重越痛" },
  { type: Effect.LightTick, typeP1: 300, words: "灼照4秒" },
];

/** Adds an effect to the last sentence of a description. */
export const andAlso = (desc: string | undefined, effect = ""): string => `${desc?.replace(/。$/, "，")}并${effect}。`;

/** What the skills of each element leave on their targets. The lists are in the order of the elements. */
function erode(first: number, erosions: readonly Erosion[]) {
  const idOf = (element: number) => first + element;
  const rows = erosions.map(
    ({ words, ...effect }, index): BuffTemp => ({
      ...effect,
      id: idOf(index + 1),
      desc: words,
      triggerNode: TriggerNode.Dealt,
      scopeType: BuffScope.Other,
      pnltype: BuffClass.Harmful,
      periodType: BuffPeriod.Timed,
      periodValue: 4500,
      num_effect: elementOf(index + 1)?.code,
    }),
  );
  /** Adds it to a skill, and to what is said of that. */
  const addTo = <Skill extends { desc?: string }>(skill: Skill, element: number) => ({
    ...skill,
    buff: String(idOf(element)),
    desc: andAlso(skill.desc, erosions[element - 1]?.words),
  });
  return { rows, addTo };
}

export const afterTalent = erode(AFTER_TALENT, talentErosions);
export const afterMagic = erode(AFTER_MAGIC, magicErosions);

export default defineContent({
  tables: {
    bufftemp: rowsBy("id", [...afterTalent.rows, ...afterMagic.rows]),
    attrtemp: { [LIGHTNING]: { atk: 15 } },
  },
});
