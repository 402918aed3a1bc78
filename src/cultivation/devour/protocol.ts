import { push, request } from "@/core/net/messages";

export const DEVOUR_SWITCH = 346;
export const DEVOUR_JUMP = 3215;

/** The task condition that counts what was eaten. */
export const DevourTask = { Eat: 31211 } as const;

/** The master types of the upgrade table. */
export const DevourTrack = { Food: 275, Kind: 276 } as const;

export const DevourPush = {
  /** "y_" and a kind: its years; "dc_" and a kind: how many different foods were eaten; "grd_" and a food: how many were eaten; "cgrd_" and a food: their power. */
  foods: push<Record<string, number>>(1079),
  /** "grd_" and a kind: its step; "cgrd_" and a kind: the step's power. */
  steps: push<Record<string, number>>(1080),
};

export const DevourRequest = { eat: request<[_: null, food: number]>(1008) };
