/*
 * Turns a battle's list of rounds into a chain of timed steps. `setBattleData` brings both mascots
 * in, `face` shows the versus sign, and then the run, the damage and the way back repeat until a
 * mascot falls and `end` clears the stage. Each step schedules the next through `after`, so one
 * timer at a time carries the battle and `clear` can stop it. While `battle` is set the stage is
 * taken: further battles queue in `waiting`, and `showOwn` does nothing.
 */
import { App } from "@/core/App";
import { ClockManager } from "@/core/time/ClockManager";
import { type Cancel, Ease, Group, Tween } from "@/engine";
import { VERSUS_SIZE } from "@/pve/modes/hud/duelEffects";
import { versusSign } from "@/pve/modes/hud/versusSign";
import { builder } from "@/widgets/builder";
import { EffectData } from "@/widgets/effects/EffectData";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { outlinedText } from "@/widgets/theme";
import { BATTLE_STAGE, battlePoints } from "../battlePoints";
import { type MascotBattle, type MascotRound, Side } from "../protocol";
import { FamilyMascotBattleView, MASCOT_SIZE, type MascotFighter } from "./FamilyMascotBattleView";

const ENTRY_MS = 1000;
const RUN_MS = 500;
const REST_MS = 300;
const VERSUS_MS = 700;
const VERSUS_SCALE = 1.5;
/**
 * Longer than the 400 ms that a fall takes in the view, so the fall is seen to its end before the
 * stage is cleared.
 */
const END_MS = 900;

const POINTS = battlePoints(MASCOT_SIZE);

/** Plays battles that the server has decided, one after another: the mascots run into each other until one falls. */
export class FamilyMascotBattleLayer extends Group {
  /** A battle has been shown to its end. */
  ended: ((battle: MascotBattle) => void) | undefined;

  private readonly player = new FamilyMascotBattleView(Side.Own);
  private readonly other = new FamilyMascotBattleView(Side.Other);
  private readonly matchTips = outlinedText("fm_matching", { horizontalCenter: 0, verticalCenter: 0, size: 24 });
  /**
   * Shifted by half its scaled size, so that the sign's middle lies on the point of the clash.
   */
  private readonly versus = versusSign({
    x: POINTS.clash.x - (VERSUS_SCALE * VERSUS_SIZE) / 2,
    y: POINTS.clash.y - (VERSUS_SCALE * VERSUS_SIZE) / 2,
    scaleX: VERSUS_SCALE,
    scaleY: VERSUS_SCALE,
  });
  private readonly waiting: MascotBattle[] = [];
  private battle: MascotBattle | undefined;
  private rounds: MascotRound[] = [];
  private pending: Cancel | undefined;

  constructor() {
    super();
    this.set(BATTLE_STAGE);
    // Later children are drawn over earlier ones: the own mascot passes before the other, and the
    // sign covers both.
    for (const child of [this.other, this.player, this.matchTips, this.versus]) this.addChild(child);
    this.clear();
  }

  /** The own mascot waits for a battle. */
  showOwn(mascot: MascotFighter): void {
    if (this.battle) return;
    this.player.setData(mascot);
    this.player.set({ ...POINTS.own, visible: true });
  }

  /** Shows a battle now, or after the one that goes on. */
  setBattleData(battle: MascotBattle): void {
    if (this.battle) {
      this.waiting.push(battle);
      return;
    }
    this.clear();
    this.battle = battle;
    // A copy, because `showDamage` takes rounds off this list but still reads the first one from
    // the battle itself.
    this.rounds = [...battle.battles];
    this.player.setData(battle);
    this.player.visible = true;
    this.other.visible = true;
    this.other.setData({
      avatar: battle.battleFamilyAvatar,
      hp: battle.batterFamilyHp,
      name: battle.battleFamilyName,
      grade: battle.battleFamilyGrade,
    });
    this.matchTips.visible = true;
    this.moveBoth(POINTS.own, POINTS.other, ENTRY_MS, Ease.backOut, this.face);
  }

  /** The battles that have not been shown to their end. They never will be. */
  takeUnfinished(): MascotBattle[] {
    // The battle on stage comes first, then the queue in order of arrival. The queue is emptied,
    // so a second call returns nothing.
    const battles = [...(this.battle ? [this.battle] : []), ...this.waiting.splice(0)];
    this.battle = undefined;
    return battles;
  }

  /** Makes the stage ready for another battle. */
  clear(): void {
    // `end` runs from this very timer, so the cancel can also be called after the timer has fired.
    this.pending?.();
    this.pending = undefined;
    for (const view of [this.player, this.other]) {
      // Running tweens must stop before the positions are set below, or they would carry the
      // mascots off again.
      Tween.removeTweens(view);
      view.clear();
      view.visible = false;
    }
    this.player.set(POINTS.ownHidden);
    this.other.set(POINTS.otherHidden);
    this.matchTips.visible = this.versus.visible = false;
    this.battle = undefined;
    this.rounds = [];
  }

  private moveBoth(
    own: { x: number; y: number },
    other: { x: number; y: number },
    duration: number,
    ease: (progress: number) => number,
    next: () => void,
  ): void {
    // The tweens only move the mascots. What follows hangs on a timer of the same length.
    Tween.get(this.player).to(own, duration, ease);
    Tween.get(this.other).to(other, duration, ease);
    this.after(duration, next);
  }

  private after(delay: number, next: () => void): void {
    this.pending = ClockManager.setTimeout(next, this, delay);
  }

  /** The two have met, and take each other's measure. */
  private face(): void {
    this.matchTips.visible = false;
    this.versus.visible = true;
    TweenPlugin.showRewardTween(this.versus);
    for (const view of [this.player, this.other]) view.glare();
    this.after(VERSUS_MS, this.playCollisionTween);
  }

  private playCollisionTween(): void {
    this.versus.visible = false;
    for (const view of [this.player, this.other]) view.hush();
    this.moveBoth(POINTS.ownHit, POINTS.otherHit, RUN_MS, Ease.backIn, this.showDamage);
  }

  /** Whom the first round names takes his hit first in every round. Whoever falls strikes no more. */
  private showDamage(): void {
    const round = this.rounds.shift();
    if (!round) return;
    const { x, y } = POINTS.clash;
    // Each mascot loses what its rival deals: with `own` 480 and `other` 500, the player loses 500
    // and the other 480.
    const hits: [FamilyMascotBattleView, number][] = [
      [this.player, round.other],
      [this.other, round.own],
    ];
    this.addChild(App.uiEffFactory.getBurst(EffectData.QIANGHUA, x, y));
    if (this.battle?.battles[0]?.battle === Side.Other) hits.reverse();
    for (const [view, damage] of hits) {
      view.bruise(damage);
      if (!view.die) continue;
      // Returning here spares the second mascot its hit. If the other one is struck first and
      // falls, the player's life stays as it was.
      this.after(END_MS, this.end);
      return;
    }
    this.playRebackTween();
  }

  private playRebackTween(): void {
    // With the rest, a round takes 500 + 500 + 300 = 1300 ms from one run to the next.
    this.moveBoth(POINTS.own, POINTS.other, RUN_MS, Ease.backOut, () => this.after(REST_MS, this.playCollisionTween));
  }

  private end(): void {
    const { battle } = this;
    const next = this.waiting.shift();
    this.clear();
    // The next battle starts before `ended` is told, so that a listener calling `showOwn` finds
    // the stage taken and does not disturb it.
    if (next) this.setBattleData(next);
    if (battle) this.ended?.(battle);
  }
}

export const mascotBattleLayer = builder(FamilyMascotBattleLayer);
