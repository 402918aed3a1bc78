/*
 * Checks which frame shows at a given time and how a counted play ends.
 */
import { expect, it, vi } from "vitest";
import { Texture, ticker } from "@/engine";
import { LoadingMeanEffect } from "./LoadingMeanEffect";

it("picks frames by the time passed, and ends a counted play on its last frame", () => {
  const frames = Array.from({ length: 6 }, () => Texture.blank(10, 10));
  const effect = new LoadingMeanEffect();
  const complete = vi.fn();
  effect.on("complete", complete);
  effect.textureData(frames);
  effect.play(2);

  // 850 ms is frame 8, and 8 % 6 gives picture 2. Two passes end at frame 12, whose tick leaves
  // picture 5 standing.
  ticker.step(850);
  expect(effect.texture).toBe(frames[2]);
  expect(complete).not.toHaveBeenCalled();
  ticker.step(1000);
  expect(effect.texture).toBe(frames[5]);
  expect(complete).toHaveBeenCalledOnce();
});
