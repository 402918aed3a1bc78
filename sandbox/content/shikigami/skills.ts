import { BuffClass, BuffEffectType, BuffPeriod, BuffScope, TriggerNode } from "@/battle/buffs/buffKinds";
import { Element } from "@/battle/formulas/elements";
import { SkillType } from "@/battle/records/SkillType";
import { type SkillShow, skillFamily, skillIdOf } from "@/battle/records/skillTables";
import { skillNameImage } from "@/battle/visuals/fightArt";
import type { BuffTemp, SkillTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { isSummonType } from "@/shikigami/model/rules";
import { treasureEffectOf } from "@/shikigami/shikigamiArt";
import { shades } from "../art/color";
import type { Picture } from "../art/picture";
import { lettering } from "../art/recipes/lettering";
import { skillIcon } from "../art/recipes/skillIcon";
import { explosion, fireball } from "../battle/effects/fire";
import { impact, ON_GROUND } from "../battle/effects/shapes";
import { seal } from "../battle/effects/thunder";
import { defineContent, rowsBy } from "../build/defineContent";
import { effectSheets } from "../widgets/effects/effectSheets";
import { COMPANIONS, type Companion } from "./roster";

const FAMILIES_PER_TYPE = 1000;
/** Among the skills that strike as a plain blow does, the summons are numbered from here. */
const FIRST_SUMMON = 130;
const REACH = 460;

const darkSummon: BuffTemp = {
  id: 31301,
  desc: "暗之式神应召助战",
  type: BuffEffectType.DarkSummon,
  triggerNode: TriggerNode.BeforeAttack,
  scopeType: BuffScope.Self,
  pnltype: BuffClass.Helpful,
  periodType: BuffPeriod.Timed,
  periodValue: 12_000,
};

/** The own skills borrow the shapes of the road's fights. */
const OWN_LOOKS: Partial<Record<number, SkillShow>> = {
  [Element.Burn]: { atktype: "shoot", attack: "boss_breath", bruise: "hit_flame" },
  [Element.Ice]: { atktype: "impale", attack: "skill_frost", bruise: "hit_frost" },
  [Element.Elect]: { atktype: "bruise", attack: "skill_thunder", bruise: "hit_thunder" },
  [Element.Poison]: { atktype: "bruise", attack: "boss_venom" },
};

export function skillIdsOf({ element }: Companion) {
  const idOf = (type: number, first = 0) => skillIdOf(type * FAMILIES_PER_TYPE + first + element, 1);
  return {
    plain: idOf(SkillType.ShikigamiPlain),
    own: idOf(SkillType.Shikigami),
    magic: idOf(SkillType.ShikigamiSecret),
    summon: idOf(SkillType.PlainSkill, FIRST_SUMMON),
  };
}

const effectsOf = ({ element }: Companion) => ({
  shot: `skgm_shot_${element}`,
  hit: `skgm_hit_${element}`,
  burst: `skgm_burst_${element}`,
  title: `skgm_skill_${element}`,
  magicTitle: `skgm_magic_${element}`,
});

function rowsOf(companion: Companion): SkillTemp[] {
  const { element, name, skill, magic } = companion;
  const ids = skillIdsOf(companion);
  const strike = (id: number, mtype: number, name: string, cd: number, atkcount: number, damagep1: number) => {
    const desc = `对至多${atkcount}个敌人造成${damagep1 / 10}%式神伤害。`;
    return { id, mtype, name, cd, atkcount, damagep1, desc, p1: element };
  };
  const summoned = isSummonType(element);
  const slotSkill = summoned
    ? {
        ...strike(ids.summon, SkillType.PlainSkill, skill.name, 40, 1, 1000),
        buff: `${darkSummon.id}`,
        desc: darkSummon.desc,
      }
    : { ...strike(ids.own, SkillType.Shikigami, skill.name, 9 + element, 3, 2200), buff: skill.buff?.toString() };
  return [
    strike(ids.plain, SkillType.ShikigamiPlain, `${name}的攻击`, summoned ? 1 : 2, 1, summoned ? 2500 : 1000),
    strike(ids.magic, SkillType.ShikigamiSecret, magic, 22 + 2 * element, 5, 3600),
    slotSkill,
  ];
}

function plainLook(companion: Companion): SkillShow {
  const { shot, hit } = effectsOf(companion);
  return { action: "a", atktype: "shoot", attack: shot, bruise: hit, bruiseDelay: 340 };
}

function skillLooks(companion: Companion): [number, SkillShow][] {
  const { own, magic } = skillIdsOf(companion);
  const { burst, title, magicTitle } = effectsOf(companion);
  const cast = { action: "a", bruiseDelay: 340, atkDis: REACH };
  return [
    [skillFamily(own), { ...cast, title, ...OWN_LOOKS[companion.element] }],
    [skillFamily(magic), { ...cast, title: magicTitle, atktype: "bruise", attack: burst }],
  ];
}

function sheetsOf(companion: Companion) {
  const { element, tone } = companion;
  const { shot, hit, burst } = effectsOf(companion);
  const ground = { frames: seal(tone, 240), ...ON_GROUND };
  const blast = explosion(tone);
  return effectSheets({
    [shot]: { ftime: 55, shootSpeed: 8, busy: true, layers: [{ frames: fireball(shades(tone)), sx: 0.45, sy: 0.45 }] },
    [hit]: { ftime: 45, busy: true, layers: [impact(tone, 90)] },
    [burst]: { ftime: 70, busy: true, layers: [ground, ...(blast.layers ?? [])] },
    [treasureEffectOf(element)]: { ftime: 90, busy: true, layers: [ground.frames] },
  });
}

function picturesOf(companion: Companion): [string, Picture][] {
  const { element, skill, magic, tone } = companion;
  const { title, magicTitle } = effectsOf(companion);
  return [
    [skillNameImage(magicTitle), lettering(magic, { size: 22, tone })],
    isSummonType(element)
      ? [IconManager.getSkillBarIconById(skillFamily(skillIdsOf(companion).summon)), skillIcon(skill.icon, tone)]
      : [skillNameImage(title), lettering(skill.name, { size: 18, tone })],
  ];
}

const byCompanion = (keyOf: (companion: Companion) => number) =>
  Object.fromEntries(COMPANIONS.map((companion) => [keyOf(companion), plainLook(companion)]));

export default defineContent({
  tables: { skilltemp: rowsBy("id", COMPANIONS.flatMap(rowsOf)), bufftemp: rowsBy("id", [darkSummon]) },
  animations: Object.fromEntries(COMPANIONS.flatMap((companion) => Object.entries(sheetsOf(companion)))),
  files: Object.fromEntries(COMPANIONS.flatMap(picturesOf)),
  staticData: {
    SHIKIGAMI_SKILL_INFO: Object.fromEntries(COMPANIONS.flatMap(skillLooks)),
    SHIKIGAMI_COMM_INFO: byCompanion((companion) => skillFamily(skillIdsOf(companion).plain)),
    SHIKIGAMI_SKILL_GENRE: byCompanion(({ element }) => element),
  },
});
