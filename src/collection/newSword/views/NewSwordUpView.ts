/*
 * Shows the picked sword's grade and feeds it with items. A tap sends in one go what the next
 * grade needs; a long press opens a FeedBatch that takes items frame by frame, shows the expected
 * progress locally and sends a single message at the end. While a batch exists, the progress on
 * show belongs to it and not to the server's state. For that reason changing the sword, lifting
 * the finger and leaving the page all go through endHold.
 */
import { sidePlace } from "@/advance/sets/views/sidePlace";
import { countHeld } from "@/advance/shared/cardTabs";
import { numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import {
  type Cancel,
  CENTER,
  COVER,
  column,
  type DisplayObject,
  Ease,
  FILL,
  group,
  image,
  type PartsOf,
  row,
  skin,
  Tween,
} from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { BubbleEffect } from "@/widgets/effects/BubbleEffect";
import { EffectData } from "@/widgets/effects/EffectData";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { LongPress } from "@/widgets/items/LongPress";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { pictureNumber } from "@/widgets/numbers/PictureNumber";
import { caption, heading, insetPanel, page, spacing } from "@/widgets/theme";
import { FeedBatch, progressOf } from "../FeedBatch";
import { SWORD_EVENTS } from "../NewSwordManager";
import { NewSwordMsgProxy } from "../NewSwordMsgProxy";
import { SwordType } from "../protocol";
import { swordArt } from "../swordArt";
import { NewSwordAttrPopUI } from "./NewSwordAttrPopUI";
import { NewSwordUpItem } from "./NewSwordUpItem";
import { type SwordFoodItem, swordFood } from "./SwordFoodItem";
import { SwordPicker } from "./SwordPicker";
import { swordStage } from "./SwordStage";

const FULL = 100;
const BALL = { side: 104, rim: 6 } as const;
const FOODS = 3;
/** From this grade on, a tap is the only way to feed a sword. */
const LAST_HOLD_GRADE = 20;
/**
 * While a finger rests, one item is taken per this many frames, so the pace follows the frame
 * rate.
 */
const FRAMES_PER_ITEM = 6;
const BURST_INTERVAL_MS = 100;
const FLIGHT = { ms: 800, size: 26, shrunk: 0.5 } as const;

const upViewSkin = skin("NewSwordUpView", () => {
  const { stage, parts } = swordStage({ flex: 1 });
  const bgImg = image(COVER);
  const bubble = new BubbleEffect();
  bubble.initData();
  bubble.fit(BALL.side, BALL.rim);
  const percentNum = pictureNumber({ ...CENTER, font: NumberFont.Percent });
  const ball = group(
    { width: BALL.side, height: BALL.side },
    image({ ...FILL, source: swordArt.ball }),
    bubble,
    percentNum,
  );
  const gradeLab = heading({ textAlign: "center" });
  // The slots are made once and filled by index later, so a sword with more than three kinds of
  // food shows the first three.
  const foods = Array.from({ length: FOODS }, () => swordFood());
  const costGroup = row({ gap: spacing.xs }, ...foods);
  const hintLab = caption();
  const feeding = insetPanel(
    row(
      { gap: spacing.md, justify: "center" },
      column({ gap: 2, align: "center", width: 120 }, ball, gradeLab),
      column({ gap: 2, align: "center" }, costGroup, hintLab),
    ),
  );
  const picker = new SwordPicker(SwordType.Up);
  return {
    root: group(FILL, bgImg, page({ gap: spacing.sm, padding: [12, 20] }, stage, feeding, picker)),
    parts: { ...parts, bgImg, bubble, ball, percentNum, gradeLab, foods, costGroup, hintLab, picker },
  };
});

function feedingHint({ maxgrade, sonType }: UpgradeTemp, grade: number): string {
  // The order matters: a sword without a star cannot be fed, whatever its grade, so that hint
  // comes first. After that a full sword is told apart from one that can be fed by holding or by
  // tapping.
  if (App.ns.getStarGrade(sonType) === 0) return "ns_12";
  if (grade >= maxgrade) return "public014";
  return grade < LAST_HOLD_GRADE ? "ns_feed_hint" : "ns_tap_hint";
}

/** A sword's grades: fed with one item after the other while a finger rests on it, or by a tap up to the next. */
export class NewSwordUpView extends BaseUI<PartsOf<typeof upViewSkin>> {
  /**
   * What the last update drew, so that the next one can tell a new sword from a higher grade.
   */
  private shown = { sword: 0, grade: 0 };
  /**
   * Present only during a hold, and used throughout as the sign that one is running.
   */
  private batch: FeedBatch | undefined;
  private frames = 0;
  /**
   * Takes the touch listeners off the stage on which the hold began.
   */
  private stopListening: Cancel | undefined;
  /**
   * The item picture on its way to the ball. A new flight disposes of the one before.
   */
  private flying: { dispose(): void } | undefined;
  /** The tap that ends a hold is none. */
  private wasHeld = false;

  constructor() {
    super("NewSwordUpView", upViewSkin);
  }

  private get sword(): number {
    return this.parts.picker.sword;
  }

  private get row(): UpgradeTemp | undefined {
    return rowOf(SwordType.Up, this.sword);
  }

  preData(sword?: unknown): void {
    if (typeof sword === "number" && sword > 0) this.parts.picker.select(sword);
  }

  protected override initEvent(): void {
    const { parts } = this;
    parts.picker.selected = () => this.updateView();
    this.onTap(parts.attrBtn, () => App.ui.popup(null, NewSwordAttrPopUI, null, SwordType.Up, this.sword));
    for (const food of parts.foods) {
      // Each touch starts as a possible tap; only a long press marks it as a hold. Without the
      // reset, a tap after a hold would be ignored.
      food.on("touchBegin", () => {
        this.wasHeld = false;
      });
      new LongPress(food, () => this.startHold(food));
      this.onTap(food, () => this.wasHeld || this.autoUp(food));
    }
    this.refreshOn(SWORD_EVENTS, this.updateView);
  }

  protected override initData(): void {
    this.updateView();
    TweenPlugin.showBtmToTopTween(this.parts.costGroup);
    TweenPlugin.showCircleRippleTween(this.parts.sideGroup);
  }

  private updateView(): void {
    const { parts, sword, row } = this;
    const { ns } = App;
    if (!row) return;
    // The confirmed grade, without the items that a running hold has taken.
    const grade = ns.getUpBySub(sword);
    if (sword !== this.shown.sword) this.showSword(sword, row);
    else if (grade > this.shown.grade) SuccessTips.playEffect(SuccessTips.shengji);
    this.shown = { sword, grade };
    parts.starView.currStar = ns.getStarGrade(sword);
    parts.power.update(ns.getUpCap(sword));
    parts.attrBtn.visible = ns.getStarGrade(sword) > 0;
    parts.hintLab.text = Language.getString(feedingHint(row, grade));
    this.showFoods();
    // During a hold the batch is ahead of the server, and drawing the confirmed figures would make
    // the ball jump back.
    if (!this.batch) this.showProgress("public028", grade, ns.getTotalExp(sword));
  }

  private showSword(sword: number, { qua = 0, icon = 0 }: UpgradeTemp): void {
    // Comes first because a running batch still belongs to the previous sword; ending it sends its
    // items to that sword before the page changes.
    this.endHold();
    const { parts } = this;
    const star = rowOf(SwordType.Star, sword);
    const unlocked = App.ns.getUpPartSubVec(sword);
    parts.bgImg.source = swordArt.scene(qua);
    parts.seal.quality = qua;
    parts.quaImg.show(qua);
    parts.nameImg.source = swordArt.name(icon);
    parts.godForce.visible = false;
    if (star) parts.figure.showCard(star);
    // The side items listen for themselves, so the old ones are disposed of before those of the
    // new sword are added.
    parts.sideGroup.disposeChildren();
    for (const [index, part] of unlocked.entries()) {
      parts.sideGroup.addChild(new NewSwordUpItem(part)).set(sidePlace(index, unlocked.length));
    }
  }

  /** A hold has taken items that the server has yet to hear of. */
  private showFoods(): void {
    for (const [index, tid] of numbersOf(this.row?.cost).entries()) {
      // With 10 held and 3 taken by the running hold, the slot shows 7. The other foods are left
      // as they are, since a batch uses one item only.
      const taken = this.batch?.item === tid ? this.batch.count : 0;
      this.parts.foods[index]?.show(tid, countHeld(tid) - taken);
    }
  }

  private showProgress(gradeKey: string, grade: number, exp: number): void {
    const { parts, row } = this;
    if (!row) return;
    // Kept at 100 at most, so that surplus experience cannot overfill the ball.
    const percent = Math.min(FULL, progressOf(row, grade, exp));
    parts.gradeLab.text = Language.getString(gradeKey, grade);
    parts.bubble.progress = percent;
    parts.percentNum.text = `${percent}%`;
  }

  // Feeding

  private startHold(food: SwordFoodItem): void {
    // The stage is remembered because the listeners must later come off the same one, even if the
    // page is no longer on it by then.
    const { row, sword, stage } = this;
    // Of an item that has run out, the tap at the end tells where it is found.
    if (countHeld(food.tid) === 0) return;
    // Set before the grade is checked. From LAST_HOLD_GRADE on, a long press therefore feeds
    // nothing, and the tap that ends it is swallowed as well.
    this.wasHeld = true;
    if (!row || !stage || App.ns.getUpBySub(sword) >= LAST_HOLD_GRADE) return;
    actOn(App.ns.feedVerdict(sword), () => {
      // The amount held at the start is handed to the batch, which counts from there on its own.
      this.batch = new FeedBatch(App.ns, row, food.tid, countHeld(food.tid));
      this.frames = 0;
      App.enterFrame.registeEnterFrame(this.holdOn, this);
      // Listening on the stage catches the finger even when it has slid off the item. A cancelled
      // touch has to end the hold too, or the feeding would go on without a finger.
      stage.on("touchEnd", this.endHold, this).on("touchCancel", this.endHold, this);
      this.stopListening = () => stage.off("touchEnd", this.endHold, this).off("touchCancel", this.endHold, this);
    });
  }

  private holdOn(): void {
    const { batch } = this;
    // The counter is raised after it is compared, so frames 0, 6 and 12 take an item. The first
    // one goes in on the first frame of the hold, without a wait.
    if (!batch || this.frames++ % FRAMES_PER_ITEM !== 0) return;
    // Only the batch changes here and no message is sent, so the slots and the ball are redrawn by
    // hand from its figures.
    const reached = batch.take();
    this.showFoods();
    this.showProgress("family49", batch.grade, batch.exp);
    if (reached) this.lightBall(EffectData.QIANGHUA);
    // Ends the hold from within when the batch has nothing more to do, even if the finger still
    // rests.
    if (batch.isOver) this.endHold();
  }

  private endHold(): void {
    const { batch } = this;
    // Makes the method harmless to call at any time, which the sword change and the removal of the
    // page rely on. It also means that a hold cannot be sent twice.
    if (!batch) return;
    App.enterFrame.unRegisteEnterFrame(this.holdOn, this);
    this.stopListening?.();
    // Cleared before sending, so that an update which follows draws the confirmed state again.
    this.batch = undefined;
    // The whole hold goes out as one message, with the sword and item kept in the batch. The
    // picker may already point to another sword.
    if (batch.count > 0) NewSwordMsgProxy.upGrade(batch.sword, batch.count, batch.item);
  }

  /** Takes the sword to its next grade, or as far as the item goes. */
  private autoUp(food: SwordFoodItem): void {
    const { sword } = this;
    const held = countHeld(food.tid);
    // With none held there is nothing to feed, so the player is shown the sources of the item
    // instead.
    if (held === 0) {
      OutputAlert.show(food.tid);
      return;
    }
    // With 30 held and 12 needed, 12 are sent; with 5 held, all 5 go in and the sword stops short
    // of the next grade.
    const count = Math.min(held, App.ns.itemsFor(sword, food.tid));
    actOn(App.ns.feedVerdict(sword), () => {
      // Checked only inside the callback, so the verdict reaches actOn even when no item is called
      // for.
      if (count === 0) return;
      NewSwordMsgProxy.upGrade(sword, count, food.tid);
      this.flyToBall(food);
    });
  }

  private flyToBall(food: SwordFoodItem): void {
    const { ball } = this.parts;
    // Both points are measured in the page's own coordinates, since the food and the ball sit in
    // different containers.
    const [from, to] = [this.middleOf(food), this.middleOf(ball)];
    this.flying?.dispose();
    const icon = this.addChild(
      image({ source: IconManager.getGoodsIconSrc(food.tid), width: FLIGHT.size, height: FLIGHT.size }),
    );
    // Kept out of the layout, which would otherwise give the picture a place of its own and shift
    // the page.
    icon.set({ ...from, includeInLayout: false });
    this.flying = icon;
    Tween.get(icon)
      .to({ ...to, scaleX: FLIGHT.shrunk, scaleY: FLIGHT.shrunk }, FLIGHT.ms, Ease.backOut)
      .call(() => {
        // The picture goes before the ball lights up, so that the burst seems to come from its
        // arrival.
        icon.dispose();
        this.lightBall(EffectData.APERTURE_MC);
      });
  }

  private middleOf(target: DisplayObject): { x: number; y: number } {
    // The middle is taken in the target's own coordinates, then turned into stage and finally into
    // page coordinates. For the ball, 104 wide, it starts from 52.
    const { x, y } = target.localToGlobal(target.width / 2, target.height / 2);
    const place = this.globalToLocal(x, y);
    return { x: place.x, y: place.y };
  }

  private lightBall(effect: string): void {
    const { ball } = this.parts;
    // Placed at the middle of the ball, because the burst becomes its child and uses its
    // coordinates.
    const burst = App.uiEffFactory.getBurst(effect, ball.width / 2, ball.height / 2, BURST_INTERVAL_MS);
    ball.addChild(burst).set({ includeInLayout: false });
  }

  /** A hold cannot outlive the page. */
  protected override removeEvent(): void {
    // Sends what the hold has taken so far and stops the frame callback, which would otherwise
    // keep running for a page that is gone.
    this.endHold();
    super.removeEvent();
  }
}
