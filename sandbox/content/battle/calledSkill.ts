/*
 * Makes the content of a skill that shows its name when cast: an entry in `SKILL_INFO` and two
 * pictures, the inked name and a small icon. The title joins them, since the entry carries it and
 * both picture names are built from it.
 */
import type { SkillShow } from "@/battle/records/skillTables";
import { skillNameImage } from "@/battle/visuals/fightArt";
import { alpha, shades, type Tone } from "../art/color";
import { horizontal } from "../art/gradients";
import type { Subject } from "../art/icon";
import { type Picture, picture, place, resized } from "../art/picture";
import { lettering } from "../art/recipes/lettering";
import { skillIcon } from "../art/recipes/skillIcon";
import { path } from "../art/svg";
import type { Content } from "../build/defineContent";

/** A skill's name on a stroke of ink. */
function inked(name: string, tone: Tone): Picture {
  const letters = lettering(name, { size: 28, tone });
  // The letters are centred, so the stroke runs 22 beyond them on either side, room for its
  // slanted ends and for the ink to fade out.
  const [width, height] = [letters.width + 44, letters.height + 6];
  const { dark } = shades(tone);
  const ink = horizontal(alpha(dark, 0), [0.2, alpha(dark, 0.75)], [0.75, alpha(dark, 0.7)], alpha(dark, 0));
  // The ink comes first so that the letters lie on top of it.
  return picture(width, height, () => [
    path(`M0 ${height - 8}L14 9L${width} 5L${width - 18} ${height - 10}Z`, { fill: ink }),
    place(letters, width / 2, height / 2),
  ]);
}

/** The pictures for the `title` of a skill's show. */
export const titlePictures = (title: string, name: string, icon: Subject, tone: Tone): Record<string, Picture> => ({
  [skillNameImage(title)]: inked(name, tone),
  [skillNameImage(`${title}_icon`)]: resized(skillIcon(icon, tone), 54),
});

/** The look of a skill whose name is called out at each cast. */
export function calledSkill(
  family: number,
  name: string,
  [icon, tone]: readonly [icon: Subject, tone: Tone],
  show: SkillShow,
) {
  // Family 12 gets `skill_12`. It must be unique, or two skills would claim the same pictures.
  const title = `skill_${family}`;
  return {
    staticData: { SKILL_INFO: { [family]: { title, ...show } } },
    files: titlePictures(title, name, icon, tone),
  } satisfies Content;
}
