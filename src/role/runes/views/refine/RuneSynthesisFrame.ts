/*
 * Shows freshly refined runes with a short staggered fade-in that swallows touches while it runs.
 * preData has to supply the runes before initData, which sets up the touch guard and then starts
 * the animation. The two are linked by isPlaying: reveal raises it, the end of the fade lowers it,
 * and the stage handlers look at it on each touch.
 */
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin, Tween, tiles } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { footer, primaryButton, spacing } from "@/widgets/theme";
import { REFINE_BATCH } from "../../protocol";
import { RuneSynthesisItem } from "./RuneSynthesisItem";

const FADE_MS = 100;
const STEP_MS = 10;
/**
 * Capture runs from the stage down towards the target, so a handler on the stage can stop a touch
 * before a button sees it.
 */
const BEFORE_ALL_OTHERS = { capture: true, priority: 99_999 };

const synthesisSkin = skin("RuneSynthesisFrame", () => {
  const resultGroup = tiles({ columns: 5, gap: 6, lineGap: spacing.md, justify: "center", alpha: 0 });
  const singleGroup = footer({ alpha: 0 });
  const confirmBtn = primaryButton("7");
  const frameGroup = popGroup("rune_refined", resultGroup, singleGroup, footer(confirmBtn));
  return { root: frameGroup, parts: { frameGroup, resultGroup, singleGroup, confirmBtn } };
});

/** Reveals one refined rune or a batch. The stage takes no touches meanwhile. */
export class RuneSynthesisFrame extends BasePopFrame<PartsOf<typeof synthesisSkin>> {
  private runes: readonly GoodsInfo[] = [];
  private isPlaying = false;

  constructor() {
    super("RuneSynthesisFrame", synthesisSkin);
  }

  override preData(runes: readonly GoodsInfo[]): void {
    this.runes = runes;
  }

  protected override initData(): void {
    this.onTap(this.parts.confirmBtn, this.__closeBtnHandler);
    this.holdTouches();
    this.reveal();
  }

  private holdTouches(): void {
    const { stage } = this;
    const hold = (event: { stopImmediatePropagation(): void }) => {
      if (this.isPlaying) event.stopImmediatePropagation();
    };
    for (const type of ["touchBegin", "tap"] as const) {
      stage?.on(type, hold, this, BEFORE_ALL_OTHERS);
      // The stage outlasts this window, so own is given the removal of each handler, with the same
      // arguments that added it.
      this.own(() => stage?.off(type, hold, this, BEFORE_ALL_OTHERS));
    }
  }

  private reveal(): void {
    const { resultGroup, singleGroup } = this.parts;
    const count = this.runes.length;
    resultGroup.visible = count === REFINE_BATCH;
    singleGroup.visible = count === 1;
    const holder = [resultGroup, singleGroup].find(({ visible }) => visible);
    // The grid serves exactly REFINE_BATCH runes and the footer exactly one. Any other count shows
    // neither and leaves before isPlaying is raised, so touches are not held.
    if (!holder) return;

    this.isPlaying = true;
    for (const [index, data] of this.runes.entries()) {
      // Hidden cells keep their space, so the layout does not shift as they appear one after
      // another: the cell at index 3 shows after 3 × 10 = 30 ms.
      const cell = holder.addChild(new RuneSynthesisItem().set({ data, visible: false, keepSpace: true }));
      Tween.get(cell)
        .wait(index * STEP_MS)
        .set({ visible: true });
    }
    Tween.get(holder)
      .to({ alpha: 1 }, FADE_MS)
      .call(() => {
        // Touches pass again from here on. Without this step the window could not be confirmed.
        this.isPlaying = false;
      });
  }
}
