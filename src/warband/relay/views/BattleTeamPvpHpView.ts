/*
 * Shows the two current fighters of a relay with head, name, life and power, in a skin shared with
 * another duel. The caller feeds the sides through separate calls and has to repeat them when life
 * changes, as nothing here listens for it.
 */
import type { RoleHandler } from "@/battle/units/RoleHandler";
import { App } from "@/core/App";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { duelSkin } from "@/pve/modes/hud/FairyPvpHpView.skin";
import { percentOfLife } from "@/pve/modes/hud/UltimateBlongView";
import { powerText } from "@/social/people/powerText";

/** The two who fight just now, side by side. As one of the bars, it steps back for the map's name. */
export class BattleTeamPvpHpView extends BaseUI<PartsOf<typeof duelSkin>> {
  constructor() {
    super("BattleTeamPvpHpView", duelSkin);
  }

  show(): void {
    App.layer.addToLayer(this, Layer.Bars);
  }

  /**
   * Writes the whole side anew, so one call serves for a new fighter as well as for changed life.
   */
  setLeftData(fighter: RoleHandler): void {
    const { sHead, sNameTxt, sProBar, sCapTxt } = this.parts;
    sHead.player = fighter.data;
    sNameTxt.text = fighter.data.name;
    sProBar.value = percentOfLife(fighter);
    sCapTxt.text = powerText(fighter.data.cap);
  }

  /**
   * The same for the `e` parts; neither side needs the other to be filled first.
   */
  setRightData(fighter: RoleHandler): void {
    const { eHead, eNameTxt, eProBar, eCapTxt } = this.parts;
    eHead.player = fighter.data;
    eNameTxt.text = fighter.data.name;
    eProBar.value = percentOfLife(fighter);
    eCapTxt.text = powerText(fighter.data.cap);
  }
}
