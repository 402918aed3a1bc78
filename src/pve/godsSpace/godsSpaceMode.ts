/*
 * Describes the gods' space to the shared code for camps with output: where its data lies, which
 * frame and events it uses, and how it collects and sweeps.
 */
import { App } from "@/core/App";
import { PlaneSwitch } from "../godsPlane/protocol";
import type { OutputCampMode } from "../outputCamps/OutputCampMode";
import { GodsSpaceMsgProxy } from "./GodsSpaceMsgProxy";
import { EXPEDITION_EVENTS, spaceChecks } from "./redPoints";

export const godsSpaceMode: OutputCampMode = {
  // Read on each call, so this object can be built before App.gsm exists.
  camps: () => App.gsm,
  frame: "GodsSpaceExpeditionPlayFrame",
  events: EXPEDITION_EVENTS,
  outputSwitch: PlaneSwitch.GodsSpaceOutput,
  isRed: (camp) => spaceChecks.checkGodsSpaceExpeditionRed(camp),
  collect: (area) => GodsSpaceMsgProxy.sendExpeditionOff(area),
  sweep: (campId) => GodsSpaceMsgProxy.sendExpeditionSweep(campId),
};
