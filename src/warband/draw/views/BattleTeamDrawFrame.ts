import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { BattleTeamDrawView } from "./BattleTeamDrawView";

export class BattleTeamDrawFrame extends TabFrame {
  constructor(id: string) {
    super(id, [{ key: 0, label: "band_draw", page: () => new BattleTeamDrawView() }], {
      background: sceneryName("band_vault"),
    });
  }
}
