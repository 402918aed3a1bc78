/*
 * Lays out the emoticon button and, hidden at first, the panel with the list in four columns.
 */
import { group, image, skin, tileList } from "@/engine";
import { glassPanel } from "@/widgets/theme";
import { MapEmoticonViewItem } from "./MapEmoticonViewItem";

const BUTTON_SIZE = 52;

export const emoticonPickerSkin = skin("MapEmoticonView", () => {
  const emoticonBtn = image("map_json.map_emoticon_btn_png");
  const list = tileList({ columns: 4, gap: 10, renderer: MapEmoticonViewItem });
  // Its bottom lies 57 pixels above the button's, so it opens upwards, clear of the button.
  const panel = glassPanel({ left: 0, bottom: BUTTON_SIZE + 5, width: 330, padding: 10, visible: false }, list);
  return {
    root: group({ width: BUTTON_SIZE, height: BUTTON_SIZE }, emoticonBtn, panel),
    parts: { emoticonBtn, list, panel },
  };
});
