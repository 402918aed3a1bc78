import type { AttrKey } from "@/core/attributes/attributeKeys";
import type { AttributeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { sequence } from "@/core/utils/lists";
import type { RowBook } from "../../advance/shared/RowBook";
import type { Tone } from "../../art/color";
import { skillIcon } from "../../art/recipes/skillIcon";
import { upgradeId } from "../../core/upgradeTrack";

/** A skill whose whole effect is an attribute. */
export interface Passive {
  name: string;
  art: [subject: string, tone: Tone];
  /** What it does, with the value in place of "{}". */
  words: string;
  attr: AttrKey;
  /** Of a rate, in per mille. */
  perLevel: number;
  isRate?: boolean;
}

export const passiveAttrs = ({ attr, perLevel }: Passive, level: number): AttributeTemp => ({
  [attr]: perLevel * level,
});

export const passiveText = ({ words, perLevel, isRate }: Passive, level: number): string => {
  const value = isRate ? `${(perLevel * level) / 10}%` : String(perLevel * level);
  return words.replace("{}", `<font color='#41ff28'>${value}</font>`);
};

/** Adds the skill's templates for all its levels, and answers the id before the first. */
export function addPassive(
  book: RowBook,
  { masType, sonType }: { masType: number; sonType: number },
  passive: Passive,
  levels: number,
): number {
  const base = upgradeId(masType, sonType, 0);
  const skills = sequence(levels, 1).map((level) => ({
    id: base + level,
    name: passive.name,
    mtype: 0,
    icon: base,
    desc: passiveText(passive, level),
  }));
  book.skills.push(...skills);
  book.files[IconManager.getSkillIconByIcon(base)] = skillIcon(...passive.art);
  return base;
}
