import { type DisplayObject, group, skin, timeline, track } from "@/engine";
import { caption, goldPanel, heading, ONE_LINE, popupCloseButton, smallPrimaryButton } from "@/widgets/theme";

export const TIP_WIDTH = 156;

/** The card of a side tip, around a picture of what it offers. */
export function sideTipSkin<Picture extends DisplayObject>(name: string, createPicture: () => Picture) {
  return skin(name, () => {
    const item = createPicture();
    const titleTxt = heading({ ...ONE_LINE, size: 18 });
    const nameTxt = caption(ONE_LINE);
    const confirmBtn = smallPrimaryButton();
    const closeBtn = popupCloseButton({ right: 0, top: -16, scaleX: 0.8, scaleY: 0.8 });
    const card = goldPanel(
      { left: 4, right: 6, padding: [10, 8], gap: 4, touchThrough: false },
      titleTxt,
      item,
      nameTxt,
      confirmBtn,
    );
    const root = group({ width: TIP_WIDTH }, card, closeBtn);
    const showTween = timeline(track(card, (tween) => tween.set({ alpha: 0 }).to({ alpha: 1 }, 200)));
    return { root, parts: { group: card, item, titleTxt, nameTxt, confirmBtn, closeBtn, showTween } };
  });
}
