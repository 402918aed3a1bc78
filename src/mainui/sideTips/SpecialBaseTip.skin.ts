import { column, type DisplayObject, group, row, skin, timeline, track } from "@/engine";
import { goldPanel, heading, ONE_LINE, outlinedText, popupCloseButton, smallPrimaryButton } from "@/widgets/theme";
import { barMetrics } from "../barMetrics";

/** The side of the picture of what a tip offers. */
export const PICTURE_SIZE = 56;
const COLUMN_WIDTH = 74;
/** Ends left of the close button. */
const TITLE = { ...ONE_LINE, alignSelf: "start", size: 16, maxWidth: 112 } as const;

/** The card of a side tip, around a picture of what it offers. It is low enough to end above the skill buttons. */
export function sideTipSkin<Picture extends DisplayObject>(name: string, createPicture: () => Picture) {
  return skin(name, () => {
    const item = createPicture();
    const titleTxt = heading(TITLE);
    const nameTxt = outlinedText({ ...ONE_LINE, size: 14 });
    const confirmBtn = smallPrimaryButton({ width: COLUMN_WIDTH, height: 36 });
    const closeBtn = popupCloseButton({ right: 2, top: -4, scaleX: 0.7, scaleY: 0.7 });
    const card = goldPanel(
      { left: 0, right: 0, padding: 7, gap: 2, touchThrough: false },
      titleTxt,
      row({ gap: 6 }, item, column({ width: COLUMN_WIDTH, gap: 2 }, nameTxt, confirmBtn)),
    );
    const root = group({ width: barMetrics.sideTip.width }, card, closeBtn);
    const showTween = timeline(track(card, (tween) => tween.set({ alpha: 0 }).to({ alpha: 1 }, 200)));
    return { root, parts: { group: card, item, titleTxt, nameTxt, confirmBtn, closeBtn, showTween } };
  });
}
