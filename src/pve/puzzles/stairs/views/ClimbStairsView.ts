/*
 * Runs the climbing screen: it draws the tower from the activity's climb data, sends the chosen
 * stair to the server and plays the climb without waiting for the answer. A tap goes through mount
 * to playClimb, which ends in arrive, directly or by way of die. From the tap until arrive, isBusy
 * holds back updates of the tower, so that an early answer does not disturb the animation. After
 * that, redraw brings the screen to the server's state, and settle puts the role and the stairs
 * where they belong.
 */
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { followRanks } from "@/activity/races/followRanks";
import { showTimeLeft } from "@/activity/tiers/showTimeLeft";
import { ActivityView } from "@/activity/tiers/views/ActivityView";
import { RevivalView2 } from "@/battle/results/views/RevivalView";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { SoundIds } from "@/core/sound/SoundIds";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { ComConst } from "@/core/utils/ComConst";
import { type PartsOf, Tween, ticker } from "@/engine";
import { random } from "@/engine/time/random";
import { RankType } from "@/social/ranks/RankType";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { EffectData } from "@/widgets/effects/EffectData";
import { LoopingEffect } from "@/widgets/effects/LoopingEffect";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { flyGoods } from "@/widgets/flying/GoodsFlight";
import { ClaimState } from "@/widgets/kit/claimState";
import { themeImage } from "@/widgets/theme";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { AvatarChatView2 } from "@/world/avatar/plates/AvatarChatView2";
import { StairsOp, StairsRequest } from "../../protocol";
import { announceStage } from "../../views/announceStage";
import { ClimbStairsBoxPop } from "../../views/ClimbStairsBoxPop";
import { PowerFigure } from "../../views/PowerFigure";
import { TierRewardsPop } from "../../views/TierRewardsPop";
import { type Climb, isStuck, lookAfter, meet, mount, StairEvent, towerAfter } from "../rules";
import { ClimbStairsItem, FEET, STAIR } from "./ClimbStairsItem";
import { climbSkin } from "./ClimbStairsView.skin";

const ROLE = { head: 76, scale: 0.66 } as const;
const TOWER_X = 68;
/** At the foot, the role stands before the lowest stair. */
const FOOT_X = 36;
/** Which share of the role's power makes a monster a match for it. */
const MATCH = 0.51;
/**
 * The role stops this far short of an encounter. The first, at 206 on the stair, is met from 146,
 * which is 214 in the tower once TOWER_X is added.
 */
const REACH = 60;
/** On which the role waits. */
const CLOUD = { width: 80, height: 22, x: FOOT_X - 40, includeInLayout: false } as const;
/**
 * Measured from the top of the lowest stair. It lies 7 above the line of the feet, so the role
 * seems to sink into the cloud a little.
 */
const CLOUD_TOP = FEET.y - 7;
const DEATH_SECONDS = 5;
const FLIGHT_MS = 500;
const STEP_MS = 200;
const FIGHT_MS = 450;
const LONG_FIGHT_MS = 1300;
/**
 * Longer than the 450 ms in which PowerFigure rolls its number, so the new power is readable
 * before the role moves on.
 */
const SETTLE_MS = 500;
/** Beside the boss. */
const BUBBLE = { x: TOWER_X + 260, includeInLayout: false } as const;
/** So that it covers neither his name nor the chest. */
const BUBBLE_LIFT = 56;
const TALK_MS = 8000;
/** At the far end of the boss's stair. */
const CHEST = { x: TOWER_X + 366, scaleX: 0.85, scaleY: 0.85, includeInLayout: false } as const;
const CHEST_TOP = 12;
/** What a card has done to the role's power. */
const CARD_TIPS: Readonly<Partial<Record<StairEvent, string>>> = {
  [StairEvent.Subtract]: "climbstairs_10",
  [StairEvent.Divide]: "climbstairs_11",
  [StairEvent.Add]: "climbstairs_12",
  [StairEvent.Multiply]: "climbstairs_13",
};
/** When to show a newcomer where to begin. */
const HINT_MS = 5000;
/** To the right of the first encounter, as it points left. */
const HINT = { x: TOWER_X + FEET.encounters[0] + 70, lift: 30 } as const;

