import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { HarmonyBossView } from "./HarmonyBossView";

export class HarmonyBossFrame extends TabFrame {
  constructor() {
    super(
      UIConst.HARMONYBOSS,
      [{ key: 0, label: "harmony_boss", name: "campBtn", page: () => new HarmonyBossView() }],
      {
        background: sceneryName("harmony_boss"),
      },
    );
  }
}
