/*
 * Gathers the sheets for all outfits, weapons, wings and mounts into one content definition, and
 * adds a shade under the id for no avatar, cut from outfit 101, the default.
 */
import { defineContent } from "../../build/defineContent";
import { joinSheets, type Sheets } from "../figureSheets";
import { clothes, mount, shade, weapon, wings } from "./recipes";
import { MOUNTS, OUTFITS, WEAPONS, WINGS } from "./wardrobe";

const NOBODY = "100";

/**
 * Object.entries hands over ids as strings, even where the wardrobe's keys are numbers.
 */
function sheetsOf<Design>(designs: Record<string, Design>, recipe: (id: string, design: Design) => Sheets): Sheets {
  return joinSheets(...Object.entries(designs).map(([id, design]) => recipe(id, design)));
}

export default defineContent({
  staticData: { AVATAR_NONE: NOBODY, AVATAR_DEFAULT: "101", WEAPON_DEFAULT: "201", WING_DEFAULT: "301" },
  animations: {
    ...shade(NOBODY, OUTFITS[101]),
    ...sheetsOf(OUTFITS, clothes),
    ...sheetsOf(WEAPONS, weapon),
    ...sheetsOf(WINGS, wings),
    ...sheetsOf(MOUNTS, mount),
  },
});
