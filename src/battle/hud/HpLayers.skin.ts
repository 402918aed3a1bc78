/*
 * Stacks the pictures of a layered bar in drawing order: the next layer's colour at the bottom,
 * the trail of the loss over it, the current layer above both, and the texts on top. This order
 * lets the trail show just where the current bar has been cut away.
 */
import { CENTER, group, image, skin } from "@/engine";
import { outlinedText } from "@/widgets/theme";
import { HP_BAR, hpBarArt } from "./hudArt";

export const hpLayersSkin = skin("HpLayers", () => {
  const size = { width: HP_BAR.width, height: HP_BAR.height };
  const lowerBar = image(size);
  const dele_hp_display = image(hpBarArt("hb_trail"), size);
  const currentBar = image(size);
  const progTxt = outlinedText({ ...CENTER, size: 14, bold: true });
  const layersTxt = outlinedText({ right: 8, verticalCenter: 0, size: 16, bold: true });
  return {
    root: group(size, lowerBar, dele_hp_display, currentBar, progTxt, layersTxt),
    parts: { lowerBar, dele_hp_display, currentBar, progTxt, layersTxt },
  };
});
