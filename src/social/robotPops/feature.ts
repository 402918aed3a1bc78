/*
 * Connects the robots' lines with the fight through two slots: one creates the speech action, the
 * other forgets which lines were used. The battle and campaign code thus needs no import from
 * here.
 */
import { robotPopSlot } from "@/battle/units/robotPopSlot";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { clearRobotPopsSlot } from "@/pve/campaign/robots";
import { RobotPopAction } from "./RobotPopAction";
import { RobotPopManager } from "./RobotPopManager";

declare module "@/core/App" {
  interface AppMembers {
    robotpop: RobotPopManager;
  }
}

export default defineFeature({
  models: () => ({ robotpop: RobotPopManager.instance }),
  register() {
    // `create` can be passed bare because it does not use `this`.
    robotPopSlot.fill(RobotPopAction.create);
    clearRobotPopsSlot.fill(() => App.robotpop.clear());
  },
  // Nothing waits for the load; until it is done `getOnePop` finds no lines and returns undefined.
  start: () => void RobotPopManager.instance.load(),
});
