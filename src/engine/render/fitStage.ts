import { DESIGN_HEIGHT, DESIGN_WIDTH } from "../display/Stage";

const MAX_STAGE_WIDTH = 720;

export interface StageFit {
  stageWidth: number;
  stageHeight: number;
  /** CSS pixels to a design pixel. */
  cssScale: number;
}

/**
 * The design area always shows whole, besides the height that is reserved for something else. A narrow window adds
 * height to it; a wide one adds width, up to a column.
 */
export function fitStage(windowWidth: number, windowHeight: number, reserved = 0): StageFit {
  const cssScale = Math.min(windowWidth / DESIGN_WIDTH, windowHeight / (DESIGN_HEIGHT + reserved));
  if (!(cssScale > 0)) return { stageWidth: DESIGN_WIDTH, stageHeight: DESIGN_HEIGHT, cssScale: 1 };
  return {
    stageWidth: Math.min(Math.round(windowWidth / cssScale), MAX_STAGE_WIDTH),
    stageHeight: Math.round(windowHeight / cssScale),
    cssScale,
  };
}
