import { request } from "@/core/net/messages";

/** The player chooses a prize for each slot; the choices are sent as their places, level by level. */
export const ChargeLotteryRequest = { choose: request<[type: number, choices: number[][]]>(32961) };