/** A tower whose stairs may be taken in any order. Only a good one makes the role strong enough for the boss. */
export class ClimbStairsView extends ActivityView<PartsOf<typeof climbSkin>> {
  private readonly role = new PowerFigure(ROLE.head, ROLE.scale).set({ name: "role", includeInLayout: false });
  private readonly cloud = themeImage("cloud", CLOUD);
  private readonly bubble = new AvatarChatView2().set(BUBBLE);
  /** What the boss guards. */
  private readonly chest = awardBox({ name: "bossBox", ...CHEST });
  /**
   * Without a key it shows nothing. showHint gives it one, and the first climb takes it away
   * again.
   */
  private readonly hintEff = new LoopingEffect().set({ name: "hintEff", includeInLayout: false, key: undefined });
  private stairs: readonly ClimbStairsItem[] = [];
  /**
   * The chapters for which the stairs were built. Undefined makes the next update build them anew,
   * and build then leaves out the tips about a next tower.
   */
  private shownChapters: number | undefined;
  /** The role is on its way, and what the server says shows once it has arrived. */
  private isBusy = false;
  /**
   * Kept so that pageHidden can close it.
   */
  private revival: RevivalView2 | undefined;

  constructor() {
    super("ClimbStairsView", climbSkin);
  }

  /** The countdown would lie over the next page. */
  pageHidden(): void {
    // Closing it also ends the climb, since the callback that die has left on it calls arrive,
    // which clears isBusy.
    this.revival?.dispose();
  }

