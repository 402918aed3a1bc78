/*
 * Checks stage sizes for tall, wide, exactly fitting and empty windows.
 */
import { expect, test } from "vitest";
import { fitStage } from "./fitStage";

test.each([
  [1080, 1920, 540, 960],
  [390, 844, 540, 1169],
  [600, 960, 600, 960],
  [1920, 1080, 720, 960],
  [0, 0, 540, 960],
])("a window of %i × %i holds a stage of %i × %i", (width, height, stageWidth, stageHeight) => {
  expect(fitStage(width, height)).toMatchObject({ stageWidth, stageHeight });
});

// Here height sets the scale: 1920 / (960 + 40) = 1.92, and 1080 / 1.92 = 562.5 rounds to 563.
test.each([
  [1080, 1920, 563, 1000],
  [390, 844, 540, 1169],
])("with 40 reserved, a window of %i × %i holds a stage of %i × %i", (width, height, stageWidth, stageHeight) => {
  expect(fitStage(width, height, 40)).toMatchObject({ stageWidth, stageHeight });
});
