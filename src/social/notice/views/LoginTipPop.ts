/*
 * Shows who has come online and how strong they are, on a small plate near the top. Nothing is
 * handed to preData, because initData reads the notice from App.logTip, which the proxy fills
 * before it opens the tip. One tween carries the tip from its entry to its disposal, unless
 * another LOGIN_NOTICE ends it sooner.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, Ease, type PartsOf, skin, Tween } from "@/engine";
import { escapeMarkup } from "@/engine/text/markup";
import { headView } from "@/widgets/names/BaseHeadView";
import { bodyText, caption, rowPlate, spacing } from "@/widgets/theme";

/** Over the header's name and power, so that it hides nothing that the player is reading or about to tap. */
const PLACE = { left: 86, top: 4 } as const;
const WIDTH = 304;
const STAYS_MS = 4000;
const SLIDE = { ms: 300, distance: 60 };

const loginTipSkin = skin("LoginTipPop", () => {
  const head = headView({ size: 56 });
  // A long name shrinks to stay on one line instead of making the plate taller.
  const nameTxt = bodyText({ overflow: "shrink", wordWrap: false });
  const powerTxt = caption();
  const root = rowPlate({ width: WIDTH }, head, column({ flex: 1, gap: spacing.xs }, nameTxt, powerTxt));
  return { root, parts: { head, nameTxt, powerTxt } };
});

/** Slides in over the game, takes no touches, and goes by itself. */
export class LoginTipPop extends BaseUI<PartsOf<typeof loginTipSkin>> {
  constructor() {
    super("LoginTipPop", loginTipSkin);
    this.set({ touchEnabled: false, touchChildren: false, ...PLACE });
  }

  preData(): void {}

  show(): void {
    App.layer.addToLayer(this, Layer.Top);
    // It starts unseen and 60 above its place, arrives after 300 ms, waits 4000 and fades for 300,
    // so it is gone after 4600 ms.
    Tween.get(this)
      .set({ alpha: 0, shiftY: -SLIDE.distance })
      .to({ alpha: 1, shiftY: 0 }, SLIDE.ms, Ease.quadOut)
      .wait(STAYS_MS)
      .to({ alpha: 0 }, SLIDE.ms)
      .call(this.dispose, this);
  }

  protected override initEvent(): void {
    // A newer notice takes its place.
    this.addGevent(GEvent.LOGIN_NOTICE, () => this.dispose());
  }

  protected override initData(): void {
    const { dalaoLogTip } = App.logTip;
    // The record starts out as an empty object, so both fields need a fallback.
    const { name = "", cap = 0 } = dalaoLogTip;
    this.parts.head.player = dalaoLogTip;
    // The line is rich text, so an unescaped name could bring in markup of its own.
    this.parts.nameTxt.richText = Language.getString("login_tip", escapeMarkup(name));
    this.parts.powerTxt.richText = Language.getString("public018", StringUtil.formatNumber_4(cap));
  }
}
