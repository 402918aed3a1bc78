/*
 * Plays one card of a grade: it zooms in, stays a while, then fades and disposes of itself.
 * `initData` fills the card and starts the entrance, whose end leads to `stay`. The owner has to
 * listen for `complete` to bring on the next card, since this one knows nothing of its successors.
 */
import { App } from "@/core/App";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil, TOP_VIP_GRADE } from "@/core/utils/StringUtil";
import { CENTER, Ease, group, image, type PartsOf, skin, Tween, timeline, track } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { MeanEffect } from "@/widgets/effects/MeanEffect";
import { ONE_LINE, title } from "@/widgets/theme";

const SIZE = { width: 380, height: 420 } as const;
/** A grade that another follows gives way at once. */
const STAYS_MS = { passing: 100, last: 2000 };
const FADE_MS = 200;
/** The light of the super grades, over the card. */
const SHEEN = { x: 98, y: 78, scaleX: 2, scaleY: 3.1, includeInLayout: false };

const itemSkin = skin("VipUpTipItem", () => {
  const honours = image("vipup_json.vip_up_honours_png", CENTER);
  const cardImg = image({ ...CENTER, verticalCenter: -10, width: 180, height: 240 });
  const gradeTxt = title({ ...ONE_LINE, horizontalCenter: 0, bottom: 0, width: 240, size: 48 });
  const content = group({ ...CENTER, ...SIZE }, honours, cardImg, gradeTxt);
  const show_mc = timeline(
    track(content, (tween) => tween.set({ zoom: 0.3, alpha: 0 }).to({ zoom: 1, alpha: 1 }, 320, Ease.backOut)),
  );
  return { root: group({ ...CENTER, ...SIZE }, content), parts: { cardImg, gradeTxt, show_mc } };
});

/** One grade that the player has risen to. It emits `complete` when it makes way. */
export class VipUpTipItem extends BaseUI<PartsOf<typeof itemSkin>> {
  constructor(
    private readonly kind: number,
    private readonly grade: number,
  ) {
    super("VipUpTipItem", itemSkin);
  }

  protected override initData(): void {
    const { cardImg, gradeTxt, show_mc } = this.parts;
    const isSuper = this.grade > TOP_VIP_GRADE;
    // The kind matters for the ordinary grades alone; the super ones share a single picture.
    cardImg.source = isSuper ? "vipup_json.vip_up_super_png" : `activedpop_json.actived_type_${this.kind}_png`;
    gradeTxt.text = StringUtil.getVipStr(this.grade);
    if (isSuper) this.addChild(new MeanEffect().set(SHEEN)).start(EffectData.UI_SVIP);
    // The listener is attached before the timeline starts, so that its end can't be missed.
    show_mc.once("complete", () => this.stay());
    show_mc.play();
  }

  private stay(): void {
    // Index 0 places the glow behind the card.
    this.addChildAt(App.uiEffFactory.getMovieEffect().set({ x: SIZE.width / 2, y: SIZE.height / 2 }), 0).play(
      EffectData.js_guang,
    );
    // For a rise from grade 3 to 5, the card of 4 stays 100 ms and that of 5 stays 2000 ms.
    const ms = App.vip.svipGrade > this.grade ? STAYS_MS.passing : STAYS_MS.last;
    // `complete` goes out before the fade, so the next card comes in while this one still
    // disappears. Disposal comes last, or the fade would be cut off.
    Tween.get(this)
      .wait(ms)
      .call(() => this.emit("complete"))
      .to({ alpha: 0 }, FADE_MS)
      .call(() => this.dispose());
  }
}
