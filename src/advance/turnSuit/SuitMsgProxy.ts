/*
 * Sends the requests to raise a suit or wear it, by its number.
 */
import { App } from "@/core/App";
import { SuitRequest } from "./protocol";

export const SuitMsgProxy = {
  requestActive: (suit: number): void => App.socket.sendArgs(SuitRequest.raise, null, suit),
  requestTurnSuit: (suit: number): void => App.socket.sendArgs(SuitRequest.wear, null, suit),
};
