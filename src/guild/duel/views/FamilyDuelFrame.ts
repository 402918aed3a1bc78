import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { FamilyDuelView } from "./FamilyDuelView";

export class FamilyDuelFrame extends TabFrame {
  constructor(id: string) {
    super(id, [{ key: 0, label: "guild_duel", page: () => new FamilyDuelView() }], {
      background: sceneryName("guild_duel"),
    });
  }
}
