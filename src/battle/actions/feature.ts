/*
 * Gives features a `battleActions` field and registers whatever they put there with the shared
 * `BattleAction`. The same definition uses that field to supply the basic set of moves, shakes and
 * deaths, so these take the same path as actions from any other feature.
 */
import { defineFeature, installer } from "@/core/features/defineFeature";
import { ActionDie } from "./ActionDie";
import { ActionFlash } from "./ActionFlash";
import { ActionId } from "./ActionId";
import { ActionJump } from "./ActionJump";
import { ActionMove } from "./ActionMove";
import { ActionNodeDie } from "./ActionNodeDie";
import { ActionRepel } from "./ActionRepel";
import { ActionShake } from "./ActionShake";
import { ActionShakeFull } from "./ActionShakeFull";
import { ActionSlowDown } from "./ActionSlowDown";
import { ActionSpeedUp } from "./ActionSpeedUp";
import { ActionSprint } from "./ActionSprint";
import { ActionTeleport } from "./ActionTeleport";
import { type ActionClass, BattleAction } from "./BattleAction";

/**
 * Merging into the interface lets a feature list its own actions with type checking, without a
 * change to the core definition.
 */
declare module "@/core/features/defineFeature" {
  interface FeatureDefinition {
    /** By `ActionId`. */
    battleActions?: Record<number, ActionClass>;
  }
}

export default defineFeature({
  installers: [
    installer("battleActions", "battleActions", (actions) => {
      // `Object.entries` gives keys as strings, while the registry is searched by number: without
      // the conversion, "3" would never match 3.
      for (const [id, actionClass] of Object.entries(actions)) BattleAction.instance.addAction(Number(id), actionClass);
    }),
  ],
  battleActions: {
    [ActionId.Repel]: ActionRepel,
    [ActionId.Jump]: ActionJump,
    [ActionId.Sprint]: ActionSprint,
    [ActionId.Flash]: ActionFlash,
    [ActionId.Die]: ActionDie,
    [ActionId.Shake]: ActionShake,
    [ActionId.SlowDown]: ActionSlowDown,
    [ActionId.SpeedUp]: ActionSpeedUp,
    [ActionId.Move]: ActionMove,
    [ActionId.NodeDie]: ActionNodeDie,
    [ActionId.ShakeFull]: ActionShakeFull,
    [ActionId.Teleport]: ActionTeleport,
  },
});
