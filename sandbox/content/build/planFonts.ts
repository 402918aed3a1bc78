import { SCREENS_GROUP, SECOND_WAVE_GROUP } from "@/engine/resources/formats";
import { fontFamilies } from "@/widgets/theme/tokens";
import { type CodeTexts, commonCharacters, distinctCharacters, PRINTABLE_ASCII, stringsIn } from "./characters";
import { subsetTypeface } from "./encoders/subsetTypeface";
import type { Plan } from "./Plan";
import { type MergedData, THE_BUILD } from "./planData";

const FACES = {
  regular: { family: fontFamilies.body, weight: "400" },
  bold: { family: fontFamilies.body, weight: "700" },
  serif: { family: fontFamilies.title, weight: "700" },
} as const;

type Face = keyof typeof FACES;

/** Longer texts are never titles, so the serif face does without their characters. */
const LONGEST_TITLE = 10;
/** Symbols, punctuation and ideographs. */
const CHINESE_RANGE = "U+A4-2642,U+3000-303F,U+4E00-9FFF,U+FF00-FFEF";

/**
 * Plans each face in parts: what the login screen shows, the first fight, and the rest of the game, and all other
 * common characters, which a browser fetches only when a player's name or message needs one.
 */
export function planFonts(plan: Plan, data: MergedData, code: CodeTexts): void {
  const login = [PRINTABLE_ASCII, ...stringsIn(data.loginTexts), ...code.login];
  const main = [...stringsIn(data.shownFirst), ...code.main];
  const all = [...stringsIn([...data.documents.values()]), ...code.main];
  const titles = (texts: string[]) => texts.filter((text) => text.length <= LONGEST_TITLE);

  const addPart = (face: Face, part: string, characters: string, unicodeRange?: string) => {
    const path = `fonts/${face}_${part}.woff2`;
    const artifact = plan.cache.artifact([face, characters], () => subsetTypeface(face, characters));
    plan.add(path, { artifact }, THE_BUILD);
    plan.fonts.push({ path, ...FACES[face], unicodeRange });
    return plan.name(path, THE_BUILD);
  };
  /** Each part has the characters that those before it lack. It is named after the group that loads it. */
  const addFace = (face: Face, textsByGroup: Record<string, string[]>) => {
    let covered = "";
    const parts = Object.entries(textsByGroup).map(([group, texts]) => {
      const characters = distinctCharacters(texts, covered);
      covered += characters;
      return { group, characters };
    });
    for (const { group, characters } of parts.reverse()) {
      if (characters) plan.addToGroup(group, addPart(face, group, characters));
    }
  };

  // A browser tries the faces of a family last to first, so the part of last resort is listed first.
  for (const face of ["regular", "bold"] as const) {
    addPart(face, "common", commonCharacters(), CHINESE_RANGE);
    addFace(face, { login, main, [SECOND_WAVE_GROUP]: all });
  }
  // Only frames and pop-ups have titles.
  addFace("serif", { login: titles(login), [SCREENS_GROUP]: [PRINTABLE_ASCII, ...titles(all)] });
}
