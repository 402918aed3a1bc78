/*
 * Shows a sample purchase dialog over a darkened backdrop, with a button that brings it back once
 * it is closed. The skin builds the tree and hands the pieces that react to the component, which
 * wires them up in childrenCreated. Quantity changes pass through step, which rewrites the total,
 * while opening and closing pass through showDialog. The buy button closes the dialog just as
 * cancelling does, with no purchase made.
 */
import { CENTER, Component, column, Ease, FILL, group, type PartsOf, rect, row, skin, timeline, track } from "@/engine";
import {
  bodyText,
  caption,
  checkBox,
  footer,
  heading,
  insetPanel,
  minusButton,
  plusButton,
  popupCloseButton,
  popupPanel,
  popupTitle,
  primaryButton,
  qualityColor,
  quietButton,
  slider,
} from "@/widgets/theme";
import { defineGalleryPage } from "../GalleryPage";
import { sampleGoods } from "../samples";

const PRICE = 20;
const QUALITY = 5;

const purchaseSkin = skin("PurchaseSample", () => {
  const count = slider({ flex: 1, minimum: 1, maximum: 20, value: 5 });
  const fewer = minusButton();
  const more = plusButton();
  const total = bodyText({ textAlign: "center" });
  const closeBtn = popupCloseButton();
  const cancelBtn = quietButton({ label: "取消" });
  const buyBtn = primaryButton({ label: "购买" });
  // Starts hidden because the dialog starts open; showDialog then keeps exactly one of the two
  // visible.
  const reopenBtn = primaryButton({ ...CENTER, label: "打开弹窗", visible: false });
  const dialog = group(
    FILL,
    rect({ ...FILL, fillAlpha: 0.55 }),
    popupPanel(
      { ...CENTER, title: popupTitle("gallery_popup"), close: closeBtn },
      row(
        { gap: 16 },
        sampleGoods(0, QUALITY),
        column(
          { flex: 1, gap: 6 },
          heading({ text: "青霜剑", size: 24, textColor: qualityColor(QUALITY) }),
          caption({ text: "寒潭玄铁所铸，剑锋过处凝水成霜。" }),
        ),
      ),
      insetPanel(row({ gap: 6 }, fewer, count, more), total),
      checkBox({ label: "本次登录不再提示" }),
      footer(cancelBtn, buyBtn),
    ),
  );
  // Sets alpha to 0 before fading to 1, so a replay starts from transparent and not from the full
  // alpha the last one left.
  const appear = timeline(track(dialog, (tween) => tween.set({ alpha: 0 }).to({ alpha: 1 }, 180, Ease.quadOut)));
  const parts = { count, fewer, more, total, closeBtn, cancelBtn, buyBtn, reopenBtn, dialog, appear };
  return { root: group(FILL, reopenBtn, dialog), parts };
});

class PurchaseSample extends Component<PartsOf<typeof purchaseSkin>> {
  protected override childrenCreated(): void {
    const { count, fewer, more, closeBtn, cancelBtn, buyBtn, reopenBtn } = this.parts;
    // A step of 0 leaves the count as the slider has it and just rewrites the total.
    count.on("change", () => this.step(0));
    fewer.on("tap", () => this.step(-1));
    more.on("tap", () => this.step(1));
    for (const button of [closeBtn, cancelBtn, buyBtn]) button.on("tap", () => this.showDialog(false));
    reopenBtn.on("tap", () => this.showDialog(true));
    this.step(0);
  }

  private step(by: number): void {
    const { count, total } = this.parts;
    count.value += by;
    // Reads the count back from the slider, so the words and the sum agree with it: 5 pieces at 20
    // come to 100.
    total.richText = `购买${count.value}件，共<font color=#ffe241>${count.value * PRICE}</font>仙玉`;
  }

  private showDialog(shown: boolean): void {
    const { dialog, reopenBtn, appear } = this.parts;
    dialog.visible = shown;
    reopenBtn.visible = !shown;
    if (shown) appear.play();
  }
}

export default defineGalleryPage({ title: "弹窗", order: 6, build: () => new PurchaseSample(purchaseSkin) });
