/*
 * Builds a table of buffs together with what its rows point to: rows of attributes, and pictures
 * of the words that rise from a unit. Fields in common sit in three bases, which a row spreads
 * first and then adds to or overrides. Two keys tie the parts together. `attrid` leads to a row in
 * `attrtemp`, and `txt_effect` leads through `getBuffIcon` to a picture drawn from the word list,
 * so a new buff needs both ends of each key it uses. Durations are in milliseconds.
 */
import {
  BuffClass,
  BuffEffectType,
  BuffPeriod,
  BuffScope,
  TriggerCondition,
  TriggerNode,
} from "@/battle/buffs/buffKinds";
import { DamageCode } from "@/battle/records/DamageCode";
import { getBuffIcon, RESISTED } from "@/battle/visuals/fightArt";
import type { BuffTemp } from "@/core/config/rows";
import type { Tone } from "../art/color";
import { lettering } from "../art/recipes/lettering";
import { defineContent, rowsBy } from "../build/defineContent";
import { toResource, toRow } from "../build/references";
import { modelOf } from "../shikigami/roster";
import { SampleBuff } from "./sampleSkills";

/**
 * The `mask_effect` of the storm armour and of the opening, so it goes with a helpful buff as well
 * as a harmful one.
 */
const FLASHES = 1;
/**
 * The `mask_effect` of `poisoned`, `venomBurst` and `desperate`. It stays out of the shared
 * `poison` base because `seeping` spreads that base too and must not get it.
 */
const GREEN_TINT = 4;

/** What rises from a unit that gets a buff: its helpful ones in gold and jade, its wounds in their own colours. */
const WORDS: Record<string, [word: string, tone: Tone]> = {
  burning: ["灼烧", "orange"],
  brittle: ["冰裂", "cyan"],
  dizzy: ["眩晕", "gold"],
  sword_heart: ["剑心", "gold"],
  poisoned: ["中毒", "green"],
  storm_armour: ["雷甲", "violet"],
  last_stand: ["金身", "gold"],
  sword_will: ["剑意", "gold"],
  venom_burst: ["毒发", "green"],
  polymorph: ["变化", "pink"],
  cleansed: ["净身", "jade"],
  unveiled: ["焚尽", "red"],
  opening: ["破绽", "jade"],
  overawed: ["震慑", "gold"],
  tossed: ["卷乱", "jade"],
  sunlit: ["日曜", "orange"],
  shared: ["雷佑", "gold"],
  desperate: ["绝命", "green"],
  mastery: ["破元", "violet"],
  [RESISTED]: ["免疫", "gold"],
};

/** Half a second over the last tick, since buffs are looked at only four times a second. */
const forTicks = (ticks: number) => ticks * 1000 + 500;

/** The companion 雪团. */
const RABBIT = modelOf({ id: 2 });

/**
 * For buffs that a blow leaves on the one it hits. `BuffPeriod.Timed` needs a length, which the
 * base leaves open, so each row that spreads it has to give its own `periodValue`.
 */
const onTheTarget = {
  triggerNode: TriggerNode.Dealt,
  scopeType: BuffScope.Other,
  pnltype: BuffClass.Harmful,
  periodType: BuffPeriod.Timed,
};

/**
 * For buffs that a unit puts on itself. Spread it first, since several rows replace a part of it:
 * the storm armour waits for `Taken`, `opening` for `Dodged` and counts as harmful, `sunlit` waits
 * for `Landed`, and `shared` goes to the master. `swordWill` swaps the period for `Attacks`, so it
 * gives `periodTimes` in place of `periodValue`.
 */
const onOneself = {
  triggerNode: TriggerNode.BeforeAttack,
  scopeType: BuffScope.Self,
  pnltype: BuffClass.Helpful,
  periodType: BuffPeriod.Timed,
};

/**
 * What the two stacking poisons have in common; each adds its own strength and length. The cap of
 * 3 belongs with `venomBurst`, which waits for 3 stacks of `seeping`. With a lower cap here, that
 * count would be out of reach.
 */
const poison = {
  ...onTheTarget,
  type: BuffEffectType.Wound,
  pileMax: 3,
  num_effect: DamageCode.Poison,
  txt_effect: "poisoned",
};

/**
 * A row that changes attributes names its own id as `attrid`, and the same id is the key in
 * `attrtemp` below. Life limits are in thousandths: 300 stands for the three tenths in the text of
 * `lastStand`. Lengths of wounds come from `forTicks`: `burning` asks for 3 ticks and gets 3 *
 * 1000 + 500 = 3500, so the third tick at 3000 still falls well inside it. The `desc` texts repeat
 * numbers by hand, so change them along with the values.
 */
