import { TabFrame } from "@/widgets/kit/TabFrame";
import { HmEquipSuitView } from "../luohou/views/HmEquipSuitView";

/** The third line of the new god suit. */
export class HarmonyEquipFrame extends TabFrame {
  constructor(id: string) {
    const page = () => new HmEquipSuitView();
    super(id, [{ key: 0, label: "godsuit73_3", title: "hmequip_json.hme_title_png", page }]);
  }
}
