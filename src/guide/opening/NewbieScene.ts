/*
 * Drives the opening scene through its script. `run` copies the steps and starts the first;
 * `actionOverHandler` then applies a step's settings, fights or performs its action, and hands the
 * step to the map's controller. What takes time comes back to `actionOverHandler` through a timer,
 * a callback or `onActionEnd`, so the script moves as a chain of calls. `index` names the step to
 * run next, or the fight that is still going on. Skipping, running out of steps and disposal all
 * pass through `end`, which acts once.
 */
import { BattleData } from "@/battle/records/BattleData";
import { PlayerHandler } from "@/battle/units/PlayerHandler";
import { SkillNameAction } from "@/battle/visuals/SkillNameAction";
import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { GEvent } from "@/core/events/GEvent";
import { Layer } from "@/core/ui/layers/Layer";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import type { XY } from "@/core/utils/GMath";
import { Container, Ease, Tween, ticker } from "@/engine";
import { MapScene } from "@/world/scene/MapScene";
import { MapNewbieObiter } from "./MapNewbieObiter";
import { leaveOpening } from "./openingProgress";
import { barrageSlot, robotChatSlot } from "./openingSlots";
import type { AvatarShowRequest, ScriptNode } from "./script";
import { NewbieAvatarShow, PICKUP_MS } from "./views/NewbieAvatarShow";
import { NewbieSkipView } from "./views/NewbieSkipView";

const OPENING_CHAPTER = 0;
const BUBBLE_MS = 2000;
const BUST_ACTION = "stand";
/** On a slow line, the place itself should appear before what the first fight needs is fetched. */
const SCENERY_LEAD_MS = 1500;

/** A new player's first scene. It runs its map's script step by step, and however it ends, the chapter map follows. */
export class NewbieScene extends MapScene {
  private readonly player = PlayerHandler.instance;
  /** What the camera follows during a camera move. */
  private readonly cameraSpot = this.addChild(new Container());
  private script: ScriptNode[] = [];
  private index = 0;
  /** Set from the end of the script until the chapter map has loaded. */
  private isOver = false;
  private hasBarrage = false;
  private skipView: NewbieSkipView | undefined;
  private avatarShows: NewbieAvatarShow[] = [];
  private popup: { dispose(): void } | undefined;

  override run(): void {
    this.start();
    // Copies, since a step uses up its `wait`.
    this.script = this.mapData?.opening?.script.map((node) => ({ ...node })) ?? [];
    App.layer.barLayer.visible = false;
    this.showSkipBtn();
    this.after(SCENERY_LEAD_MS, () => {
      if (this._battleObiter instanceof MapNewbieObiter) this._battleObiter.expectFight();
    });
    // With an empty script this call finds no step and goes straight on to the chapter map.
    this.actionOverHandler();
  }

  showSkipBtn(): void {
    this.skipView ??= new NewbieSkipView(() => this.skip());
    App.layer.addToLayer(this.skipView, Layer.Popups);
    this.startTalk(robotChatSlot);
  }

  /** The chat and its bullet comments are among the features that start during the first fight. */
  private startTalk(slot: typeof robotChatSlot): void {
    // The slot is read when the talk starts, so a feature that fills it while the scene waits is
    // still heard. An empty slot starts nothing.
    const start = () => slot.get()?.(OPENING_CHAPTER);
    if (App.common.sendOver) start();
    else listenWhileAlive(this, [GEvent.SEND_OVER], start);
  }

  /** Runs the next step. */
  actionOverHandler(): void {
    const controller = this._battleObiter;
    if (this.isOver || !(controller instanceof MapNewbieObiter)) return;
    const node = this.script[this.index];
    if (!node) {
      this.skip();
      return;
    }
    this.applySettings(node, controller);
    // While the fight goes on, `index` stays, so the next call comes back to this step and applies
    // its settings again. Once `actionNext` answers false, the step is finished below like the
    // others.
    if (node.atk && controller.actionNext(false)) {
      this.limitFight(node);
      return;
    }
    // Counted first, since an action may report its end at once.
    const index = this.index++;
    const hasActed = this.perform(node, controller);
    controller.toNode(index);
    // An action that has begun, or a path to walk, must bring the next step itself. A step with
    // `lockc` alone stops here, while `lockc` with `next` runs straight on.
    if (node.next || !(hasActed || node.paths)) this.actionOverHandler();
  }

  override dispose(): void {
    if (this.disposed) return;
    this.end();
    super.dispose();
    App.player.playerBattleVo.attr = App.player.playerBattleData;
    App.layer.barLayer.visible = true;
  }

  protected override onActionEnd(): void {
    this.actionOverHandler();
  }

  private skip(): void {
    // Comes first: `leaveOpening` sets the newbie flag, so `isOpeningDue` answers false by the
    // time the chapter is entered.
    this.end();
    App.scene.enterChapter();
  }

