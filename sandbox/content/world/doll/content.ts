import { defineContent } from "../../build/defineContent";
import { joinSheets, type Sheets } from "../figureSheets";
import { clothes, mount, weapon, wings } from "./recipes";
import { MOUNTS, OUTFITS, WEAPONS, WINGS } from "./wardrobe";

function sheetsOf<Design>(designs: Record<string, Design>, recipe: (id: string, design: Design) => Sheets): Sheets {
  return joinSheets(...Object.entries(designs).map(([id, design]) => recipe(id, design)));
}

export default defineContent({
  staticData: { AVATAR_DEFAULT: "101", WEAPON_DEFAULT: "201", WING_DEFAULT: "301" },
  animations: {
    ...sheetsOf(OUTFITS, clothes),
    ...sheetsOf(WEAPONS, weapon),
    ...sheetsOf(WINGS, wings),
    ...sheetsOf(MOUNTS, mount),
  },
});
