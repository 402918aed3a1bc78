/*
 * Keeps the experience bar and the loading note in step with the player and the loading state.
 * Experience events lead to one handler, which compares the new total with `lastExpNum`, may send
 * a handful flying, and then redraws the bar. Loading events only touch the note, which hides once
 * `sendOver` is set.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import { experienceForLevel } from "@/core/player/rules";
import { Language } from "@/core/text/Language";
import { BarView } from "@/core/ui/views/BarView";
import { inPercent } from "@/core/utils/shares";
import { type PartsOf, ticker } from "@/engine";
import { BaseItemGetTweenPopUI } from "@/widgets/frame/BaseItemGetTweenPopUI";
import { BarType } from "../BarType";
import { footerBarSkin } from "./FooterBar.skin";

const SLIDE_MS = 400;
/** One handful of experience has landed before the next one flies. */
const FLY_IN_PAUSE_MS = 2100;

/** The foot of the main screen: the player's experience and, until the buttons come, how much of the features is there. */
export class FooterBar extends BarView<PartsOf<typeof footerBarSkin>> {
  protected override _barType = BarType.Main;
  private lastExpNum = 0;
  private nextFlyIn = 0;

  constructor() {
    super("FooterBar", footerBarSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.GP_CHANGE, GEvent.LEVEL_CHANGE, GEvent.ENTER_WORLD], this.__gpChangeHandler);
    this.refreshOn([GEvent.FEATURES_LOADING, GEvent.SEND_OVER], this.showLoading);
    this.showLoading();
  }

  private showLoading(): void {
    const { loadingNote, loadingTxt } = this.parts;
    loadingNote.visible = !App.common.sendOver;
    loadingTxt.text = Language.getString("main_loading", App.common.loadedPercent);
  }

  private __gpChangeHandler(): void {
    const { culPro, culLbel } = this.parts;
    const { gp, grade } = App.playerVo;
    // The comparison needs the old total, so `lastExpNum` is written after it, and also when no
    // change is shown.
    if (gp > this.lastExpNum && App.common.showsChanges) this.flyIn();
    this.lastExpNum = gp;

    const percent = levelPercent(grade, gp);
    // The bar slides only upwards. After a level-up the percentage usually drops, say from 95 to
    // 5, and the bar jumps there.
    culPro.set({ slideDuration: percent > culPro.value ? SLIDE_MS : 0, value: percent });
    culLbel.text = Language.getString("chaosCamp_4", percent);
  }

  private flyIn(): void {
    const template = TemplateManager.getGoodsTempsById(Currency.gp);
    // A gain that comes during the pause, under an open UI or off the stage is not kept for later.
    if (!template || ticker.now < this.nextFlyIn || App.ui.existUI || !this.stage) return;
    this.nextFlyIn = ticker.now + FLY_IN_PAUSE_MS;
    new BaseItemGetTweenPopUI(template, this.parts.culLbel).show();
  }
}

/**
 * With levels starting at 1000 and 3000, 1500 experience gives 25. Fractions are cut off, less
 * than the start gives 0, and a level without a next one gives 100.
 */
function levelPercent(level: number, experience: number): number {
  const [start = 0, end] = [experienceForLevel(level), experienceForLevel(level + 1)];
  return end === undefined ? 100 : Math.max(0, Math.floor(inPercent(experience - start, end - start)));
}
