/*
 * Plays a bones animation that invites a tap, with a click sound that repeats. `preData` must
 * bring the request before `initData` runs, since without one neither the animation nor the tap
 * and the timer are set up.
 */
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { SoundIds } from "@/core/sound/SoundIds";
import { PopUI } from "@/core/ui/views/PopUI";
import { type PartsOf, ticker } from "@/engine";
import type { CallRequest } from "../script";
import { newbieCallSkin } from "./NewbieCallFrame.skin";

const USUAL_MS = 5000;
const CLICKS = { firstMs: 290, everyMs: 830 };

/** Invites the tap that calls the companions, and goes by itself if none comes. */
export class NewbieCallFrame extends PopUI<PartsOf<typeof newbieCallSkin>> {
  private request: CallRequest | undefined;

  constructor() {
    super("NewbieCallFrame", newbieCallSkin);
  }

  override preData(request: CallRequest): void {
    this.request = request;
  }

  protected override initData(): void {
    if (!this.request) return;
    const [action, model, ms] = this.request;
    const { bones } = this.parts;
    bones.source = IconManager.getBonesByName(model);
    bones.play(action);
    this.onTap(this, () => this.dispose());
    // Zero counts as no time given, so it becomes 5000 as well.
    this.own(ticker.after(ms || USUAL_MS, () => this.dispose()));
    this.clickAfter(CLICKS.firstMs);
  }

  private clickAfter(ms: number): void {
    const click = () => {
      if (this.isCloseing) return;
      App.sound.playEff(SoundIds.anniu_dianji);
      // Each click orders the next, so they sound at 290, 1120 and 1950 ms, and so on until the
      // window closes.
      this.clickAfter(CLICKS.everyMs);
    };
    this.own(ticker.after(ms, click));
  }
}
