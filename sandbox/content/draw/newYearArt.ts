/*
 * Draws the pictures of the New Year festival: lantern and edition frames for its sprite sheet,
 * and icons for its tabs. Each edition pairs a creature with a doll that speaks in its trial, and
 * its place in the list becomes the number in the frame names. newYear.ts puts both exported
 * records into its content and relies on their order.
 */
import { Sex } from "@/core/utils/StringConst";
import { getNewYearBtnIcon } from "@/draw/newYear/pictures";
import type { Tone } from "../art/color";
import { crackerString, redLantern } from "../art/festive";
import { emblem, type Subject } from "../art/icon";
import type { Picture } from "../art/picture";
import { herald } from "../art/recipes/herald";
import { tabIcons } from "../art/recipes/tabIcons";
import { treasure } from "../art/recipes/treasure";
import { creatureStill } from "../world/creatures/recipes";
import { BOSSES } from "../world/creatures/roster";
import { yearBeast } from "../world/creatures/yearBeast";
import type { Outfit } from "../world/doll/Outfit";
import { dollCard } from "../world/doll/pictures";
import { lantern } from "./shared/hangingArt";

/**
 * One entry for each name in NAMES of newYear.ts, in the same order; the icons are numbered from
 * 1.
 */
const TABS: readonly [subject: Subject, tone: Tone][] = [
  [redLantern, "red"],
  ["dragon-head", "orange"],
  ["scroll-unfurled", "jade"],
  ["mountain-cave", "blue"],
  ["swap-bag", "pink"],
  ["gold-stack", "gold"],
  ["crossed-swords", "violet"],
];

const FESTIVE: Outfit = {
  robe: 0xe0483c,
  trim: 0xffe6a8,
  sash: 0xf0b040,
  hair: 0x3a2430,
  eyes: 0xb8483c,
  headdress: { shape: "lotus", color: 0xffc84c, accent: 0xe8384a },
};
/**
 * Differs from the festive outfit in robe and eyes alone, so changes to the other colours reach
 * both speakers.
 */
const NOCTURNAL: Outfit = { ...FESTIVE, robe: 0x7a58c8, eyes: 0x7a58c8 };
const holding = (outfit: Outfit, held: Subject): Picture => dollCard(Sex.GIRL, outfit, emblem(held, 8, 6, 52));

/** What each edition shows behind its lanterns, and who speaks in its trial. */
const EDITIONS: readonly { beast: Subject; speaker: Subject; name: string; tone: Tone }[] = [
  {
    beast: creatureStill(yearBeast),
    speaker: holding(FESTIVE, crackerString),
    name: "迎春童女",
    tone: "red",
  },
  {
    beast: creatureStill(BOSSES.lanternQueen.creature),
    speaker: holding(NOCTURNAL, redLantern),
    name: "掌灯仙子",
    tone: "violet",
  },
];

/**
 * flatMap removes one level of nesting and leaves the name and picture pairs that fromEntries
 * needs, such as ny_2_beast and ny_2_herald.
 */
export const newYearFrames: Record<string, Picture> = {
  ny_lantern: lantern("red"),
  ny_lantern_great: lantern("orange", true),
  ...Object.fromEntries(
    EDITIONS.flatMap(({ beast, speaker, name, tone }, index) => [
      [`ny_${index + 1}_beast`, treasure(beast, tone, { size: 220, gems: 3 })],
      [`ny_${index + 1}_herald`, herald(speaker, name, tone)],
    ]),
  ),
};

export const newYearTabs: Record<string, Picture> = Object.fromEntries(
  TABS.flatMap((art, index) => tabIcons(getNewYearBtnIcon, index + 1, ...art)),
);
