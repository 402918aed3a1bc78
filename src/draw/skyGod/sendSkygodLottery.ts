/*
 * Sends both sky god requests through one message, told apart by the leading op; a draw repeats
 * the offer's kind and count.
 */
import { App } from "@/core/App";
import type { DrawOffer } from "@/draw/shared/prices";
import { SkyGodOp, SkyGodRequest } from "./protocol";

export const sendSkygodLottery = {
  choose: (choice: number): void => App.socket.sendArgs(SkyGodRequest.sky, SkyGodOp.Choose, choice),
  draw: ({ kind, draws }: DrawOffer): void => App.socket.sendArgs(SkyGodRequest.sky, SkyGodOp.Draw, kind, draws),
};