const buffs: BuffTemp[] = [
  {
    ...onTheTarget,
    id: SampleBuff.burning,
    desc: "灼烧：每秒受到火焰伤害",
    type: BuffEffectType.Wound,
    typeP1: 250,
    periodValue: forTicks(3),
    num_effect: DamageCode.Burn,
    txt_effect: "burning",
  },
  {
    ...onTheTarget,
    id: SampleBuff.brittle,
    desc: "冰裂：防御降低50%",
    type: BuffEffectType.OwnShareAttrs,
    attrid: SampleBuff.brittle,
    periodValue: 3000,
    ani_effect: "aura_frost",
    txt_effect: "brittle",
  },
  {
    ...onTheTarget,
    id: SampleBuff.shocked,
    desc: "眩晕：无法行动",
    type: BuffEffectType.Dizzy,
    triggerCon: TriggerCondition.Chance,
    triggerConP3: 600,
    periodValue: 1500,
    txt_effect: "dizzy",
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
    ani_effect: "aura_swords",
    txt_effect: "sword_heart",
  },
  {
    ...onTheTarget,
    id: SampleBuff.quaked,
    desc: "眩晕：无法行动",
    type: BuffEffectType.Dizzy,
    periodValue: 1500,
    txt_effect: "dizzy",
  },
  {
    ...poison,
    id: SampleBuff.poisoned,
    desc: "中毒：每秒受到剧毒伤害",
    typeP1: 200,
    periodValue: forTicks(4),
    mask_effect: GREEN_TINT,
  },
  // Weaker, but it outlasts the time between two casts, or it would never grow to an outbreak. It tints nobody, or a
  // great foe would stand there green and dark for the whole fight.
  { ...poison, id: SampleBuff.seeping, desc: "蚀心：毒性层层加深", typeP1: 30, periodValue: forTicks(14) },
  {
    ...onOneself,
    id: SampleBuff.stormArmour,
    desc: "雷甲：每受8击，防御提高60%",
    type: BuffEffectType.OwnShareAttrs,
    attrid: SampleBuff.stormArmour,
    triggerNode: TriggerNode.Taken,
    triggerCon: TriggerCondition.EveryHitTaken,
    triggerConP1: 8,
    periodValue: 3000,
    mask_effect: FLASHES,
    ani_effect: "aura_storm",
    txt_effect: "storm_armour",
  },
  {
    ...onOneself,
    id: SampleBuff.lastStand,
    desc: "金身：生命不足三成时，免疫一切伤害",
    type: BuffEffectType.Invincible,
    triggerCon: TriggerCondition.OwnLifeBelow,
    triggerConP1: 300,
    periodValue: 2500,
    ani_effect: "aura_golden",
    txt_effect: "last_stand",
  },
  {
    ...onOneself,
    id: SampleBuff.swordWill,
    desc: "剑意：接下来的3次攻击，伤害提高25%",
    type: BuffEffectType.FlatAttrs,
    attrid: SampleBuff.swordWill,
    triggerCon: TriggerCondition.EveryAttack,
    triggerConP1: 2,
    periodType: BuffPeriod.Attacks,
    periodTimes: 3,
    ani_effect: "aura_swords",
    txt_effect: "sword_will",
  },
  {
    ...onTheTarget,
    id: SampleBuff.venomBurst,
    desc: "毒发：毒入骨髓，终将爆发",
    type: BuffEffectType.Doom,
    triggerCon: TriggerCondition.Stacks,
    triggerConP1: 3,
    triggerConP2: SampleBuff.seeping,
    typeP1: 150,
    typeP3: 1500,
    periodValue: forTicks(3),
    num_effect: DamageCode.Poison,
    mask_effect: GREEN_TINT,
    txt_effect: "venom_burst",
  },
  {
    ...onTheTarget,
    id: SampleBuff.desperate,
    desc: "绝命：施毒者伤势越重，毒性越烈",
    type: BuffEffectType.DesperateTick,
    triggerCon: TriggerCondition.OwnLifeBelow,
    triggerConP1: 700,
    typeP1: 200,
    typeP3: 4,
    periodValue: forTicks(4),
    num_effect: DamageCode.Poison,
    mask_effect: GREEN_TINT,
    txt_effect: "desperate",
  },
  {
    ...onTheTarget,
    id: SampleBuff.polymorph,
    desc: "变化：化作一只小兔",
    type: BuffEffectType.AvatarChange,
    typeP4: RABBIT,
    periodValue: 3000,
    txt_effect: "polymorph",
  },
  {
    ...onOneself,
    id: SampleBuff.cleansed,
    desc: "净身：驱散自身的减益",
    type: BuffEffectType.DispelHarmful,
    periodValue: 500,
    txt_effect: "cleansed",
  },
  {
    ...onTheTarget,
    id: SampleBuff.unveiled,
    desc: "焚尽：驱散目标的增益",
    type: BuffEffectType.DispelHelpful,
    periodValue: 500,
    txt_effect: "unveiled",
  },
  {
    ...onOneself,
    id: SampleBuff.opening,
    desc: "破绽：闪避之后，受到的伤害提高25%",
    type: BuffEffectType.FlatAttrs,
    attrid: SampleBuff.opening,
    triggerNode: TriggerNode.Dodged,
    pnltype: BuffClass.Harmful,
    periodValue: 5000,
    mask_effect: FLASHES,
    txt_effect: "opening",
  },
  {
    ...onTheTarget,
    id: SampleBuff.overawed,
    desc: "震慑：威慑不及对手时，受到的伤害提高8%，首领加倍",
    type: BuffEffectType.HealDamp,
    attrid: SampleBuff.overawed,
    periodValue: 5000,
    txt_effect: "overawed",
  },
  {
    ...onTheTarget,
    id: SampleBuff.tossed,
    desc: "卷乱：命中、闪避与格挡减半",
    type: BuffEffectType.OwnShareAttrs,
    attrid: SampleBuff.tossed,
    triggerCon: TriggerCondition.HitKind,
    triggerConP1: DamageCode.Crit,
    periodValue: 4000,
    txt_effect: "tossed",
  },
  {
    ...onOneself,
    id: SampleBuff.sunlit,
    desc: "日曜：对手生命不足三成时，伤害提高30%",
    type: BuffEffectType.FlatAttrs,
    attrid: SampleBuff.sunlit,
    triggerNode: TriggerNode.Landed,
    triggerCon: TriggerCondition.OtherLifeBelow,
    triggerConP1: 300,
    periodValue: 4000,
    txt_effect: "sunlit",
  },
  {
    ...onOneself,
    id: SampleBuff.shared,
    desc: "雷佑：式神分三成攻击给主人",
    type: BuffEffectType.CompanionShare,
    attrid: SampleBuff.shared,
    scopeType: BuffScope.Master,
    periodValue: 4000,
    ani_effect: "aura_storm",
    txt_effect: "shared",
  },
  {
    ...onOneself,
    id: SampleBuff.mastery,
    desc: "破元：技能以自身最强的元素，攻对手最弱的抗性",
    type: BuffEffectType.ElementMastery,
    typeP1: 500,
    periodValue: 6000,
    ani_effect: "aura_swords",
    txt_effect: "mastery",
  },
];