  private end(): void {
    if (this.isOver) return;
    // Set before the views are disposed, since closing the pop-up asks for the next step, which
    // `actionOverHandler` then refuses.
    this.isOver = true;
    App.story.stopStory();
    for (const view of [this.skipView, this.popup, ...this.avatarShows]) view?.dispose();
    leaveOpening();
  }

  private applySettings(node: ScriptNode, controller: MapNewbieObiter): void {
    if (node.progress) CommonMsgProxy.newbieProgress(node.progress);
    if (node.pauseRun) controller.pauseRun();
    else if (node.startRun) this.startFight(controller);
    if (node.bossmaxdam) controller.bossMaxDmage(node.bossmaxdam);
  }

  private startFight(controller: MapNewbieObiter): void {
    controller.startRun();
    // A fight step applies its settings on each return to it, so the flag keeps the talk from
    // starting again.
    if (!this.hasBarrage) this.startTalk(barrageSlot);
    this.hasBarrage = true;
  }

  /** When a fight's time is up, the script goes on with the end of the player's blow. */
  private limitFight(node: ScriptNode): void {
    const { index } = this;
    if (!node.wait) return;
    this.after(node.wait, () => {
      // If the fight ended early, `index` has moved on and must not be raised twice.
      if (this.index === index) this.index++;
    });
    // Used up, so that the next return to this fight starts no second timer. It also keeps
    // `perform` from taking the time as a pause once the foes are gone.
    node.wait = 0;
  }

  /** Runs the first action that the node has, and answers whether one has begun. */
  private perform(node: ScriptNode, controller: MapNewbieObiter): boolean {
    const goOn = () => this.after(0, () => this.actionOverHandler());
    // The order decides: a step with both `movec` and `wait` moves the camera and ignores the
    // wait. Zero counts as absent.
    if (node.playerattr) this.player.data.attr = BattleData.of(node.playerattr);
    else if (node.skills) for (const id of node.skills) App.skillai.addSkill(id);
    else if (node.movec) this.moveCamera(node.movec, node.delay ?? 0, goOn);
    else if (node.lockc) this.player.cameraThis();
    else if (node.wait) this.after(node.wait, () => this.actionOverHandler());
    else if (node.popup) void this.openPopup(node.popup, node.predata, goOn);
    else if (node.story) this.tellStory(node.story, goOn);
    else if (node.sj) controller.pluckupShikigami(node.sj);
    else if (node.atkboss) controller.startAtkBoss();
    else if (node.dropitem) controller.bossDrop(node.dropitem);
    else if (node.pickup) this.pickUp(node.pickup.delay, controller);
    else if (node.figure) this.showAvatars(node.figure);
    else if (node.retreat) controller.retreat();
    else if (node.bustEff) SkillNameAction.bust(node.bustEff, BUST_ACTION);
    else if (node.chatpop) this.say(node, controller);
    else if (node.sjskill) return controller.shikigamiskill(node.sjskill, node.sid ?? 0, node.eff ?? 0);
    else return false;
    return true;
  }

  private say({ chatpop = 0, predata, voice, delay = BUBBLE_MS, next }: ScriptNode, controller: MapNewbieObiter): void {
    controller.chatpop(chatpop, `${predata}`, delay, next);
    if (voice) App.sound.playEff(voice, 1, false, true);
  }

  private moveCamera({ x, y }: XY, ms: number, done: () => void): void {
    const from = App.camera.target ?? this.player;
    // The spot starts where the camera looks now, so the view does not jump, and it remains the
    // target after the move.
    App.camera.target = this.cameraSpot.set({ x: from.x, y: from.y });
    App.camera.tween = true;
    Tween.get(this.cameraSpot).to({ x, y }, ms, Ease.sineInOut).call(done);
  }

  /** The scene's skip button makes way for the story's own. */
  private tellStory(key: string, done: () => void): void {
    this.skipView?.set({ visible: false });
    App.story.play(key, () => {
      this.skipView?.set({ visible: true });
      done();
    });
  }

  private async openPopup(name: string, parameter: unknown, done: () => void): Promise<void> {
    const popup = await App.ui.showPopupByName(name, [parameter]);
    this.popup = popup;
    // The scene may have ended while the pop-up was loading. If none came, the script goes on at
    // once, as there is no closing to wait for.
    if (this.isOver) popup?.dispose();
    else if (popup) popup.own(done);
    else done();
  }

  private showAvatars(requests: readonly AvatarShowRequest[]): void {
    for (const request of requests) {
      const view = new NewbieAvatarShow(request);
      this.avatarShows.push(view);
      view.show();
    }
  }

  private pickUp(delay: number, controller: MapNewbieObiter): void {
    const hero = this.player.avatar.localToGlobal();
    // Each figure waits `delay` and then flies for 500 ms, so with a delay of 300 the script goes
    // on after 800. A figure that has left the stage ignores the call.
    for (const view of this.avatarShows) view.playPickup(delay, hero);
    controller.pickupDrop(delay + PICKUP_MS);
  }

  private after(ms: number, step: () => void): void {
    this.own(ticker.after(ms, step));
  }
}
