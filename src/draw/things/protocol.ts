import { push, request } from "@/core/net/messages";
import { UIConst } from "@/core/ui/UIConst";
import type { DrawSource } from "@/draw/shared/protocol";
import { DailySwitch } from "@/guide/daily/protocol";
import { DRAW_SWITCH } from "../hub/protocol";

/** The master type of the boxes among the gift packs, which are not for sale. */
export const THING_BOX_TYPE = 54;

/** How many of a box's goods the player puts on the wheel. */
export const CHOICES = 4;

/** Every companion's draw leaves a coin, the chests of a day's activity hold pieces of a map, and puppets yield sand. */
export const BoxCoin = { seal: 133102001, mapPiece: 133102002, puppetSand: 116400100 } as const;

export interface BoxHall {
  /** The son type of its boxes. */
  place: number;
  /** The number by which its results go. */
  source: DrawSource;
  /** What fills its boxes. */
  coin: number;
  switchId: number;
  screen: typeof UIConst.LOTTERY_SKGM | typeof UIConst.TASK | typeof UIConst.FIND_FAIRY_PRI;
}

/** Boxes stand in the draw hub, among the day's tasks and beside the puppets. */
export const BoxHalls = {
  draws: { place: 1, source: 121, coin: BoxCoin.seal, switchId: DRAW_SWITCH, screen: UIConst.LOTTERY_SKGM },
  tasks: { place: 2, source: 122, coin: BoxCoin.mapPiece, switchId: DailySwitch.DayTasks, screen: UIConst.TASK },
  puppets: { place: 4, source: 124, coin: BoxCoin.puppetSand, switchId: 593, screen: UIConst.FIND_FAIRY_PRI },
} as const satisfies Record<string, BoxHall>;

/** The place of the second among the tabs of the daily hub. */
export const MAP_TAB = 5;

/** Today's openings by box. */
export const ThingPush = { today: push<Record<number, number>>(33105) };
export const ThingRequest = { open: request<[boxId: number, null, null, chosen: number[]]>(33103) };
