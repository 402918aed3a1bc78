/*
 * Describes nine star spirits: an upgrade row for each, its attribute records, the graded texts of
 * two passive skills and a looping picture. The place of a spirit in SPIRITS gives its record
 * numbers, skill numbers and effect, so that rows, records and strips agree. One spirit differs:
 * its growth depends on how many spirits are owned, so it has a record per grade and is linked
 * through another column.
 */
import { SkillType } from "@/battle/records/SkillType";
import type { AttributeTemp, SkillTemp } from "@/core/config/rows";
import { GrowthType } from "@/core/player/protocol";
import { TurnupTrack } from "@/cultivation/turnup/protocol";
import { spiritEffect } from "@/cultivation/turnup/turnupArt";
import type { Tone } from "../art/color";
import { shades } from "../art/color";
import { animateSquare, swell } from "../art/effects/animate";
import { halo } from "../art/gradients";
import { emblem } from "../art/icon";
import { rays } from "../art/ornaments";
import type { Picture } from "../art/picture";
import { circle, times } from "../art/svg";
import { defineContent, rowsBy } from "../build/defineContent";
import { attributeRecord } from "../core/attributeRecord";
import { upgradeTrack } from "../core/upgradeTrack";

const TOP_GRADE = 20;
/**
 * Equal to FIRST_SKILL without a clash, because these numbers go to attrtemp and those to
 * skilltemp.
 */
const FIRST_RECORD = 31_203_000;
/**
 * Must not be smaller than TOP_GRADE, or the twenty records of the flocking spirit would run into
 * those of the next.
 */
const RECORDS_PER_SPIRIT = 100;
const FIRST_SKILL = 31_203_000;
const SKILLS_PER_SPIRIT = 100;
const SIZE = 84;
const FRAMES = 8;

/** This one gives its growth for each star spirit that the player has. */
const FLOCKING = "鬼金羊";

const SPIRITS: readonly [name: string, qua: number, subject: string, tone: Tone, growth: AttributeTemp][] = [
  ["角木蛟", 4, "sea-dragon", "green", { hp: 1200 }],
  ["亢金龙", 5, "dragon-head", "gold", { atk: 80 }],
  ["房日兔", 4, "rabbit", "orange", { hp: 1200 }],
  ["心月狐", 5, "fox-head", "pink", { def: 80 }],
  ["尾火虎", 6, "tiger-head", "red", { atk: 120 }],
  ["奎木狼", 5, "wolf-head", "jade", { atk: 80 }],
  ["昴日鸡", 4, "rooster", "orange", { def: 60 }],
  [FLOCKING, 5, "ram-profile", "silver", { hp: 360 }],
  ["翼火蛇", 6, "snake", "red", { hp: 2400 }],
];

/** What the strongest lend the hero is told as a skill. */
const SKILLS: Record<string, [name: string, gain: string]> = {
  尾火虎: ["虎啸焚天", "攻击"],
  翼火蛇: ["赤练回春", "生命"],
};
const recordsOf = (index: number) => FIRST_RECORD + RECORDS_PER_SPIRIT * index;
/**
 * The spirit at index 4 gets 31203500, and its twenty texts take 31203501 to 31203520.
 */
const skillOf = (index: number) => FIRST_SKILL + SKILLS_PER_SPIRIT * (index + 1);
const grades = times(TOP_GRADE, (index) => index + 1);
/**
 * Spirits without an entry in SKILLS drop out through the empty list. The gain told is the first
 * value of the growth times the grade, so a second attribute would go untold: 120 at grade 20
 * reads +2400.
 */
const skills = SPIRITS.flatMap(([beast, , , , growth], index): SkillTemp[] => {
  const [name, gain] = SKILLS[beast] ?? [];
  const [worth] = Object.values(growth);
  return name
    ? grades.map((grade) => ({
        id: skillOf(index) + grade,
        name,
        mtype: SkillType.Passive,
        desc: `「${name}」${gain}<font color=#41ff28>+${Number(worth) * grade}</font>`,
      }))
    : [];
});

/**
 * The figure is for one owned spirit: at grade 3 it is 360 * 3 = 1080 hp. The {p1} and {p2} stay
 * in the text as placeholders, and calcmax follows the length of the list.
 */
const flockingGrowth = (hp: number): AttributeTemp => ({
  ...attributeRecord({ hp }),
  desc: `每拥有一位星灵，生命<font color=#41ff28>+${hp}</font>{n}已有{p1}/{p2}位`,
  calctype: GrowthType.OwnedCards,
  calcmax: SPIRITS.length,
});

/** The beast of a constellation, breathing in its light. */
function shining(subject: string, tone: Tone): Picture[] {
  const { light, base } = shades(tone);
  // Over one loop the rays turn by 360 / 8 = 45 degrees, the gap between two of the eight, so the
  // end runs on into the start without a jump.
  return animateSquare(SIZE, FRAMES, (time) => [
    circle(0, 0, 42 + 6 * swell(time), { fill: halo(base, 0.8) }),
    rays(0, 0, 46, light, FRAMES, (time * 360) / FRAMES),
    emblem(subject, 0, 0, 58 + 2 * swell(time), tone),
  ]);
}

/**
 * Of the rows that upgradeTrack returns, just the first is kept. It carries the base number, while
 * the records themselves begin one above it. A spirit without a skill gets an undefined skillid.
 */
const rows = SPIRITS.flatMap(([name, qua], index) =>
  upgradeTrack({ masType: TurnupTrack.StarSpirit, sonType: index + 1, maxgrade: TOP_GRADE }, () => ({
    name,
    qua,
    modulstr: spiritEffect(index + 1),
    [name === FLOCKING ? "attrext" : "attrid"]: recordsOf(index),
    skillid: SKILLS[name] && skillOf(index),
  })).slice(0, 1),
);

/** The growth of a grade, or for the flocking one a record for each grade, with its words. */
const records = SPIRITS.flatMap(([name, , , , growth], index) =>
  name === FLOCKING
    ? grades.map((grade) => [recordsOf(index) + grade, flockingGrowth(Number(growth.hp) * grade)])
    : [[recordsOf(index) + 1, attributeRecord(growth)]],
);

export default defineContent({
  tables: { upgradetemp: rowsBy("tid", rows), attrtemp: Object.fromEntries(records), skilltemp: rowsBy("id", skills) },
  strips: Object.fromEntries(
    SPIRITS.map(([, , subject, tone], index) => [spiritEffect(index + 1), shining(subject, tone)]),
  ),
});
