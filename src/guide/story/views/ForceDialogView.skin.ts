/*
 * Builds a centred card with a background, a head, a picture of words and the continue marker, and
 * leaves the pictures for the view to choose.
 */
import { CENTER, FILL, group, image, skin } from "@/engine";
import { ContinueView } from "./ContinueView";

export const forceDialogSkin = skin("ForceDialogViewSkin", () => {
  const backImg = image({ left: 0, right: 0, top: 130, bottom: 0 });
  const headImg = image({ x: 10, y: -10, width: 160, height: 160 });
  const txtImg = image({ horizontalCenter: 0, verticalCenter: 48 });
  const continueView = new ContinueView().set({ x: 339, y: 282 });
  // The anchor is the card's middle, 500 / 2 and 340 / 2, so the view's zoom grows it from there.
  const card = group({ ...CENTER, width: 500, height: 340, anchorOffsetX: 250, anchorOffsetY: 170 });
  for (const part of [headImg, backImg, txtImg, continueView]) card.addChild(part);
  return { root: group(FILL, card), parts: { card, backImg, headImg, txtImg, continueView } };
});
