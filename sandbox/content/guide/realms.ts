/*
 * Builds the config rows of the ten realms: an upgrade row for each, attribute records and passive
 * skills, with an icon drawn for each skill. `SKILLS` is the source for the skill rows, the icons
 * and part of the attributes, and it joins the realms by name. A step is an index into `REALMS`,
 * and the ids are counted from the base numbers by step or by place in `SKILLS`, so reordering
 * either list moves ids.
 */
import { SkillType } from "@/battle/records/SkillType";
import type { AttributeTemp, SkillTemp, UpgradeTemp } from "@/core/config/rows";
import { REALM_TRACK } from "@/core/player/realm";
import { IconManager } from "@/core/resources/IconManager";
import { sumOf } from "@/core/utils/lists";
import type { Tone } from "../art/color";
import type { Subject } from "../art/icon";
import { skillIcon } from "../art/recipes/skillIcon";
import { defineContent, rowsBy } from "../build/defineContent";
import { attributeRecord } from "../core/attributeRecord";
import { upgradeId } from "../core/upgradeTrack";

const REALMS = ["凡人", "炼气", "筑基", "金丹", "元婴", "化神", "炼虚", "合体", "大乘", "真仙"];
const FIRST_RECORD = 30_722_000;
const FIRST_SKILL = 30_722_000;

interface RealmSkill {
  realm: string;
  name: string;
  art: [subject: Subject, tone: Tone];
  atk: number;
  def: number;
  hp: number;
}

/** Each stays with the player in all later realms. */
const SKILLS: readonly RealmSkill[] = [
  { realm: "筑基", name: "固本培元", art: ["meditation", "jade"], atk: 0, def: 20, hp: 600 },
  { realm: "元婴", name: "元婴护体", art: ["aura", "gold"], atk: 0, def: 60, hp: 1600 },
  { realm: "化神", name: "神游太虚", art: ["third-eye", "violet"], atk: 90, def: 0, hp: 1200 },
  { realm: "合体", name: "天人合一", art: ["yin-yang", "cyan"], atk: 150, def: 80, hp: 0 },
  { realm: "真仙", name: "不灭仙躯", art: ["general-armor", "orange"], atk: 220, def: 120, hp: 4800 },
];
const WORDS = { hp: "生命", atk: "攻击", def: "防御" } as const;

function skillRow({ name, ...skill }: RealmSkill, index: number): SkillTemp {
  // Gains of zero are left out, and the rest follow this order, not that of the interface: the
  // first skill reads 生命+600，防御+20.
  const gains = (["hp", "atk", "def"] as const).filter((key) => skill[key] > 0);
  const desc = gains.map((key) => `${WORDS[key]}<font color=#41ff28>+${skill[key]}</font>`).join("，");
  // The icon files below repeat this sum, so the two must change together.
  const id = FIRST_SKILL + index + 1;
  return { id, icon: id, name, mtype: SkillType.Passive, desc };
}

const skills = SKILLS.map(skillRow);

/**
 * A realm without a skill gets index -1 from the search, hence no `skillid`. The first realm costs
 * nothing and has no `attrid`, as no record is made for step 0. Step 3 needs 300 * 9 = 2700.
 */
const realms = REALMS.map(
  (name, step): UpgradeTemp => ({
    ...REALM_TRACK,
    tid: upgradeId(REALM_TRACK.masType, REALM_TRACK.sonType, step + 1),
    maxgrade: REALMS.length,
    name,
    desc: name,
    p5: name,
    skillid: skills[SKILLS.findIndex(({ realm }) => realm === name)]?.id,
    needgp: 300 * step ** 2,
    attrid: step > 0 ? FIRST_RECORD + step : undefined,
  }),
);

/**
 * The steps 1 to 9, which are those with an attribute record.
 */
export const advances = [...REALMS.keys()].slice(1);

function attributesAt(step: number): AttributeTemp {
  // Totals, not increments: at step 4 two skills count, so def is 80 + 20 + 60 = 160 and hp is
  // 3200 + 600 + 1600 = 5400.
  const learned = SKILLS.filter(({ realm }) => REALMS.indexOf(realm) <= step);
  return attributeRecord({
    atk: 40 * step + sumOf(learned, ({ atk }) => atk),
    def: 20 * step + sumOf(learned, ({ def }) => def),
    hp: 800 * step + sumOf(learned, ({ hp }) => hp),
  });
}

export default defineContent({
  tables: {
    upgradetemp: rowsBy("tid", realms),
    attrtemp: Object.fromEntries(advances.map((step) => [FIRST_RECORD + step, attributesAt(step)])),
    skilltemp: rowsBy("id", skills),
  },
  files: Object.fromEntries(
    SKILLS.map(({ art }, index) => [IconManager.getSkillIconByIcon(FIRST_SKILL + index + 1), skillIcon(...art)]),
  ),
});
