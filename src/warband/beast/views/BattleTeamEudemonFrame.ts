import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { BattleTeamEudemonView } from "./BattleTeamEudemonView";

export class BattleTeamEudemonFrame extends TabFrame {
  constructor(id: string) {
    super(id, [{ key: 0, label: "band_beast", page: () => new BattleTeamEudemonView() }], {
      background: sceneryName("band_lair"),
    });
  }
}
