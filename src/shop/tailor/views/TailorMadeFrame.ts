/*
 * A tab window with a single page, built by a factory when asked for and not along with the tab
 * list.
 */
import { TabFrame } from "@/widgets/kit/TabFrame";
import { TailorMadeView } from "./TailorMadeView";

export class TailorMadeFrame extends TabFrame {
  constructor() {
    super("TailorMadeFrame", [
      {
        key: 0,
        name: "btn1",
        label: "tailor_tab",
        title: "tailormade_json.tailorm_title_png",
        page: () => new TailorMadeView(),
      },
    ]);
  }
}
