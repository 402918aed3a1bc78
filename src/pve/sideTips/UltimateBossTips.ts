/*
 * Announces the selected ultimate boss and leads to its page of the shura screen.
 */
import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { CampType } from "../campaign/camps";
import { BossTip } from "./BossTip";

const ULTIMATE_PAGE = 1;

/** The ultimate boss that the player has selected can be fought. */
export class UltimateBossTips extends BossTip {
  constructor() {
    super("UltimateBossTips");
  }

  override checkShow(): boolean {
    // There is no point in the tip while the player is already in that scene.
    return super.checkShow() && App.scene.sceneType !== CampType.UltimateDemon;
  }

  override updateView(): void {
    // The selection counts from 1, so 3 reads index 2. At 0 the index is -1, no camp is found and
    // the tip stays as it was.
    const camp = App.campaign.getCampsByType(CampType.UltimateDemon)[App.campaign.ultimateVo.sel - 1];
    if (camp) this.showCamp(camp, "boss_ultimate");
  }

  protected override execute(): void {
    SwitchHelps.openShura(ULTIMATE_PAGE);
  }
}
