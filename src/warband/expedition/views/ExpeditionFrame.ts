import { GEvent } from "@/core/events/GEvent";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { checkBattleTeamExpedRP } from "../redPoints";
import { ExpeditionView } from "./ExpeditionView";

const redDot = { check: checkBattleTeamExpedRP, events: [GEvent.BATTLE_TEAM_EXPED_INFO] };

/** The chapter that the player is in. */
export class ExpeditionFrame extends TabFrame {
  constructor(id: string) {
    super(id, [{ key: 0, label: "band_expedition_road", page: () => new ExpeditionView(), redDot }]);
  }
}
