/*
 * Builds the content for the five divine rays: one table row, one seal picture and one upright
 * name for each. The loop over RAYS fills the shared RowBook while the module loads, and the
 * default export then reads it. A ray carries its own list of thresholds, and the length of that
 * list decides how many grades it has.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { sequence } from "@/core/utils/lists";
import { growthIcons } from "@/fairy/finding/growth/growthArt";
import { FairyTrack } from "@/fairy/finding/protocol";
import { ShikigamiCondition } from "@/shikigami/model/protocol";
import { basicAttrs, RowBook } from "../../advance/shared/RowBook";
import type { Tone } from "../../art/color";
import { lettering } from "../../art/recipes/lettering";
import { pageScenery } from "../../art/recipes/pageScenery";
import { defineContent } from "../../build/defineContent";
import { divineRay } from "./art/seal";
import { addPassive, type Passive, passiveAttrs } from "./passives";

interface Ray {
  name: string;
  qua: number;
  /**
   * Serves twice: spread into divineRay for the seal, and passed on as the art of the passive
   * skill.
   */
  art: [sign: string, tone: Tone];
  condition: number;
  /** What each grade asks for. */
  needs: readonly number[];
  /**
   * Name and art are left out because the loop copies them from the ray, so a ray and its skill
   * can't disagree.
   */
  skill: Omit<Passive, "name" | "art">;
}

/**
 * The value at index 0 is the first one itself: evenly(10, 45, 5) gives 45, 50 and so on up to 90.
 */
const evenly = (count: number, first: number, step: number) => sequence(count).map((index) => first + index * step);

const RAYS: readonly Ray[] = [
  {
    name: "山河神光",
    qua: 5,
    art: ["mountaintop", "jade"],
    condition: ConditionType.Chapter,
    needs: evenly(10, 45, 5),
    skill: { words: "山河之力加身，防御提升{}", attr: "def", perLevel: 300 },
  },
  {
    name: "长生神光",
    qua: 5,
    art: ["willow-tree", "green"],
    condition: ConditionType.Level,
    needs: evenly(10, 100, 15),
    skill: { words: "生机不绝，生命提升{}", attr: "hp", perLevel: 10_000 },
  },
  {
    name: "太阴神光",
    qua: 6,
    art: ["moon", "violet"],
    condition: ShikigamiCondition.ShadowCards,
    needs: [1, 2],
    skill: { words: "月华摄敌，造成的伤害提升{}", attr: "dmgup", perLevel: 20, isRate: true },
  },
  {
    name: "太阳神光",
    qua: 6,
    art: ["sun", "gold"],
    condition: ShikigamiCondition.LightCards,
    needs: [1, 2],
    skill: { words: "日光护体，受到的伤害降低{}", attr: "dmgresistup", perLevel: 20, isRate: true },
  },
  {
    name: "寂灭神光",
    qua: 7,
    art: ["star-prominences", "red"],
    condition: ConditionType.GodForce,
    needs: [50, 120, 250, 400, 600, 850, 1200, 1600, 2200, 3000],
    skill: {
      words: "神光所至，对首领的伤害提升{}",
      attr: "boss_dmg_atk",
      perLevel: 15,
      isRate: true,
    },
  },
];

const book = new RowBook();

for (const [index, { name, qua, art, condition, needs, skill }] of RAYS.entries()) {
  const sonType = index + 1;
  const id = { masType: FairyTrack.FiveRays, sonType };
  const passive = { ...skill, name, art };
  // Only the position of a need counts here, with grades numbered from 1. The tenth grade has a
  // base of 1500 and a god_force of 50; a ray with two needs stops at 300 and 10.
  const records = needs.map((_need, grade) => ({
    ...basicAttrs(150 * (grade + 1)),
    ...passiveAttrs(passive, grade + 1),
    god_force: 5 * (grade + 1),
  }));
  // The grade count, the joined needs, the passive and the records all follow from the same list,
  // so adding a need adds a grade throughout. For needs of 1 and 2, p5 is "1,2".
  book.addRow({
    ...id,
    name,
    qua,
    icon: sonType,
    sort: sonType,
    maxgrade: needs.length,
    p3: condition,
    p5: needs.join(),
    skillid: addPassive(book, id, passive, needs.length),
    attrid: book.addAttrs(id, records),
  });
  book.files[growthIcons.getFindFiveRayBg(sonType)] = divineRay(...art);
  book.files[growthIcons.getFindFiveRayName(sonType)] = lettering(name, { size: 30, upright: true });
}

export default defineContent(book.content, {
  images: pageScenery({ fairy_rays: ["inferno", 0.65] }),
  texts: { ff_tab_rays: "五色神光", ff_37: " " },
});
