/*
 * Plays two bursts at once, then flies a heart along a curve to `goal` and calls `landed`. All
 * positions are in the coordinates of `layer`, since everything is added to it.
 */
import { App } from "@/core/App";
import { ClockManager } from "@/core/time/ClockManager";
import { BesselCurveUtil } from "@/core/ui/graphics/BesselCurveUtil";
import type { XY } from "@/core/utils/GMath";
import type { Group } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { AthenaEffect, athenaArt } from "../athenaArt";

const HEART_AT: XY = { x: 250, y: 300 };
const BEND: XY = { x: 300, y: 20 };
const FLY_AFTER_MS = 500;
/**
 * Counted from the start of the flight, so `landed` runs about 500 + 600 = 1100 ms after the call.
 */
const LANDED_AFTER_MS = 600;
const HEART_SIZE = 48;

/** A gift bursts into a heart, which flies to the mark of her favour. */
export function playGiveEffect(layer: Group, gift: XY, goal: XY, landed: () => void): void {
  layer.addChild(App.uiEffFactory.getBurst(AthenaEffect.gift, gift.x, gift.y));
  layer.addChild(App.uiEffFactory.getBurst(AthenaEffect.heart, HEART_AT.x, HEART_AT.y));
  ClockManager.setTimeout(
    () => {
      const heart = layer.addChild(iconView({ ...HEART_AT, width: HEART_SIZE, height: HEART_SIZE }));
      heart.source = athenaArt.button("heart");
      const curve = new BesselCurveUtil();
      Object.assign(curve, { beginPos: HEART_AT, anchorPos: BEND, endPos: goal });
      // Ties the curve to the heart, so that disposing of the heart also ends the curve that moves
      // it.
      heart.own(() => curve.dispose());
      curve.target = heart;
      ClockManager.setTimeout(
        () => {
          // The heart is gone before `landed` runs.
          heart.dispose();
          landed();
        },
        heart,
        LANDED_AFTER_MS,
      );
    },
    layer,
    FLY_AFTER_MS,
  );
}
