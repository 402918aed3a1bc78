import type { EventName } from "@/core/events/DispatcherManager";
import { Registry } from "@/core/features/Registry";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { anyDot, type RedDot } from "@/core/redpoint/RedDot";
import { isopen } from "@/core/switches/switchTests";
import type { RankType } from "@/social/ranks/RankType";
import { MODE_SWITCHES, RoadMode } from "./protocol";
import { EQUIP_EVENTS, ROAD_EVENTS, roadChecks } from "./redPoints";

/** What the clock of a row says. */
export interface RoadClock {
  seconds: number;
  /** The text key of what those seconds lead to, or have passed since; by default none. */
  caption?: string;
}

/** A mode's way in from the road's home page. Its banner is drawn by `roadMode` of the content. */
export interface RoadModeEntry {
  /** Opens the mode's screen, which leads back to the road by itself. */
  open(): void;
  redDot: RedDot;
  /** Asked once a second while the row shows. */
  clock?(): RoadClock | undefined;
  /** The list in which the row names the player's place. It is asked for when the page opens. */
  rank?(): RankType | undefined;
  /** The text key of that place, where the list needs a name. */
  rankKey?: string;
  /** Asks the server for whatever else the row shows. */
  request?(): void;
  /** A line of rich text below the motto. */
  note?(): string;
  /** Goods that the player has earned there. */
  rewards?(): readonly GoodsInfo[];
  /** When to draw the row again, besides the events of the list and of the day. */
  events?: readonly EventName[];
}

export const roadModes = new Registry<RoadMode, RoadModeEntry>("modes of the fairy road");
roadModes.expect(Object.values(RoadMode));

/** The modes that the player may enter, in order. */
export const openModes = (): RoadMode[] =>
  Object.values(RoadMode).filter((mode) => roadModes.has(mode) && isopen(MODE_SWITCHES[mode], false));

const modesDot: RedDot = {
  check: () => openModes().some((mode) => roadModes.get(mode)?.redDot.check()),
  get events() {
    return roadModes.values().flatMap(({ redDot }) => redDot.events);
  },
};

/** Lit while a mode calls, or the player can grow on the road. */
export const homeDot = anyDot(
  modesDot,
  { check: roadChecks.checkFRAdvanceRed, events: ROAD_EVENTS },
  { check: roadChecks.checkFRBodyEquipRed, events: EQUIP_EVENTS },
);
