import { servers } from "@sandbox/server/login/servers";
import { GIVEN_NAMES } from "@sandbox/server/social/people/residentNames";
import { MAP_GROUP, SCREENS_GROUP, SECOND_WAVE_GROUP } from "@/engine/resources/formats";
import { fontFamilies } from "@/widgets/theme/tokens";
import {
  type CodeTexts,
  commonCharacters,
  distinctCharacters,
  inSlices,
  PRINTABLE_ASCII,
  stringsIn,
} from "./characters";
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
/** The login screens write nothing longer in bold. */
const LONGEST_BOLD = 20;
/** A rare character in somebody's name costs a part of 45 KB. */
const COMMON_PARTS = 12;

/**
 * Plans each face in parts: what the login screen shows, the opening, the map, and the rest of the game, and all other
 * common characters in small parts, which a browser fetches only when a player's name or message needs one.
 */
export function planFonts(plan: Plan, data: MergedData, code: CodeTexts): void {
  /** Of players and servers. The login screens write them in bold. */
  const names = [...code.login, ...servers.map(({ an }) => an)];
  const login = stringsIn(data.loginTexts);
  const loginFaces = { regular: login, bold: [...login.filter((text) => text.length <= LONGEST_BOLD), ...names] };
  const main = [...stringsIn(data.shownFirst.any), ...code.main, ...names];
  const residents = stringsIn(GIVEN_NAMES);
  const all = [...stringsIn([...data.documents.values()]), ...code.main, ...code.later, ...residents];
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

  const common = inSlices(commonCharacters(), COMMON_PARTS);
  // A browser tries the faces of a family last to first, so the part of last resort is listed first.
  for (const face of ["regular", "bold"] as const) {
    for (const [index, { characters, range }] of common.entries()) addPart(face, `common${index}`, characters, range);
    addFace(face, {
      login: [PRINTABLE_ASCII, ...loginFaces[face]],
      main: stringsIn(data.shownFirst.opening),
      [MAP_GROUP]: [...main, ...stringsIn(data.shownFirst[face])],
      [SECOND_WAVE_GROUP]: all,
    });
  }
  // Only frames and pop-ups have titles.
  addFace("serif", { login: titles(login), [SCREENS_GROUP]: [PRINTABLE_ASCII, ...titles(all)] });
}
