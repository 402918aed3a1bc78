/*
 * Shows one entry as a button and handles its taps. `initEvent` ties `updateView` to the game
 * events, and `updateView` reads the description's functions afresh and passes each result to a
 * small method that changes the parts. The red dot runs separately through `updateDot`, which
 * `initData` binds. A tap quiets the light and the call, stops if the lock is closed, and
 * otherwise notes the visit, checks the dot again and calls `click`. `GroupButton` and the bars
 * set `showRedPoint`, `call` and `showBtnMc` from outside.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { withoutOffers } from "@/core/redpoint/offersMayCall";
import type { RedDot } from "@/core/redpoint/RedDot";
import { IconManager } from "@/core/resources/IconManager";
import { SoundIds } from "@/core/sound/SoundIds";
import { GATE_EVENTS, isopen } from "@/core/switches/switchTests";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { image, type PartsOf, Tween } from "@/engine";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { type LoopingEffect, loopingEffect } from "@/widgets/effects/LoopingEffect";
import type { MeanEffect } from "@/widgets/effects/MeanEffect";
import type { BarEntry, ButtonDescription } from "../addBarButton";
import { BUTTON } from "../barMetrics";
import { ACTIVITY_MC } from "../mainArt";
import { barButtonSkin, NOTE_TOP } from "./BarButton.skin";
import { CallBubble } from "./CallBubble";

export type BarButtonClass = new (entry: BarEntry) => BarButton;

/** Before it a player looks at a page without understanding it yet, and would miss what is free there. */
const REMEMBERS_FROM_CHAPTER = 20;
const NAME_TOP = 52;
const PRESSED_ZOOM = 0.92;
const LOCKED_TINT = 0x6f7a80;
const PLAIN_TINT = 0xffffff;
const ROCK = { degrees: 9, ms: 90, restMs: 1800 };
const RIBBON = { left: -6, top: -2, scaleX: 0.5, scaleY: 0.5 };
const MIDDLE = { x: BUTTON.width / 2, y: BUTTON.height / 2, includeInLayout: false };
const LIGHT = { x: -7, y: -7, includeInLayout: false };

/**
 * A round button of the main screen. It keeps its picture, note, lock and red dot true to its `description`, which is
 * its entry unless a subclass has its own. It emits `change` when its dot or its call comes or goes.
 */
export class BarButton extends BaseUI<PartsOf<typeof barButtonSkin>> {
  override elastic = false;
  override touchThrough = false;
  /**
   * The parts take no touches of their own, so a tap lands on the button as a whole.
   */
  override touchChildren = false;
  protected readonly description: ButtonDescription;
  protected updateDot: (() => void) | undefined;
  private light: MeanEffect | undefined;
  private lively: LoopingEffect | undefined;
  private isRocking = false;
  private callBubble: { key: string; view: CallBubble } | undefined;
  /** What it called out until it was tapped. */
  private heardCall: string | undefined;

  constructor(protected readonly entry: BarEntry) {
    super(entry.type, barButtonSkin);
    this.description = entry;
  }

  get btnType(): string {
    return this.entry.type;
  }

  /** Whether what the player has seen behind it and left stays quiet for the day. */
  protected get remembersVisits(): boolean {
    // The limit is inclusive: chapter 19 does not remember visits, chapter 20 does.
    return App.playerVo.chapter >= REMEMBERS_FROM_CHAPTER;
  }

  get showRedPoint(): boolean {
    return this.parts.redPointImg.visible;
  }

  set showRedPoint(shown: boolean) {
    // An unchanged value must stay silent, because `TableBar` sorts the whole bar again on each
    // `change`.
    if (shown === this.showRedPoint) return;
    this.parts.redPointImg.visible = shown;
    this.emit("change");
  }

  /** What it calls out, as a text key. */
  get call(): string | undefined {
    return this.callBubble?.key;
  }

  set call(key: string | undefined) {
    // A tapped call stays quiet only while the same key keeps coming. After a tap on "a", setting
    // "a" again shows nothing; setting "b" or undefined forgets it, and a later "a" shows once
    // more.
    if (key !== this.heardCall) this.heardCall = undefined;
    const shown = this.heardCall ? undefined : key;
    if (shown === this.call) return;
    this.callBubble?.view.dispose();
    this.callBubble = shown ? { key: shown, view: this.parts.contentGroup.addChild(new CallBubble(shown)) } : undefined;
    this.emit("change");
  }

  /** Whether a light runs round it. */
  get showBtnMc(): boolean {
    return this.light !== undefined;
  }

  set showBtnMc(shown: boolean) {
    if (shown === this.showBtnMc) return;
    this.light?.dispose();
    this.light = shown ? App.uiEffFactory.getUIEffect(ACTIVITY_MC).set(LIGHT) : undefined;
    // Index 0 puts the light behind the icon and everything else.
    if (this.light) this.parts.contentGroup.addChildAt(this.light, 0);
  }

  protected override initEvent(): void {
    this.onTap(this, this.__clickHandler);
    actAsButton(this, { zoom: PRESSED_ZOOM, sound: SoundIds.click_1 });
    this.refreshOn([...GATE_EVENTS, GEvent.TOTAL_FIGHT_CHANGE, GEvent.FUNC_OPEN_CHANGE], this.updateView);
    const { icon, picture, motion, note, stirs, call, events = [] } = this.description;
    // Without one of these functions the view has nothing to read again when the description's
    // events come; the dot listens for its own events.
    if (icon || picture || motion || note || stirs || call) this.refreshOn(events, this.updateView);
  }

