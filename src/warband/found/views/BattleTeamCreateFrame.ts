import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { openingTasksDot } from "../redPoints";
import { BattleTeamJoinView } from "./BattleTeamJoinView";

/** For a player without a war band. It gives way to the band as soon as there is one. */
export class BattleTeamCreateFrame extends TabFrame {
  constructor(id: string) {
    super(id, [{ key: 0, label: "band_title", page: () => new BattleTeamJoinView(), redDot: openingTasksDot }], {
      background: sceneryName("band_camp"),
    });
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.MY_BT_INFO_UPDATE], () => {
      if (!App.bt.isJoin) return;
      App.ui.close(UIConst.BattleTeam_Create);
      SwitchHelps.openBattleTeam();
    });
  }
}
