import { SkillType } from "@/battle/records/SkillType";
import type { AttrKey } from "@/core/attributes/attributeKeys";
import type { UpgradeTemp } from "@/core/config/rows";
import { times } from "../../art/svg";
import { upgradeId } from "../../core/upgradeTrack";
import type { RowBook } from "./RowBook";

const LEVELS = 10;
/** Each skill needs the third level of an earlier one: the main skill, or the one above it. */
const NEEDS = [0, 1, 2, 3, 1, 5, 6];
const NEEDED_LEVEL = 3;

/** With `words`, into which its per cent go, it is told as a skill, and not as an attribute. */
export type TreeSkill = readonly [name: string, key: AttrKey, perLevel: number, icon: string, words?: string];

export const treeSkillOf = (group: number, place: number): number => group * 10 + place + 1;

/** Adds the skills of a group, which follow from one another and are raised by an item. `p4` is the tree's own. */
export function addTreeSkills(
  book: RowBook,
  masType: number,
  { group, name: title, item, skills }: { group: number; name: string; item: number; skills: readonly TreeSkill[] },
  markOf: (sonType: number, key: AttrKey) => UpgradeTemp["p4"],
): void {
  for (const [place, [name, key, perLevel, , words]] of skills.entries()) {
    const id = { masType, sonType: treeSkillOf(group, place) };
    const skillid = words && upgradeId(id.masType, id.sonType, 0);
    const records = times(LEVELS, (level) => ({ [key]: perLevel * (level + 1) }));
    const needed = NEEDS[place] ?? 0;
    if (skillid) {
      const told = records.map((record, index) => ({
        id: skillid + index + 1,
        name,
        mtype: SkillType.Passive,
        desc: words.replace("{}", String((record[key] ?? 0) / 10)),
      }));
      book.skills.push(...told);
    }
    book.addRow({
      ...id,
      ...(skillid && { skillid }),
      name,
      maxgrade: LEVELS,
      sort: place + 1,
      cost: `${item},${group + place}`,
      attrid: book.addAttrs(id, records),
      p1: group,
      p2: needed && treeSkillOf(group, needed - 1),
      p3: needed && NEEDED_LEVEL,
      p4: markOf(id.sonType, key),
      p5: title,
    });
  }
}
