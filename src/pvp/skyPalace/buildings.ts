import { openByName, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import type { RedDot } from "@/widgets/kit/Tab";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import { DRAW_EVENTS, palaceDrawChecks } from "./draw/redPoints";

/** A building of the palace: the way into one of its modes. */
export interface Building {
  /** Names its picture and its text. */
  type: number;
  x: number;
  y: number;
  open(): void;
  redDot: RedDot;
}

const DRAW_BUILDING = 7;

/** Ask once all features have registered, as their tabs make the dots. */
export const palaceBuildings = (): Building[] => [
  { type: 1, x: -6, y: -13, open: () => SwitchHelps.openLingXiaoMain(), redDot: hubRedDot(UIConst.LINGXIAO) },
  { type: 2, x: 277, y: 7, open: () => SwitchHelps.openLingXiaoWar(), redDot: hubRedDot(UIConst.LINGXIAO_WAR) },
  { type: 3, x: -7, y: 187, open: () => openByName("openMine"), redDot: hubRedDot(UIConst.MINE) },
  { type: 4, x: 258, y: 187, open: () => openByName("familyWar"), redDot: hubRedDot(UIConst.FAMILY_WAR) },
  { type: 6, x: -1, y: 430, open: () => SwitchHelps.openLingXiaoTeam(), redDot: hubRedDot("LingXiaoTeamFrame") },
  {
    type: DRAW_BUILDING,
    x: 275,
    y: 387,
    open: () => SwitchHelps.openLingxiaoDraw(),
    redDot: { check: palaceDrawChecks.checkLingxiaoDrawRP, events: DRAW_EVENTS },
  },
];
