import { TabFrame } from "@/widgets/kit/TabFrame";
import { Line } from "../luohou/lines";
import { HmEquipUpGradeView } from "../luohou/views/HmEquipUpGradeView";
import { LuohouSuitView } from "../luohou/views/LuohouSuitView";

/** The third line of the new god suit. */
export class HarmonyEquipFrame extends TabFrame {
  constructor(id: string) {
    const page = () => new LuohouSuitView(Line.Harmony, "HmEquipSuitView", HmEquipUpGradeView);
    super(id, [{ key: 0, label: "godsuit73_3", title: "hmequip_json.hme_title_png", page }]);
  }
}