/**
 * Attributes are in thousandths, so `def: -500` is the 50% in the text of `brittle`. The two
 * `dmgresistup` rows look smaller than their texts, but they agree with damage divided by what
 * resistance is left: 1000 / (1000 - 200) = 1.25 for the 25% of `opening`, and 1000 / (1000 - 75)
 * = 1.08 for the 8% of `overawed`. The word pictures come from the word list and not from the
 * rows, because `RESISTED` needs a picture though no buff here names it.
 */
export default defineContent({
  tables: {
    bufftemp: rowsBy("id", buffs),
    attrtemp: {
      [SampleBuff.brittle]: { def: -500 },
      [SampleBuff.swordHeart]: { dmgup: 150 },
      [SampleBuff.stormArmour]: { def: 600 },
      [SampleBuff.swordWill]: { dmgup: 250 },
      [SampleBuff.opening]: { dmgresistup: -200 },
      [SampleBuff.overawed]: { dmgresistup: -75 },
      [SampleBuff.tossed]: { hit: -500, dodge: -500, block: -500 },
      [SampleBuff.sunlit]: { dmgup: 300 },
      [SampleBuff.shared]: { atk: 300 },
    },
  },
  files: Object.fromEntries(
    Object.entries(WORDS).map(([key, [word, tone]]) => [getBuffIcon(key), lettering(word, { size: 24, tone })]),
  ),
  references: {
    // Tells which other content a row relies on: `brittle` points to its row in `attrtemp` and to
    // the picture of its word. A row such as `burning` has no `attrid` and passes undefined on.
    // The `&&` keeps `getBuffIcon` from making a path out of a missing `txt_effect`.
    bufftemp: (row) => [toRow("attrtemp", row.attrid), toResource(row.txt_effect && getBuffIcon(row.txt_effect))],
  },
  staticData: { TRANS_BODY_POP: ["神魔附体，万夫莫敌！", "让你见识真正的力量！", "天地借法！"] },
});
