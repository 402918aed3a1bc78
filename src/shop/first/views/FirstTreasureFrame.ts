/*
 * Builds one tab for each treasure, with its page, its visibility and its red dot all bound to the
 * treasure's number. All four are shown while charging is open; otherwise only those already won
 * remain.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { firstChargeChecks } from "../redPoints";
import { TREASURES } from "../rules";
import { FirstTreasureView } from "./FirstTreasureView";

const isWon = (treasure: number): boolean => App.frcharge.getTreasureShowTime(treasure) > 0;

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
        shown: () => isChargingOpen() || isWon(treasure),
        redDot: {
          check: () => firstChargeChecks.checkFCtreasureRp(treasure),
          events: [GEvent.GOODPACKAGE_UPDATE, GEvent.FIRST_CHARGE_INFO],
        },
      })),
    );
  }

  protected override defaultTab(): number | undefined {
    const won = TREASURES.filter(isWon);
    // With treasures 1 and 2 won and only the second due, it picks 2. With none due it takes the
    // latest won, and with none won it gives undefined and names no tab.
    return won.find(firstChargeChecks.checkFCtreasureRp) ?? won.at(-1);
  }
}
