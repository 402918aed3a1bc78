/*
 * Plays one summoned child from entry to exit. `showEffect` hides it, `showComplete` fades it in
 * and starts the first strike, and each `actionOver` starts the next until the time is up. Then
 * `leave` fades it out and disposes it.
 */
import type { BattleAvo } from "@/battle/records/BattleAvo";
import { BattleAvatarHandler } from "@/battle/units/BattleAvatarHandler";
import { FightEffects } from "@/battle/visuals/FightEffects";
import { SkillAction } from "@/battle/visuals/SkillAction";
import { App } from "@/core/App";
import { LoadingConst } from "@/core/host/LoadingConst";
import { Tween } from "@/engine";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { BattleAvatarView } from "@/world/avatar/views/BattleAvatarView";

const STAY_MS = 9000;
const ENTRY_MS = 200;
const FADE_MS = 300;
const PAUSE_MS = 200;
const ACTIONS = [AvatarConsts.ACTION_ATTACK_I, AvatarConsts.ACTION_ATTACK_II];

/** A child that has come to the fight. It strikes for show, and leaves after nine seconds. */
export class ChildSkillHandler extends BattleAvatarHandler<BattleAvo, BattleAvatarView> {
  /**
   * Counted from creation, so the entry and its fade are part of the nine seconds.
   */
  private readonly endTime = App.clock.serverTime + STAY_MS;
  private actionStep = 0;

  constructor(record: BattleAvo) {
    super(record, new BattleAvatarView());
  }

  protected override showEffect(): void {
    // Holds attacks back until the fade in is over.
    this._unAtk = true;
    this.avatar.alpha = 0;
    // Mobile skips the entrance effect and the wait for it, and goes straight to the fade.
    if (LoadingConst.IS_MOBILE) {
      this.showComplete();
      return;
    }
    SkillAction.do(FightEffects.SHOW_EFFECT, this.avatar.direction8, this.x, this.y);
    this.after(ENTRY_MS, () => this.showComplete());
  }

  protected override showComplete(): void {
    Tween.get(this.avatar)
      .to({ alpha: 1 }, FADE_MS)
      .call(() => {
        this._unAtk = false;
        this.atackAction();
      });
  }

  protected override actionOver(): void {
    super.actionOver();
    // Moves on before the next strike is chosen, so the two attacks alternate: steps 0, 1, 2 give
    // I, II, I.
    this.actionStep++;
    this.atackAction();
  }

  private atackAction(): void {
    const action = ACTIONS[this.actionStep % ACTIONS.length];
    // The time is checked just between strikes, so one that has begun is played to its end.
    if (!action || App.clock.serverTime >= this.endTime) {
      this.leave();
      return;
    }
    this.setAction(action);
    this.waitNextAction(AvatarConsts.TIME_ATTACK + PAUSE_MS);
  }

  private leave(): void {
    Tween.get(this.avatar)
      .to({ alpha: 0 }, FADE_MS)
      .call(() => this.dispose());
  }
}
