import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { Alert, type AlertRequest } from "@/core/ui/Alert";
import { UnaskedPopupAction } from "@/core/ui/actions/UnaskedPopupAction";
import { UIConst } from "@/core/ui/UIConst";
import { TeamKind } from "@/social/teams/protocol";
import { type EntryRoad, enterMap } from "../entry/enterCamp";
import type { UnfinishedFight } from "./protocol";
import { isReturnOffered, setOffered } from "./unfinishedFight";

/** By kind, where a team gathers again after its fight. */
const TEAM_SCREENS: Readonly<Record<number, EntryRoad["back"]>> = {
  [TeamKind.CrossServer]: [UIConst.FALL_FAIRY_TEAM],
  [TeamKind.WarBandTrial]: [UIConst.BATTLE_TEAM_TRIAL],
};

/** Offers the way back into a fight, while it lasts. */
export class ReturnToFightAction extends UnaskedPopupAction<[UnfinishedFight]> {
  override dispose(): void {
    setOffered(undefined);
  }

  protected override execute(): void {
    if (!isReturnOffered()) {
      this.overAction();
      return;
    }
    const [{ mapId, ends: endSecond }] = this.paramData;
    const question: AlertRequest = {
      message: Language.getString("fight_goes_on", TemplateManager.getRow("maptemp", mapId)?.name ?? ""),
      title: Language.getString("5"),
      buttons: Alert.YES | Alert.NO,
      endSecond,
      confirm: () => isReturnOffered() && enterMap(mapId, TEAM_SCREENS[App.team.myTeam.type ?? 0]),
      // Whoever stays away is still in his team, and may want to leave it.
      cancel() {
        setOffered(undefined);
        SwitchHelps.teamUpdate(App.team.myTeam.type);
      },
    };
    this.showPopup("BaseAlert", [question]);
  }
}