  protected override initData(): void {
    const { dot } = this;
    const { attention, ribbon } = this.description;
    if (attention) this.showBtnMc = true;
    if (ribbon) this.parts.contentGroup.addChild(image(ribbon, RIBBON));
    this.updateView();
    // SEEN_DOTS is added because `calls` also depends on what the player has seen, not just on the
    // dot's own events.
    const events = [GEvent.SEEN_DOTS, ...(dot?.events ?? [])];
    this.updateDot = dot && bindRedPoint(this, () => !this.isLocked && this.calls(dot), events);
    // When a countdown runs out, the view is updated to hide the note, and the dot is checked
    // again because time alone has changed.
    this.addEnginEvent(this.parts.timeTxt, "complete", () => {
      this.updateView();
      this.updateDot?.();
    });
  }

  protected updateView(): void {
    const { iconView, lockImg } = this.parts;
    const { isLocked } = this;
    const picture = this.description.picture?.();
    this.makeRoomFor(picture !== undefined);
    // The `||` lets an empty icon name fall back to the button's type, as a missing one does.
    iconView.source = picture ?? IconManager.getTopToolsBtnIcon(this.description.icon?.() || this.btnType);
    iconView.tint = isLocked ? LOCKED_TINT : PLAIN_TINT;
    lockImg.visible = isLocked;
    this.enliven(isLocked ? undefined : this.description.motion?.());
    this.showNote(this.description.note?.());
    this.rock(!isLocked && this.description.stirs?.() === true);
    // A button without a `call` function keeps what was set from outside, as `TableBar` does for
    // its groups; assigning undefined here would wipe it.
    if (this.description.call) this.call = this.description.call();

    const { lockedBy } = this.entry;
    // For an entry with a lock, each update decides the light anew, even one that `attention` had
    // switched on. Other buttons keep theirs until a tap.
    if (lockedBy !== undefined) this.showBtnMc = !isLocked && App.openfeatures.getStatus(lockedBy);
  }

  protected __clickHandler(): void {
    const { lockedBy } = this.entry;
    // Light and call go quiet before the lock is tested, so a tap on a locked button quiets them
    // too.
    this.showBtnMc = false;
    this.hushCall();
    if (lockedBy !== undefined) {
      if (!isopen(lockedBy)) return;
      App.openfeatures.unveil(lockedBy);
    }
    const { dot } = this;
    // The visit must be noted before `updateDot` runs, or the dot would still count as news and
    // stay on.
    if (dot && this.remembersVisits) App.seenDots.note(this.btnType, dot);
    this.updateDot?.();
    this.click();
  }

  /** Hook: whether the dot is on for something that the player has yet to see. */
  protected calls(dot: RedDot): boolean {
    return this.remembersVisits ? App.seenDots.isNews(this.btnType, dot) : dot.check();
  }

  /** Hook: what a tap does once no lock is in the way. */
  protected click(): void {
    this.entry.click();
  }

  /** A picture has no name of its own, and the note takes its place. */
  private makeRoomFor(hasPicture: boolean): void {
    const { iconView, timeBackImg, timeTxt } = this.parts;
    // A picture is drawn square, as high as the button is wide, and the note moves from 34 down to
    // 52.
    iconView.height = hasPicture ? BUTTON.width : BUTTON.height;
    timeBackImg.top = timeTxt.top = hasPicture ? NAME_TOP : NOTE_TOP;
  }

  private enliven(motion: string | undefined): void {
    // The effect is made at the first motion and then kept; later changes, including to none, only
    // set its key.
    if (motion) this.lively ??= this.parts.iconGroup.addChild(loopingEffect(MIDDLE));
    if (this.lively) this.lively.key = motion;
  }

  private hushCall(): void {
    if (!this.callBubble) return;
    // The key has to be stored first: the setter then finds it already heard, removes the bubble
    // and emits `change`.
    this.heardCall = this.callBubble.key;
    this.call = this.heardCall;
  }

  private rock(rocks: boolean): void {
    // Every view update comes through here, and starting again each time would cut the swing
    // short.
    if (rocks === this.isRocking) return;
    const { iconGroup } = this.parts;
    this.isRocking = rocks;
    Tween.removeTweens(iconGroup);
    // The tween may have been stopped in mid-swing, so the icon is set upright by hand.
    iconGroup.rotation = 0;
    if (!rocks) return;
    const { degrees, ms, restMs } = ROCK;
    // The middle swings cover 18 degrees instead of 9 and take twice as long, which keeps the
    // speed even. One round lasts 90 + 180 + 180 + 90 + 1800 = 2340 ms.
    Tween.get(iconGroup, { loop: true })
      .to({ rotation: degrees }, ms)
      .to({ rotation: -degrees }, 2 * ms)
      .to({ rotation: degrees }, 2 * ms)
      .to({ rotation: 0 }, ms)
      .wait(restMs);
  }

  private get dot(): RedDot | undefined {
    const { dot } = this.description;
    return dot && withoutOffers(dot);
  }

  private get isLocked(): boolean {
    // An entry without `lockedBy` is never locked.
    return this.entry.lockedBy !== undefined && !isopen(this.entry.lockedBy, false);
  }

  private showNote(note: string | number | undefined): void {
    const { timeTxt, timeBackImg } = this.parts;
    // A number is an end time in server seconds, and reaching it counts as ended: 1000 still shows
    // at second 999 and is hidden at 1000. Zero and empty text are hidden as well.
    const ended = typeof note === "number" && note <= App.clock.serverSecond;
    timeTxt.visible = timeBackImg.visible = Boolean(note) && !ended;
    // A text note clears the end time left by an earlier countdown before its own text is set.
    timeTxt.endSecond = typeof note === "number" ? note : undefined;
    if (typeof note === "string") timeTxt.richText = note;
  }
}
