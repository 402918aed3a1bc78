/*
 * Draws one layer of the current chapter as a marker on the road: its boss's head on a pedestal,
 * its number, and a glow or a stamp for its state. The marker keeps no layer of its own; `setInfo`
 * repaints it completely, so one marker can serve another layer when the page turns.
 */
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { CENTER, Component, group, image, type PartsOf, skin } from "@/engine";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { outlinedText, pedestal, stamp } from "@/widgets/theme";
import { bossOfLayer } from "../rules";

const SIZE = { width: 130, height: 130 };
const HEAD = 78;
const DARK = 0x777777;

const markerSkin = skin("ExpeditionItem", () => {
  const glow = loopingEffect({ key: "btm_enter2", ...CENTER, visible: false });
  const headImg = image({ width: HEAD, height: HEAD, horizontalCenter: 0, top: 8 });
  const layerTxt = outlinedText({ size: 18, bold: true, horizontalCenter: 0, bottom: 0, wordWrap: false });
  const passedImg = stamp("band_expedition_passed", "jade", { horizontalCenter: 0, top: 34, visible: false });
  // Later children cover earlier ones, so the glow stays behind the head and the stamp lies over
  // it.
  const root = group(
    SIZE,
    glow,
    pedestal({ horizontalCenter: 0, bottom: 10, width: 120, height: 44 }),
    headImg,
    layerTxt,
    passedImg,
  );
  return { root, parts: { glow, headImg, layerTxt, passedImg } };
});

/** A layer on the chapter's road, with its boss. */
export class ExpeditionItem extends Component<PartsOf<typeof markerSkin>> {
  constructor() {
    super(markerSkin);
  }

  /**
   * Takes the layer's number within the chapter, counted from 1, not its place on the page.
   */
  setInfo(layer: number): void {
    const { glow, headImg, layerTxt, passedImg } = this.parts;
    const camp = App.campaign.getBattleTeamExpedCamp(App.bt.getExpedCurChapter());
    const { ep = 0 } = App.bt.expeditonInfo;
    headImg.source = IconManager.getBossHeadIconById((camp && bossOfLayer(camp, layer)?.head) ?? 1);
    // With 4 layers passed, layers 1 to 4 are stamped, 5 glows and 6 onwards are dark.
    headImg.tint = layer > ep + 1 ? DARK : 0xffffff;
    layerTxt.text = Language.getString("band_expedition_layer", layer);
    glow.visible = layer === ep + 1;
    passedImg.visible = layer <= ep;
  }
}
