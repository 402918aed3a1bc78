/*
 * Turns the roster's slots and companions into skill rows, buff rows, effect sheets, pictures and
 * the looks of the skills. Ids come first: idOf packs a type and a number, and skillFamily of such
 * an id keys icons and looks, so rows, pictures and looks must take their ids from the same
 * helpers. A bare row comes from blow, on which growingBlow, slotSkill, attackOf and cardSkills
 * build. The names from effectsOf tie the looks to the sheets of sheetsOf. The tables are built as
 * the module loads and handed to defineContent at the end.
 */
import { BuffClass, BuffEffectType, BuffPeriod, BuffScope, TriggerNode } from "@/battle/buffs/buffKinds";
import { Element } from "@/battle/formulas/elements";
import { SkillType } from "@/battle/records/SkillType";
import { type SkillShow, skillFamily, skillIdOf } from "@/battle/records/skillTables";
import { skillNameImage } from "@/battle/visuals/fightArt";
import type { BuffTemp, SkillTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { MS_PER_SECOND } from "@/core/time/units";
import { isSummonType } from "@/shikigami/model/rules";
import { treasureEffectOf } from "@/shikigami/shikigamiArt";
import { shades, type Tone } from "../art/color";
import type { Picture } from "../art/picture";
import { lettering } from "../art/recipes/lettering";
import { skillIcon } from "../art/recipes/skillIcon";
import { explosion, fireball } from "../battle/effects/fire";
import { impact, ON_GROUND } from "../battle/effects/shapes";
import { seal } from "../battle/effects/thunder";
import { defineContent, rowsBy } from "../build/defineContent";
import { effectSheets } from "../widgets/effects/effectSheets";
import { afterMagic, andAlso } from "./erosions";
import { COMPANIONS, type Companion, isRare, SLOTS, type SlotRecipe } from "./roster";

/**
 * Width of a type's number range. A number of 1000 or more would run into the range of the next
 * type, since idOf simply adds it to the type times 1000.
 */
const FAMILIES_PER_TYPE = 1000;
/** Among the skills that strike as a plain blow does, the summons are numbered from here. */
const FIRST_SUMMON = 130;
/**
 * Icon numbers share the range of ShikigamiPlain with the companions' ids, so those ids have to
 * stay clear of 900 plus an element.
 */
const FIRST_ATTACK_ICON = 900;
const REACH = 460;
/** What each life of a legend adds to its attack, which also strikes one foe more. */
const DAMAGE_PER_LIFE = 200;
/** What an attack adds, whatever the player's strength, in each life again. It tells in the first weeks. */
const ADDED_DAMAGE = { common: 20, rare: 40 } as const;
/**
 * In per mille, as blow reads damagep1: 3600 is 360% of the companion's damage.
 */
const MAGIC = { common: 3600, rare: 4400 } as const;
/** Every other time, the ground shakes under the magic of a rare companion. */
const TREMOR = { shakeRate: 50, shakeRange: 3, shakeTime: 240 } as const;

/**
 * Feeds both the period of the buffs and the text of the summoned attack, so the two can't drift
 * apart. It has to stand above SUMMONS, whose rows are built at load and read it through
 * summonBuff.
 */
const SUMMONED_SECONDS = 12;
/** The record of what the player gains, in per mille of the support. The cards' texts tell the amount. */
const SUPPORT = 31303;

/** The summons itself, and the support that comes with it. */
const SUMMONS: Partial<Record<number, [summons: BuffTemp, support: BuffTemp]>> = {
  [Element.Shadow]: [
    summonBuff(31301, BuffEffectType.DarkSummon, "暗之式神应召助战"),
    {
      ...summonBuff(31303, BuffEffectType.ShadowSupport, "暗影助战：提高攻击"),
      attrid: SUPPORT,
      longerBy: "ssummon_time",
    },
  ],
  [Element.Light]: [
    summonBuff(31302, BuffEffectType.LightSummon, "光之式神应召助战"),
    {
      ...summonBuff(31304, BuffEffectType.LightSupport, "圣光助战：提高攻击"),
      attrid: SUPPORT,
      longerBy: "lsummon_time",
    },
  ],
};

/**
 * SUMMONS calls this further up, which works because a function declaration is hoisted; as a const
 * arrow it would fail at load. Callers spread the result and add their own fields, as the two
 * support buffs do with attrid and longerBy.
 */
function summonBuff(id: number, type: number, desc: string): BuffTemp {
  return {
    id,
    desc,
    type,
    triggerNode: TriggerNode.BeforeAttack,
    scopeType: BuffScope.Self,
    pnltype: BuffClass.Helpful,
    periodType: BuffPeriod.Timed,
    periodValue: SUMMONED_SECONDS * MS_PER_SECOND,
  };
}

/** The own skills borrow the shapes of the road's fights. */
const OWN_LOOKS: Partial<Record<number, SkillShow>> = {
  [Element.Burn]: { atktype: "shoot", attack: "boss_breath", bruise: "hit_flame" },
  [Element.Ice]: { atktype: "impale", attack: "skill_frost", bruise: "hit_frost" },
  [Element.Elect]: { atktype: "bruise", attack: "skill_thunder", bruise: "hit_thunder" },
  [Element.Poison]: { atktype: "bruise", attack: "boss_venom" },
};

/**
 * With the level left out the id is that of level 1, which is also the one handed to skillFamily
 * for icons and looks.
 */
export const idOf = (type: number, number: number, level = 1) => skillIdOf(type * FAMILIES_PER_TYPE + number, level);

/** The skill of a slot: its own, or the summons. */
export const slotSkillId = (element: number): number =>
  isSummonType(element) ? idOf(SkillType.PlainSkill, FIRST_SUMMON + element) : idOf(SkillType.Shikigami, element);

/**
 * The life serves as the level of the plain attack, so each life has a row of its own. The magic
 * ignores it and keeps one id for all lives.
 */
export const cardSkillIds = ({ id }: Companion, life = 1) => ({
  plain: idOf(SkillType.ShikigamiPlain, id, life),
  magic: idOf(SkillType.ShikigamiSecret, id),
});

/**
 * The looks name these effects and sheetsOf defines them. A name changed in one place only would
 * leave a look pointing at no sheet.
 */
export const effectsOf = (element: number) => ({
  shot: `skgm_shot_${element}`,
  hit: `skgm_hit_${element}`,
  burst: `skgm_burst_${element}`,
});
const slotTitle = (element: number) => `skgm_skill_${element}`;
/**
 * Used twice, as the title in magicLook and as the key of the lettering among the files; both must
 * come from here to match.
 */
const magicTitle = (id: number) => `skgm_magic_${id}`;

/** The companions of an element share the picture of their attack. */
const attackIcon = (element: number): number =>
  skillFamily(idOf(SkillType.ShikigamiPlain, FIRST_ATTACK_ICON + element));

interface Blow {
  id: number;
  mtype: number;
  name: string;
  icon?: number;
  cd: number;
  atkcount: number;
  /**
   * In per mille; blow divides by 10 to write the percentage.
   */
  damagep1: number;
}

/** How often a companion's blow adds the player's damage of its element. */
export const ELEMENT_SHARE = 1;

/**
 * The share of elemental damage goes to damagep3 for a companion's plain attack, because attackOf
 * puts its flat bonus into damagep2; other types carry the share in damagep2. The text and p1 come
 * after the spread and so win over the row. With damagep1 at 2500 and atkcount at 1, the text
 * promises 250% to at most one foe.
 */
export const blow = (element: number, row: Blow): SkillTemp => ({
  ...row,
  ...(row.mtype === SkillType.ShikigamiPlain ? { damagep3: ELEMENT_SHARE } : { damagep2: ELEMENT_SHARE }),
  desc: `对至多${row.atkcount}个敌人造成${row.damagep1 / 10}%式神伤害。`,
  p1: element,
});

/** The damage of these grows with the steps of the slot. */
const growingBlow = (element: number, row: Blow): SkillTemp => ({
  ...blow(element, row),
  desc: `对至多${row.atkcount}个敌人造成{p1}%式神伤害。`,
});

/**
 * Takes one of two ways: an element listed in SUMMONS gets a plain blow that carries the summoning
 * buffs, the others a growing blow with the roster's own buff and effect.
 */
function slotSkill({ element, skill }: SlotRecipe): SkillTemp {
  const id = slotSkillId(element);
  const named = { id, name: skill.name, icon: skillFamily(id) };
  const summons = SUMMONS[element];
  if (summons) {
    const row = blow(element, { ...named, mtype: SkillType.PlainSkill, cd: 40, atkcount: 1, damagep1: 1000 });
    // The buff ids are joined by a comma, the summons before its support: "31301,31303" for
    // Shadow. The text of the blow gives way to that of the summons.
    return { ...row, buff: summons.map(({ id }) => id).join(), desc: summons[0].desc };
  }
  const row = growingBlow(element, {
    ...named,
    mtype: SkillType.Shikigami,
    cd: 9 + element,
    atkcount: 3,
    damagep1: 2200,
  });
  // Without a buff in the roster the field stays undefined rather than becoming the text
  // "undefined".
  return { ...row, buff: skill.buff?.toString(), desc: andAlso(row.desc, skill.effect) };
}

/** The attack of a companion; of a legend, in one of its lives. */
function attackOf(companion: Companion, name: string, life = 1): SkillTemp {
  // Life 1 is the base. By life 3 a common companion that isn't summoned strikes 3 foes with 1000
  // + 200 * 2 = 1400 per mille and adds 3 * 20 = 60 damage; a rare one adds 120.
  const { element } = companion;
  const isSummoned = isSummonType(element);
  const row = blow(element, {
    id: cardSkillIds(companion, life).plain,
    mtype: SkillType.ShikigamiPlain,
    name,
    icon: attackIcon(element),
    cd: isSummoned ? 1 : 2,
    atkcount: life,
    damagep1: (isSummoned ? 2500 : 1000) + DAMAGE_PER_LIFE * (life - 1),
  });
  const damagep2 = life * (isRare(companion) ? ADDED_DAMAGE.rare : ADDED_DAMAGE.common);
  // Both branches carry the same numbers; the summoned one only lengthens the text. Its {p3} is
  // left in the string as a placeholder.
  return isSummoned
    ? { ...row, damagep2, desc: `${row.desc}应召助战${SUMMONED_SECONDS}秒，其间助战之力提高主人攻击（现+{p3}）。` }
    : { ...row, damagep2 };
}

/**
 * Gives the base attack, one attack for each further life, then the magic. The entries of lives
 * begin with the second life, hence index + 2; a companion without lives gets just two rows.
 */
function cardSkills(companion: Companion): SkillTemp[] {
  const { element, name, lives = [] } = companion;
  const magic = growingBlow(element, {
    id: cardSkillIds(companion).magic,
    mtype: SkillType.ShikigamiSecret,
    name: companion.magic,
    cd: 22 + 2 * element,
    atkcount: 5,
    damagep1: isRare(companion) ? MAGIC.rare : MAGIC.common,
  });
  return [
    attackOf(companion, `${name}的攻击`),
    ...lives.map(({ attack }, index) => attackOf(companion, attack, index + 2)),
    afterMagic.addTo(magic, element),
  ];
}

function plainLook(element: number): SkillShow {
  const { shot, hit } = effectsOf(element);
  return { action: "a", atktype: "shoot", attack: shot, bruise: hit, bruiseDelay: 340 };
}

/**
 * Spread first wherever it is used, so that the fields after it can override it.
 */
export const CAST: SkillShow = { action: "a", bruiseDelay: 340, atkDis: REACH };

/**
 * An element without an entry in OWN_LOOKS spreads undefined, which adds nothing, and keeps the
 * plain cast with its title.
 */
const slotLook = ({ element }: SlotRecipe): [number, SkillShow] => [
  skillFamily(slotSkillId(element)),
  { ...CAST, title: slotTitle(element), ...OWN_LOOKS[element] },
];

/**
 * For a common companion the last spread is of false, which adds no fields, so the ground stays
 * still.
 */
const magicLook = (companion: Companion): [number, SkillShow] => [
  skillFamily(cardSkillIds(companion).magic),
  {
    ...CAST,
    title: magicTitle(companion.id),
    atktype: "bruise",
    attack: effectsOf(companion.element).burst,
    ...(isRare(companion) && TREMOR),
  },
];

/**
 * Makes four sheets for an element. The seal is drawn once and used twice, as the ground under the
 * burst and as the whole of the treasure's effect; an explosion without layers leaves the burst
 * with the seal alone.
 */
function sheetsOf({ element, tone }: SlotRecipe) {
  const { shot, hit, burst } = effectsOf(element);
  const ground = { frames: seal(tone, 240), ...ON_GROUND };
  const blast = explosion(tone);
  return effectSheets({
    [shot]: { ftime: 55, shootSpeed: 8, busy: true, layers: [{ frames: fireball(shades(tone)), sx: 0.45, sy: 0.45 }] },
    [hit]: { ftime: 45, busy: true, layers: [impact(tone, 90)] },
    [burst]: { ftime: 70, busy: true, layers: [ground, ...(blast.layers ?? [])] },
    [treasureEffectOf(element)]: { ftime: 90, busy: true, layers: [ground.frames] },
  });
}

/** A slot's skill has its icon on the page of the slot, and that of a summoned kind on the map's bar too. */
function slotPictures({ element, skill, tone }: SlotRecipe): [string, Picture][] {
  const icon: [string, Picture] = [
    IconManager.getSkillBarIconById(skillFamily(slotSkillId(element))),
    skillIcon(skill.icon, tone),
  ];
  // Keyed by the shared attack icon, so one picture per element serves the companions whose rows
  // name it.
  const attack: [string, Picture] = [
    IconManager.getSkillBarIconById(attackIcon(element)),
    skillIcon("claw-slashes", tone),
  ];
  if (isSummonType(element)) return [icon, attack];
  return [icon, attack, [skillNameImage(slotTitle(element)), lettering(skill.name, { size: 18, tone })]];
}

/**
 * An element without a slot falls back to gold, so the lettering of a magic still gets a tone.
 */
const toneOf = (element: number): Tone => SLOTS.find((slot) => slot.element === element)?.tone ?? "gold";

/**
 * Looks are keyed by skill family, except in SHIKIGAMI_SKILL_GENRE, which is keyed by the element
 * itself. Object.fromEntries lets the last of two equal keys win, so a clash of ids would silently
 * drop an entry.
 */
export default defineContent({
  tables: {
    skilltemp: rowsBy("id", [...SLOTS.map(slotSkill), ...COMPANIONS.flatMap(cardSkills)]),
    bufftemp: rowsBy(
      "id",
      Object.values(SUMMONS).flatMap((buffs) => buffs ?? []),
    ),
    attrtemp: { [SUPPORT]: { atk: 50 } },
  },
  animations: Object.fromEntries(SLOTS.flatMap((slot) => Object.entries(sheetsOf(slot)))),
  files: Object.fromEntries([
    ...SLOTS.flatMap(slotPictures),
    ...COMPANIONS.map(({ id, element, magic }) => [
      skillNameImage(magicTitle(id)),
      lettering(magic, { size: 22, tone: toneOf(element) }),
    ]),
  ]),
  staticData: {
    SHIKIGAMI_SKILL_INFO: Object.fromEntries([...SLOTS.map(slotLook), ...COMPANIONS.map(magicLook)]),
    SHIKIGAMI_COMM_INFO: Object.fromEntries(
      COMPANIONS.map((companion) => [skillFamily(cardSkillIds(companion).plain), plainLook(companion.element)]),
    ),
    SHIKIGAMI_SKILL_GENRE: Object.fromEntries(SLOTS.map(({ element }) => [element, plainLook(element)])),
  },
});
