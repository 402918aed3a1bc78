import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { BattleTeamPackView } from "./BattleTeamPackView";

export class BattleTeamPackFrame extends TabFrame {
  constructor(id: string) {
    super(id, [{ key: 0, label: "band_packs", page: () => new BattleTeamPackView() }], {
      background: sceneryName("band_camp"),
    });
  }
}
