import { anyDot, type RedDot } from "@/core/redpoint/RedDot";
import { type OpenHelpers, openByName } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import { COMBINED_EVENTS, combinedChecks } from "./combined/redPoints";
import { DRAW_EVENTS, palaceDrawChecks } from "./draw/redPoints";

/** A building of the palace: the way into one of its modes. */
export interface Building {
  /** Names its picture and its text. */
  type: number;
  x: number;
  y: number;
  /** The open helper of the mode behind it. */
  opener: keyof OpenHelpers;
  redDot: RedDot;
}

const draw: RedDot = { check: palaceDrawChecks.checkLingxiaoDrawRP, events: DRAW_EVENTS };

export const PALACE_BUILDINGS: readonly Building[] = [
  { type: 1, x: -6, y: -13, opener: "openLingXiaoMain", redDot: hubRedDot(UIConst.LINGXIAO) },
  { type: 2, x: 277, y: 7, opener: "openLingXiaoWar", redDot: hubRedDot(UIConst.LINGXIAO_WAR) },
  { type: 3, x: -7, y: 187, opener: "openMine", redDot: hubRedDot(UIConst.MINE) },
  { type: 4, x: 258, y: 187, opener: "familyWar", redDot: hubRedDot(UIConst.FAMILY_WAR) },
  { type: 5, x: 130, y: 300, opener: "openFamilyBoss", redDot: hubRedDot("FamilyBossFrame") },
  { type: 6, x: -1, y: 430, opener: "openLingXiaoTeam", redDot: hubRedDot("LingXiaoTeamFrame") },
  { type: 7, x: 275, y: 387, opener: "openLingxiaoDraw", redDot: draw },
];

/** The dot of the palace's own page. */
export const palaceDot = anyDot(...PALACE_BUILDINGS.map(({ redDot }) => redDot), {
  check: combinedChecks.checkCombLxLoginRed,
  events: COMBINED_EVENTS,
});

export const enterBuilding = ({ opener }: Building): void => openByName(opener);
