import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { beastDot } from "../redPoints";
import { BattleTeamEudemonView } from "./BattleTeamEudemonView";

/** The band's beast. The relics that it guards have a tab of their own. */
export class BattleTeamEudemonFrame extends TabFrame {
  constructor(id: string) {
    super(id, [{ key: 0, label: "band_beast", page: () => new BattleTeamEudemonView(), redDot: beastDot }], {
      background: sceneryName("band_lair"),
    });
  }
}
