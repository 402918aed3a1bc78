/*
 * Draws the state of a `LoadingProgress` on every tick while the screen is shown. `load` hands the
 * steps to that object, which moves the true percentage; the ticker handler eases the shown value
 * after it and copies both onto the bars. `show` and `pause` add and remove the handler, and
 * disposal removes it too.
 */
import { LoadingConst } from "@/core/host/LoadingConst";
import { PlatformSnKey } from "@/core/host/PlatformSnKey";
import { Language } from "@/core/text/Language";
import { singleton } from "@/core/utils/singleton";
import { type PartsOf, ticker } from "@/engine";
import { ageButton } from "../kit/ageButton";
import { LoadingBaseUI } from "../kit/LoadingBaseUI";
import { loadingFrameSkin, skillCards } from "./LoadingFrame.skin";
import { FULL, LoadingProgress, type LoadingStep } from "./LoadingProgress";

/** The loading screen. The gold bar is the whole, the jade one the running step. */
export class LoadingFrame extends LoadingBaseUI<PartsOf<typeof loadingFrameSkin>> {
  static get instance(): LoadingFrame {
    return singleton(LoadingFrame);
  }

  private progress = new LoadingProgress();
  private loopFrame = 0;

  constructor() {
    super(loadingFrameSkin);
    this.own(() => ticker.remove(this.updateTotalProg, this));
  }

  /**
   * Set this before `load`, which shares out what is left above it: from 40, two steps get 30
   * each.
   */
  set totalProg(percent: number) {
    this.progress.totalProg = percent;
  }

  override show(): void {
    super.show();
    this.visible = true;
    // Draws once right away, so that no old values show until the first tick.
    this.updateTotalProg();
    ticker.add(this.updateTotalProg, this);
  }

  /** Makes way for another screen. Shown again, the bars start from nothing. */
  pause(): void {
    this.visible = false;
    // Steps still running report to the old object and so cannot move the new bars.
    this.progress = new LoadingProgress();
    ticker.remove(this.updateTotalProg, this);
  }

  load(items: readonly LoadingStep[], callFun: () => void): void {
    this.progress.load(items, callFun);
  }

  /** Gives a new player something to look forward to. */
  showSkillCard(): void {
    this.addChild(skillCards());
  }

  protected override initView(): void {
    const { progressGroup, infoTxt, splitImg } = this.parts;
    if (PlatformSnKey.isMorvan()) this.addChild(ageButton().set({ name: "ageBtn" }));
    infoTxt.visible = splitImg.visible = !PlatformSnKey.isDastra();
    progressGroup.visible = !LoadingConst.iosHideProgress();
  }

  protected override initEvent(): void {
    this.parts.proLab.on("link", () => location.reload());
  }

  private updateTotalProg(): void {
    // Eases on every second call, which halves the speed of the bar, while the drawing is done on
    // each.
    if (this.loopFrame++ % 2 === 0) this.progress.smooth();
    this.updateProgBar();
    this.parts.proLab.richText = Language.getString("MSG_5", Math.floor(this.progress.currProg));
  }

  private updateProgBar(): void {
    const { totalBar, total_run, currBar, curr_run } = this.parts;
    totalBar.value = this.progress.currProg / FULL;
    currBar.value = this.progress.stepFraction;
    // The runner stands at the filled end: at 45 percent of a 440 wide bar, `x` is 198.
    total_run.x = totalBar.value * totalBar.width;
    curr_run.x = currBar.value * currBar.width;
  }
}
