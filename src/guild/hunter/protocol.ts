import { request } from "@/core/net/messages";

export const HUNTER_SWITCH = 335;
export const HUNTER_JUMP = 31951;

/** An operation of the guild: asks for the hunt, and for new hunts if they are due. */
export const HUNTER_STATE = 53;

/** Sets a box's lock going, asks the members for help with it, and opens it. */
export const BoxOp = { Start: 1, Ask: 2, Open: 3 } as const;
export type BoxOp = (typeof BoxOp)[keyof typeof BoxOp];

export const HunterRequest = {
  click: request(31957),
  speedUp: request<[boxId: number]>(31958),
  box: request<[op: BoxOp, boxId: number]>(31959),
  weekBox: request(31960),
};
