/*
 * Shows the treasury view as the single tab of a frame with the treasury scenery behind it.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { CrossArenaTreasuryView } from "./CrossArenaTreasuryView";

export class TreasuryFrame extends TabFrame {
  constructor(id: string) {
    super(id, [{ key: 0, label: "treasury_title", page: () => new CrossArenaTreasuryView() }], {
      background: sceneryName("treasury"),
    });
  }
}
