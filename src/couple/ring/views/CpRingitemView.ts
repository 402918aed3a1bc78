/*
 * Draws a ring as a square icon button: a quality frame, the ring's picture, a looping glint and a
 * line with the grade. The owner of the button sets `ringInfo`, which keeps the ring and writes
 * its grade. A later tap reads the ring that was kept and passes it to the CpTipsFrame popup, or
 * shows a notice if there is none.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { qualityArt } from "@/core/goods/qualities";
import { Language } from "@/core/text/Language";
import { Button, group, image, type PartsOf, skin } from "@/engine";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { ONE_LINE, outlinedText } from "@/widgets/theme";
import { coupleArt } from "../../coupleArt";
import type { CpRingVO } from "../CpRingVO";
import { RING_GLINT } from "../ringArt";

const SIDE = 84;
const QUALITY = 7;

const ringItemSkin = skin("CpRingitemView", () => {
  const frameImg = image({ source: qualityArt(QUALITY), width: SIDE, height: SIDE });
  const ringImg = image({ source: coupleArt("ring_icon"), width: SIDE, height: SIDE });
  const glint = loopingEffect({ horizontalCenter: 0, verticalCenter: 0 });
  glint.key = RING_GLINT;
  const levelTxt = outlinedText({ ...ONE_LINE, left: 0, right: 0, bottom: 0, textAlign: "center" });
  return { root: group({ width: SIDE, height: SIDE }, frameImg, ringImg, glint, levelTxt), parts: { levelTxt } };
});

/** A ring as an icon with its grade. A tap tells more of it. */
export class CpRingitemView extends Button<PartsOf<typeof ringItemSkin>> {
  private ring: CpRingVO | undefined;

  constructor() {
    super(ringItemSkin);
    this.on("tap", this.showRing, this);
  }

  /**
   * Undefined clears the grade line only; the frame, picture and glint are the same for any ring
   * and stay.
   */
  set ringInfo(ring: CpRingVO | undefined) {
    this.ring = ring;
    this.parts.levelTxt.text = ring ? Language.getString("imm26", ring.grade) : "";
  }

  private showRing(): void {
    if (this.ring) void App.ui.showPopup("CpTipsFrame", this.ring);
    else showTip("CP55");
  }
}
