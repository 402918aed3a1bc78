/*
 * Drives the joystick with simulated touches and reads its direction. The tests share one stage
 * and one joystick, which takes only its first `init`, so each test sets `enabled` itself and
 * lifts its fingers at the end.
 */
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

// The start distance itself is enough, one pixel less is not. Stage `y` grows downwards, so a drag
// straight down points to +PI / 2.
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

it("follows the finger that began the drag, while another casts skills", () => {
  const [thumb, other] = [1, 2];
  gamepad.enabled = true;
  stage.touches.begin(200, 300, thumb);
  stage.touches.move(200, 300 + GConfig.GAMEPAD_START_DIS, thumb);
  // The joystick already shows, so this touch starts no drag, and its move and end are ignored by
  // their id.
  stage.touches.begin(400, 100, other);
  stage.touches.move(402, 100, other);
  stage.touches.end(402, 100, other);
  expect(gamepad.direction).toBe(Math.PI / 2);
  stage.touches.end(200, 300, thumb);
  expect(gamepad.direction).toBeUndefined();
});
