/*
 * Fits the camps of the three worlds to the shared output camp mode, joining their state, red dot
 * check and requests.
 */
import { App } from "@/core/App";
import { UIConst } from "@/core/ui/UIConst";
import type { OutputCampMode } from "../outputCamps/OutputCampMode";
import { TimeSwitch } from "./protocol";
import { TIME_PLAY_EVENTS, timeChecks } from "./redPoints";
import { TimePlayMsgProxy } from "./TimePlayMsgProxy";

export const timeCampMode: OutputCampMode = {
  // A function, so `App.timeplay` is read at the call and not while this module loads.
  camps: () => App.timeplay.camps,
  frame: UIConst.TIME_PLAY,
  events: TIME_PLAY_EVENTS,
  outputSwitch: TimeSwitch.Output,
  isRed: timeChecks.checkTimeCampRPByType,
  collect: (world) => TimePlayMsgProxy.collectOutput(world),
  sweep: (campId) => TimePlayMsgProxy.goTimecampKO(campId),
};
