/*
 * Frames the view of the Harmony line as a single tab; the background is given to the frame as a
 * whole, not to the tab.
 */
import { TabFrame } from "@/widgets/kit/TabFrame";
import { Line } from "../luohou/lines";
import { HmEquipSuitView } from "../luohou/views/HmEquipSuitView";
import { suitScenery } from "../suitArt";

/** The third line of the new god suit. */
export class HarmonyEquipFrame extends TabFrame {
  constructor(id: string) {
    super(
      id,
      [
        {
          key: 0,
          label: "godsuit73_3",
          title: "hmequip_json.hme_title_png",
          page: () => new HmEquipSuitView(),
        },
      ],
      { background: suitScenery(Line.Harmony) },
    );
  }
}
