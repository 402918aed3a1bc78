/*
 * Fills a popup with the picture and words that App.plotEnter holds for a function type. The skin
 * builds the parts once, and preData then sets picture, text and bubble from the preview it looks
 * up. The button runs the inherited close handler.
 */
import { App } from "@/core/App";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { COVER, group, image, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, footer, glassPanel, primaryButton } from "@/widgets/theme";

const popSkin = skin("PlotEnterPop", () => {
  const bgImg = image(COVER);
  const popTxt = bodyText({ textAlign: "center" });
  const bubble = glassPanel({ left: 16, right: 16, bottom: 16 }, popTxt);
  const okBtn = primaryButton("plot_enter");
  const frameGroup = popGroup("plot_enter_title", group({ height: 420 }, bgImg, bubble), footer(okBtn));
  return { root: frameGroup, parts: { frameGroup, bgImg, popTxt, bubble, okBtn } };
});

/** Presents a function by a picture and a few words. */
export class PlotEnterPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("PlotEnterPop", popSkin);
  }

  override preData(functionType: number): void {
    const { bgImg, popTxt, bubble, okBtn } = this.parts;
    const preview = App.plotEnter.getPlotDataByType(functionType);
    // Without a preview the source is null, the text is empty and the bubble is hidden, so no
    // empty panel lies over the picture.
    bgImg.source = preview?.bgImg ?? null;
    popTxt.richText = preview?.popTxt ?? "";
    bubble.visible = Boolean(preview?.popTxt);
    this.onTap(okBtn, this.__closeBtnHandler);
  }
}
