/*
 * Stacks a turning ring over a still picture, in a root that fills its parent and holds back taps.
 */
import { CENTER, FILL, group, image, skin } from "@/engine";
import { RotateEffect } from "../effects/RotateEffect";

const SIZE = 96;
/**
 * Anchored at 48, 48, so that the pulse shrinks the picture towards its middle.
 */
const MIDDLE = { ...CENTER, width: SIZE, height: SIZE, anchorOffsetX: SIZE / 2, anchorOffsetY: SIZE / 2 };

export const loadingSkin = skin("Loading", () => {
  const backImg = image("core_json.core_loading_png", MIDDLE);
  const ring = new RotateEffect();
  const middle = group({ ...CENTER, width: 0, height: 0 }, ring);
  return { root: group({ ...FILL, touchThrough: false }, backImg, middle), parts: { backImg, ring } };
});
