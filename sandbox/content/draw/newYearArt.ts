import { getNewYearBtnIcon } from "@/draw/newYear/pictures";
import type { Tone } from "../art/color";
import type { Subject } from "../art/icon";
import type { Picture } from "../art/picture";
import { skillIcon } from "../art/recipes/skillIcon";
import { treasure } from "../art/recipes/treasure";
import { creatureStill } from "../world/creatures/recipes";
import { BOSSES } from "../world/creatures/roster";
import { yearBeast } from "../world/creatures/yearBeast";
import { lantern } from "./shared/hangingArt";

const TABS: readonly [subject: Subject, tone: Tone][] = [
  ["emoji:red-paper-lantern", "red"],
  ["dragon-head", "orange"],
  ["scroll-unfurled", "jade"],
  ["mountain-cave", "blue"],
  ["swap-bag", "pink"],
  ["gems", "gold"],
  ["crossed-swords", "violet"],
];

/** What each edition shows behind its lanterns, and who speaks in its trial. */
const EDITIONS: readonly [beast: Subject, herald: Subject, tone: Tone][] = [
  [creatureStill(yearBeast), "emoji:firecracker", "red"],
  [creatureStill(BOSSES.lanternQueen.creature), "emoji:red-paper-lantern", "violet"],
];

export const newYearFrames: Record<string, Picture> = {
  ny_lantern: lantern("red"),
  ny_lantern_great: lantern("orange", true),
  ...Object.fromEntries(
    EDITIONS.flatMap(([beast, herald, tone], index) => [
      [`ny_${index + 1}_beast`, treasure(beast, tone, { size: 220, gems: 3 })],
      [`ny_${index + 1}_herald`, treasure(herald, tone, { size: 150 })],
    ]),
  ),
};

export const newYearTabs: Record<string, Picture> = Object.fromEntries(
  TABS.flatMap(([subject, tone], index) => [
    [getNewYearBtnIcon(index + 1), skillIcon(subject, tone)],
    [getNewYearBtnIcon(index + 1, false), skillIcon(subject, "ink")],
  ]),
);
