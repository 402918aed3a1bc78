import {
  BuffClass,
  BuffEffectType,
  BuffPeriod,
  BuffScope,
  TriggerCondition,
  TriggerNode,
} from "@/battle/buffs/buffKinds";
import { DamageCode } from "@/battle/records/DamageCode";
import type { BuffTemp } from "@/core/config/rows";
import { defineContent, rowsBy } from "../build/defineContent";
import { toRow } from "../build/references";
import { SampleBuff } from "./sampleSkills";

const GREEN_TINT = 4;

/** Half a second over the last tick, since buffs are looked at only four times a second. */
const forTicks = (ticks: number) => ticks * 1000 + 500;

const onTheTarget = {
  triggerNode: TriggerNode.Dealt,
  scopeType: BuffScope.Other,
  pnltype: BuffClass.Harmful,
  periodType: BuffPeriod.Timed,
};

const buffs: BuffTemp[] = [
  {
    ...onTheTarget,
    id: SampleBuff.burning,
    desc: "灼烧：每秒受到火焰伤害",
    type: BuffEffectType.Wound,
    typeP1: 250,
    periodValue: forTicks(3),
    num_effect: DamageCode.Burn,
  },
  {
    ...onTheTarget,
    id: SampleBuff.brittle,
    desc: "冰裂：防御降低50%",
    type: BuffEffectType.OwnShareAttrs,
    attrid: SampleBuff.brittle,
    periodValue: 3000,
  },
  {
    ...onTheTarget,
    id: SampleBuff.shocked,
    desc: "眩晕：无法行动",
    type: BuffEffectType.Dizzy,
    triggerCon: TriggerCondition.Chance,
    triggerConP3: 600,
    periodValue: 1500,
  },
  {
    id: SampleBuff.swordHeart,
    desc: "剑心：伤害提高15%",
    type: BuffEffectType.FlatAttrs,
    attrid: SampleBuff.swordHeart,
    triggerNode: TriggerNode.BeforeAttack,
    scopeType: BuffScope.Self,
    pnltype: BuffClass.Helpful,
    periodType: BuffPeriod.Timed,
    periodValue: 4000,
  },
  { ...onTheTarget, id: SampleBuff.quaked, desc: "眩晕：无法行动", type: BuffEffectType.Dizzy, periodValue: 1500 },
  {
    ...onTheTarget,
    id: SampleBuff.poisoned,
    desc: "中毒：每秒受到剧毒伤害",
    type: BuffEffectType.Wound,
    typeP1: 200,
    pileMax: 3,
    periodValue: forTicks(4),
    num_effect: DamageCode.Poison,
    mask_effect: GREEN_TINT,
  },
];

export default defineContent({
  tables: {
    bufftemp: rowsBy("id", buffs),
    attrtemp: { [SampleBuff.brittle]: { def: -500 }, [SampleBuff.swordHeart]: { dmgup: 150 } },
  },
  references: { bufftemp: (row) => [toRow("attrtemp", row.attrid)] },
  staticData: { TRANS_BODY_POP: ["神魔附体，万夫莫敌！", "让你见识真正的力量！", "天地借法！"] },
});
