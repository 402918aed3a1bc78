import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { firstChargeChecks } from "../redPoints";
import { TREASURES } from "../rules";
import { FirstTreasureView } from "./FirstTreasureView";

/** The treasures of the first recharges, a tab to each. It opens on the first that has something to claim. */
export class FirstTreasureFrame extends TabFrame {
  constructor() {
    super(
      "FirstTreasureFrame",
      TREASURES.map((treasure) => ({
        key: treasure,
        label: `first_treasure_${treasure}`,
        title: "first_treasure_title",
        page: () => new FirstTreasureView(treasure),
        redDot: {
          check: () => firstChargeChecks.checkFCtreasureRp(treasure),
          events: [GEvent.GOODPACKAGE_UPDATE, GEvent.FIRST_CHARGE_INFO],
        },
      })),
    );
  }

  protected override defaultTab(): number | undefined {
    const won = TREASURES.filter((treasure) => App.frcharge.getTreasureShowTime(treasure) > 0);
    return won.find(firstChargeChecks.checkFCtreasureRp) ?? won.at(-1);
  }
}
