/*
 * Plays a victory animation in two halves around the opening of the result. `show` starts the
 * first half; its end, or the time limit, leads to `proceed`, which opens the result and starts
 * the second half, whose end disposes the banner. `openResult` is also the state: it is set until
 * the result has been opened and undefined afterwards.
 */
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, escapeMarkup, group, type PartsOf, skin, ticker } from "@/engine";
import { BonesData } from "@/widgets/bones/BonesData";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { banner, bodyText, ONE_LINE } from "@/widgets/theme";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";

const LONGEST_MS = 3000;

const victorySkin = skin("VictoryBanner", () => {
  const bones = new BonesDisplay(IconManager.getBonesByName(BonesData.PVP_RESULT)).set({ x: 200, y: 150 });
  const msgTxt = bodyText({ ...ONE_LINE });
  const msg = banner({ height: 40, horizontalCenter: 0, bottom: 0 }, msgTxt);
  return {
    root: group({ ...CENTER, verticalCenter: -120, width: 400, height: 330 }, bones, msg),
    parts: { bones, msg, msgTxt },
  };
});

/** The player has beaten another's copy. The result follows, and the sign of victory dissolves above it. */
export class VictoryBanner extends BaseUI<PartsOf<typeof victorySkin>> {
  constructor(private openResult: (() => void) | undefined) {
    super("VictoryBanner", victorySkin);
    // Lets taps through to the result, over which the banner lies in its second half.
    this.set({ touchEnabled: false, touchChildren: false });
  }

  show(opponent: string): void {
    const { bones, msgTxt } = this.parts;
    msgTxt.richText = Language.getString("map34", escapeMarkup(opponent));
    App.layer.addToLayer(this, Layer.Frames);
    bones.on("complete", this.proceed, this);
    bones.play(AvatarConsts.ACTION_STAND, 1);
    // Without the test, a timer that fires during the second half would call `proceed` again and
    // cut the animation short.
    this.own(ticker.after(LONGEST_MS, () => this.openResult && this.proceed()));
  }

  private proceed(): void {
    const { bones, msg } = this.parts;
    if (!this.openResult) {
      this.dispose();
      return;
    }
    this.openResult();
    // Cleared so that the next "complete" disposes the banner instead of opening the result twice.
    this.openResult = undefined;
    msg.visible = false;
    bones.play(AvatarConsts.ACTION_SHOW, 1);
    App.layer.addToLayer(this, Layer.Top);
  }
}