  protected override initEvent(): void {
    const { helpBtn, boxBtn, rankEntry, afreshBtn } = this.parts;
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "CLIMB_STAIRS"));
    this.onTap(boxBtn, () => App.ui.popup(null, TierRewardsPop, null, this.funnyData));
    this.onTap(afreshBtn, this.askAfresh);
    this.onTap(this.chest, () => App.ui.popup(null, ClimbStairsBoxPop, null, this.prize));
    for (const button of [helpBtn, boxBtn]) TweenPlugin.showBtnTween(button);
    followRanks(this, rankEntry, { list: RankType.CLIMBSTAIRS_RANK, activity: App.funny.getClimbStairsRankVo() });
    // Both timers are owned by the view, so they end with it.
    this.own(ticker.every(TALK_MS, () => this.talk()));
    this.own(ticker.after(HINT_MS, () => this.showHint()));
  }

  protected updateView(activity: FunnyVo): void {
    const { timeLab, towerTxt, boxBtn, hintTxt, plays, afreshBtn } = this.parts;
    const { climb } = activity.actData.p5;
    showTimeLeft(timeLab, activity);
    boxBtn.state = activity.hasReceiveBag ? ClaimState.Claimable : ClaimState.Unreached;
    // During a climb only the countdown and the box above are brought up to date. The rest waits
    // for the redraw in arrive.
    if (!climb || this.isBusy) return;
    plays.show(activity, climb.plays);
    // This has to come before settle, which looks for the role's place among the stairs built
    // here.
    if (climb.chapters !== this.shownChapters) this.build(climb);
    towerTxt.text = Language.getString("climbstairs_31", climb.chapters + 1);
    const advice = isStuck(climb, towerAfter(climb.chapters)) ? "climbstairs_33" : "climbstairs_32";
    hintTxt.text = Language.getString(activity.isProcessing ? advice : "public035");
    afreshBtn.enabled = activity.isProcessing && climb.held.length > 0;
    this.settle(climb);
  }

  private build(climb: Climb): void {
    const { tower } = this.parts;
    // Has to be read before shownChapters is overwritten on the next line.
    const isNext = this.shownChapters !== undefined;
    this.shownChapters = climb.chapters;
    for (const item of this.stairs) item.dispose();
    // The rules list the stairs from the top down, and the tower's group has its zero at the
    // ground. With five stairs the first lies at -420 and the last at -84, so the tower grows
    // upwards.
    this.stairs = towerAfter(climb.chapters).stairs.map((stair, index, { length }) => {
      const item = new ClimbStairsItem(stair);
      item.set({ x: TOWER_X, y: (index - length) * STAIR.height, includeInLayout: false });
      item.on("tap", () => this.mount(item));
      TweenPlugin.showListItemTween(item, index);
      return tower.addChild(item);
    });
    // The chest, the cloud, the role, the bubble and the hint are reused from tower to tower. They
    // are added again after the new stairs, in this order, so that they are drawn above them.
    const look = lookAfter(climb.chapters);
    tower.addChild(this.chest).y = (this.stairs[0]?.y ?? 0) + CHEST_TOP;
    tower.addChild(this.cloud).y = (this.stairs.at(-1)?.y ?? 0) + CLOUD_TOP;
    tower.addChild(this.role.dress(look));
    tower.addChild(this.bubble).y = (this.stairs[0]?.y ?? 0) - BUBBLE_LIFT;
    tower.addChild(this.hintEff);
    announceStage(this, climb.chapters + 1);
    if (!isNext) return;
    showTip("climbstairs_24");
    // Only the tower with which this look begins announces it. Later towers with the same look
    // stay silent.
    if (look?.after === climb.chapters) showTip("climbstairs_27", climb.chapters);
  }

  /** Points at the lowest stair that can be won, before the very first is tried. */
  private showHint(): void {
    const climb = this.funnyData?.actData.p5.climb;
    if (!climb || climb.chapters > 0 || climb.held.length > 0 || this.isBusy) return;
    // As the stairs run from the top down, the last match is the lowest. The mount called here is
    // the rule from rules, not the method below, and it gives undefined for a stair the role would
    // not survive.
    const item = this.stairs.findLast(({ stair }) => mount(climb.power, stair) !== undefined);
    if (item) this.hintEff.set({ x: HINT.x, y: item.y + FEET.y - HINT.lift, key: EffectData.task_complete });
  }

  /** The boss taunts whoever hesitates. */
  private talk(): void {
    if (!this.isBusy) this.bubble.setContent(random.pick(Language.getString("climbstairs_14").split(ComConst.SPL2)));
  }

  /** Puts everything where the server has it. */
  private settle({ power, layer, held }: Climb): void {
    // When no stair has the climb's layer, the role has not climbed yet and is placed at the foot,
    // level with the lowest stair.
    const stoodOn = this.stairs.find(({ stair }) => stair.layer === layer);
    const lowest = this.stairs.at(-1);
    const { x, y } = stoodOn ? { x: TOWER_X + FEET.role, y: stoodOn.y } : { x: FOOT_X, y: lowest?.y ?? 0 };
    // A flight or a rolling number that is still running would otherwise go on changing the
    // position and power set on the next line.
    Tween.removeTweens(this.role);
    this.role.set({ x, y: y + FEET.y, power, alpha: 1 });
    this.role.act(AvatarConsts.ACTION_STAND);
    // Stairs already held are emptied. The others have their monsters marked anew, as the threat
    // depends on the power of the moment.
    for (const item of this.stairs) {
      if (held.includes(item.stair.layer)) item.clear();
      else item.judge(power);
    }
  }

  private mount(item: ClimbStairsItem): void {
    const { funnyData } = this;
    const climb = funnyData?.actData.p5.climb;
    // These cases are passed over silently. The ones below tell the player why nothing happens.
    if (!funnyData || !climb || this.isBusy || climb.held.includes(item.stair.layer)) return;
    if (!funnyData.isProcessing) showTip("public035");
    else if (this.parts.plays.count < 1) showTip("climbstairs_9");
    // Any further fight would only waste plays.
    else if (isStuck(climb, towerAfter(climb.chapters))) showTip("climbstairs_33");
    else {
      // Set before the request goes out, so that no answer can rebuild the tower or move the role
      // while the climb plays.
      this.isBusy = true;
      this.hintEff.key = undefined;
      App.socket.sendArgs(StairsRequest.climb, funnyData.type, StairsOp.Climb, item.stair.layer);
      this.playClimb(item, climb.power);
    }
  }

  /** Shows what the server works out by the same rules. */
  private playClimb(item: ClimbStairsItem, from: number): void {
    // The whole climb is worked out here at once and queued as one chain of tweens, with power
    // carrying the result of each encounter to the next. A stair with one weak monster takes 500 +
    // 200 + 450 + 500 = 1650 ms.
    const { role } = this;
    const flight = Tween.get<PowerFigure>(role.set({ alpha: 1 }));
    role.act(AvatarConsts.ACTION_JUMP);
    flight.to({ x: TOWER_X + FEET.role, y: item.y + FEET.y }, FLIGHT_MS);
    let power = from;
    for (const [index, encounter] of item.stair.encounters.entries()) {
      const isFight = encounter.event === StairEvent.Monster;
      const x = (FEET.encounters[index] ?? 0) - REACH;
      // Undefined means that the role does not survive this encounter.
      const left = meet(power, encounter);
      const tip = CARD_TIPS[encounter.event];
      // Against a power of 100, a monster of 60 is a match and gets the long fight with a burst,
      // while one of 40 falls in the short one. For cards the result has no effect, as strike
      // passes them over and only fights wait.
      const isMatch = encounter.value >= MATCH * power;
      flight.to({ x: TOWER_X + x }, STEP_MS).call(() => {
        role.act(isFight ? AvatarConsts.ACTION_ATTACK : AvatarConsts.ACTION_STAND);
        item.strike(index, isMatch);
      });
      if (isFight) flight.wait(isMatch ? LONG_FIGHT_MS : FIGHT_MS);
      // Nothing further is queued after a death, so later encounters and the usual arrival are
      // left out.
      if (left === undefined) {
        flight.call(() => this.die(item));
        return;
      }
      // Here x goes without TOWER_X, because the encounter vanishes within its item, which itself
      // stands at TOWER_X.
      flight.call(() => {
        item.give(index, x);
        if (isFight) this.flyToBox(item);
        if (tip) showTip(tip, encounter.value);
        role.rollTo(left);
        App.sound.playEff(SoundIds.get_item_1);
      });
      flight.wait(SETTLE_MS);
      power = left;
    }
    flight.call(() => this.arrive(item));
  }

  /** What this tower pays: the first box that reaches so high. */
  private get prize(): readonly GoodsInfo[] {
    // With 7 chapters cleared this is tower 8, so of boxes for 5 and 10 the second is chosen. The
    // search follows the order of bagList, a box without a condition counts as 0, and if none
    // reaches so high the list is empty.
    const { bagList = [], actData } = this.funnyData ?? {};
    const tower = (actData?.p5.climb?.chapters ?? 0) + 1;
    return bagList.find((tier) => (tier.getConditionInfo()?.p1 ?? 0) >= tower)?.rewardGoodsList ?? [];
  }

  /** Every monster that falls brings the tower's reward nearer. */
  private flyToBox(item: ClimbStairsItem): void {
    // Only the first of the goods flies, as a sign for the whole reward.
    flyGoods(this, this.prize.slice(0, 1), item, this.chest);
  }

  private die(item: ClimbStairsItem): void {
    // On a hidden screen nobody would see the countdown, so the climb ends at once.
    if (!this.visible) {
      this.arrive(item);
      return;
    }
    const revival = new RevivalView2();
    this.revival = revival;
    this.role.act(AvatarConsts.ACTION_DIE);
    // If the view goes first, it takes the revival window with it.
    this.own(() => revival.dispose());
    revival.show(DEATH_SECONDS);
    // Runs however the window closes, also when the view itself is being disposed. In that case
    // there is nothing left to redraw.
    revival.own(() => {
      if (!this.disposed) this.arrive(item);
    });
  }

  /** Whoever has fallen stands there again if the role has died, or the server has refused the climb. */
  private arrive(item: ClimbStairsItem): void {
    // Must be cleared before the redraw, since updateView would otherwise stop short of settle.
    this.isBusy = false;
    // Restoring comes before the redraw too, so that settle can mark the newly made monsters as
    // threats.
    if (!this.funnyData?.actData.p5.climb?.held.includes(item.stair.layer)) item.restore();
    this.redraw();
  }

  private askAfresh(): void {
    const { funnyData } = this;
    if (!funnyData || this.isBusy) return;
    Alert.show(Language.getString("climbstairs_34"), {
      confirm: () => {
        // A fresh start may leave the number of chapters as it was. Forgetting it makes the next
        // update build the tower all the same.
        this.shownChapters = undefined;
        App.socket.sendArgs(StairsRequest.climb, funnyData.type, StairsOp.StartAfresh, null);
      },
    });
  }
}
