import { expect, it } from "vitest";
import { App } from "@/core/App";
import { GConfig } from "@/core/GConfig";
import { EnterFrameManager } from "@/core/time/EnterFrameManager";
import { Stage, Texture } from "@/engine";
import { GamepadManager } from "./GamepadManager";

App.enterFrame = new EnterFrameManager();
const stage = new Stage();
const gamepad = GamepadManager.instance;
gamepad.init(stage, Texture.blank(64, 64), Texture.blank(128, 128));

it.each([
  [GConfig.GAMEPAD_START_DIS - 1, true, undefined],
  [GConfig.GAMEPAD_START_DIS, true, Math.PI / 2],
  [GConfig.GAMEPAD_START_DIS, false, undefined],
])("after a drag of %i down (enabled: %s) points to %s, until the finger lifts", (distance, enabled, direction) => {
  gamepad.enabled = enabled;
  stage.touches.begin(200, 300);
  stage.touches.move(200, 300 + distance);
  expect(gamepad.direction).toBe(direction);
  stage.touches.end(200, 300 + distance);
  expect(gamepad.parent).toBeNull();
});
