/*
 * Shows the harmony boss in a frame with a single tab, whose page is made by a function and whose
 * red dot covers the whole page.
 */
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { harmonyDot } from "../redPoints";
import { HarmonyBossView } from "./HarmonyBossView";

export class HarmonyBossFrame extends TabFrame {
  constructor() {
    super(
      UIConst.HARMONYBOSS,
      [{ key: 0, label: "harmony_boss", name: "campBtn", page: () => new HarmonyBossView(), redDot: harmonyDot }],
      {
        background: sceneryName("harmony_boss"),
      },
    );
  }
}
