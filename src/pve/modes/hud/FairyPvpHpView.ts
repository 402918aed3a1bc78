/*
 * Shows the two fighters of a duel with head, name, life and power, and keeps the top tools bar
 * folded meanwhile. A call of show takes the foe's unit and fills both halves from the data of
 * that moment. Between such calls the bars move only when one of the two zero methods empties
 * them. The SCORE_STATE_CHANGE event fades the whole view in or out.
 */
import type { DuelHpView } from "@/battle/maps/fightSlots";
import type { RoleVO } from "@/battle/records/RoleVO";
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { RoleHandler } from "@/battle/units/RoleHandler";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, Tween } from "@/engine";
import { TopToolsBar } from "@/mainui/bars/TopToolsBar";
import { powerText } from "@/social/people/powerText";
import { duelSkin } from "./FairyPvpHpView.skin";
import { percentOfLife } from "./UltimateBlongView";

const FADE_MS = 300;

/** The player and the copy of another, side by side. The copy's unit belongs to the map's controller. */
export class FairyPvpHpView extends BaseUI<PartsOf<typeof duelSkin>> implements DuelHpView {
  private robot: RoleHandler | undefined;
  /**
   * Field initialisers run before the rest of the constructor's body, so this holds the state from
   * before the bar is folded.
   */
  private readonly foundExpanded = TopToolsBar.instance.displayState;

  constructor() {
    super("FairyPvpHpView", duelSkin);
    TopToolsBar.instance.displayState = false;
  }

  override dispose(): void {
    super.dispose();
    // A bar that was folded already when the duel began stays folded.
    if (this.foundExpanded) TopToolsBar.instance.displayState = true;
  }

  show(robot: BaseAvatarHandler): void {
    // Any other kind of unit leaves robot undefined, and updateView then stops after the player's
    // half.
    this.robot = robot instanceof RoleHandler ? robot : undefined;
    this.updateView();
    // As one of the bars, it steps back for the map's name; the others lie over it.
    if (!this.parent) App.layer.barLayer.addChildAt(this, 0);
  }

  showsProBarZero(): void {
    this.parts.sProBar.value = 0;
  }

  showeProBarZero(): void {
    this.parts.eProBar.value = 0;
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.SCORE_STATE_CHANGE, (collapsed) => {
      // A fade that still runs is dropped first, or two tweens would pull at alpha together.
      Tween.removeTweens(this);
      // It must be visible before it can fade in. On the way out, visible turns false only after
      // the fade.
      if (collapsed) this.visible = true;
      Tween.get<FairyPvpHpView>(this)
        .to({ alpha: collapsed ? 1 : 0 }, FADE_MS)
        .set({ visible: collapsed });
    });
  }

  private updateView(): void {
    const { sHead, sNameTxt, sProBar, sCapTxt, eHead, eNameTxt, eProBar, eCapTxt } = this.parts;
    const { playerBattleVo: own } = App.player;
    sHead.player = own;
    sNameTxt.text = own.name;
    sProBar.value = percentOfLife(App.player.playerHandler);
    sCapTxt.text = powerText(own.cap);
    if (!this.robot) return;
    const foe: RoleVO = this.robot.data;
    eHead.player = foe;
    eNameTxt.text = foe.name;
    eProBar.value = percentOfLife(this.robot);
    eCapTxt.text = powerText(foe.cap);
  }
}
