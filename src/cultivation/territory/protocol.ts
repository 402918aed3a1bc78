import { SetPart } from "@/core/config/cardTypes";
import { push, request } from "@/core/net/messages";

export const TERRITORY_SWITCH = 31240;
export const TERRITORY_JUMP = 3217;
/** The master type of the upgrade table, and the one territory that there is. */
export const TERRITORY_TRACK = SetPart.Territory;
export const TERRITORY = 1;

/** "star_" and a territory: its step. `ill` is the step whose land others see. */
export type TerritoryRecord = Record<string, number>;

export const TerritoryPush = { record: push<TerritoryRecord>(1288) };

export const TerritoryOp = { Show: 1, Rise: 2 } as const;
/** The land to show is named by its step. */
export const TerritoryRequest = { operate: request<[op: number, territoryOrStep: number]>(1136) };
