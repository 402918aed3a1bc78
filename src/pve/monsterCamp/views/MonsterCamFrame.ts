/*
 * Sets up the tabbed screen of the monster camps with its own first tab, whose page is loaded
 * lazily, and a scenery background. The tab carries `monsterDot`, the same dot that the feature
 * puts on the way into this screen.
 */
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { lazyPage } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { MonsterTab } from "../protocol";
import { monsterDot } from "../redPoints";

/** The monster camps. Every other tab comes from its feature. */
export class MonsterCamFrame extends TabFrame {
  constructor() {
    super(
      UIConst.MONSTER_CAM,
      [
        {
          key: MonsterTab.Camp,
          name: "campBtn",
          label: "monster_camp_tab",
          page: lazyPage("MonsterCamView", () => import("./MonsterCamView")),
          redDot: monsterDot,
        },
      ],
      { background: sceneryName("monster_camp") },
    );
  }
}
