import { App } from "@/core/App";
import { DailyRequest } from "./protocol";

/** The hub has no pushes of its own: tasks and the player record carry its data. */
export const DailyMsgProxy = {
  claimBox: (target: number): void => App.socket.sendArgs(DailyRequest.claimBox, target),
};
