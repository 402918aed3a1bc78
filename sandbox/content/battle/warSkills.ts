import { type SkillShow, skillIdOf } from "@/battle/records/skillTables";
import { skillNameImage, warSkillTitle } from "@/battle/visuals/fightArt";
import type { SkillTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import type { Tone } from "../art/color";
import { lettering } from "../art/recipes/lettering";
import { skillIcon } from "../art/recipes/skillIcon";

export interface WarSkillRecipe {
  name: string;
  desc: string;
  icon: string;
  tone: Tone;
  price: number;
  cd: number;
  /** Per mille of a target's life. */
  share?: number;
  targets?: number;
  show?: SkillShow;
}

const FAMILIES_PER_TYPE = 1000;

/** The skills that fighters buy in a battle. `item` pays for them, and their families are numbered from `first` on. */
export function warSkills(type: number, first: number, item: number, recipes: readonly WarSkillRecipe[]) {
  const familyOf = (index: number) => type * FAMILIES_PER_TYPE + first + index;
  const rows = recipes.map(
    ({ name, desc, price, cd, share = 0, targets = 1 }, index): SkillTemp => ({
      id: skillIdOf(familyOf(index), 1),
      name,
      desc,
      cd,
      mtype: type,
      icon: familyOf(index),
      p1: item,
      p2: price,
      damagep1: share,
      atkcount: targets,
    }),
  );
  return {
    rows,
    ids: rows.map(({ id }) => id),
    /** For `SKILL_INFO`. */
    shows: Object.fromEntries(recipes.flatMap(({ show }, index) => (show ? [[familyOf(index), show]] : []))),
    /** The icons, and the names that float over whoever casts. */
    files: Object.fromEntries(
      recipes.flatMap(({ name, icon, tone }, index) => [
        [IconManager.getSkillIconByIcon(familyOf(index)), skillIcon(icon, tone)],
        [skillNameImage(warSkillTitle(skillIdOf(familyOf(index), 1))), lettering(name, { size: 30 })],
      ]),
    ),
  };
}
