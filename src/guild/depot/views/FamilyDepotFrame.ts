import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { DepotTab } from "../protocol";
import { FamilyDepotView } from "./FamilyDepotView";

/** The guild's depot. The bids join it with pages of their own. */
export class FamilyDepotFrame extends TabFrame {
  constructor(id: string) {
    super(id, [{ key: DepotTab.Depot, label: "family_depot", page: () => new FamilyDepotView() }], {
      background: sceneryName("guild_depot"),
    });
  }
}
