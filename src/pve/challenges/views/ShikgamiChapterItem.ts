/*
 * Draws one chapter in the chapter list as a guard's head with a name below, and lock, tick and
 * red dot laid over it. The skin handles the selection frame through its state, while
 * dataChanged() sets everything that depends on the chapter.
 */
import { IconManager } from "@/core/resources/IconManager";
import { alter, CENTER, column, group, image, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, lock, ONE_LINE, redDot, slotHighlight, spacing, tick } from "@/widgets/theme";
import { guardNumber, guardOf } from "../../modes/floors/rules";
import type { Chapter } from "../chapters";
import { canKnockOutNext, hasReward } from "../redPoints";

const HEAD = { width: 62, height: 62 };

const chapterItemSkin = skin("ShikgamiChapterItem", () => {
  const headImg = image("", HEAD);
  // Left out of the parts because only the selected state changes it.
  const frameImg = slotHighlight({ ...CENTER, width: 72, height: 72, visible: false });
  const maskImg = lock(CENTER);
  const doneImg = tick({ right: -4, bottom: -4 });
  const dotImg = redDot();
  const nameTxt = caption(ONE_LINE);
  return {
    root: column(
      { gap: spacing.xs, align: "center", width: 82 },
      group(HEAD, headImg, frameImg, maskImg, doneImg, dotImg),
      nameTxt,
    ),
    parts: { headImg, maskImg, doneImg, dotImg, nameTxt },
    states: { selected: [alter(frameImg, { visible: true })] },
  };
});

/** A chapter by its last guard: locked, under way or done. */
export class ShikgamiChapterItem extends BaseItemRenderer<Chapter, PartsOf<typeof chapterItemSkin>> {
  constructor() {
    super(chapterItemSkin);
  }

  protected override dataChanged(chapter: Chapter): void {
    const { headImg, maskImg, doneImg, dotImg, nameTxt } = this.parts;
    const { camp, cleared, top, isOpen } = chapter;
    // Taken from the top floor, so the portrait stays the same as the player climbs. Head 1 is
    // used if no guard is found.
    headImg.source = IconManager.getBossHeadIconById(guardOf(guardNumber(camp, top))?.head ?? 1);
    headImg.alpha = isOpen ? 1 : 0.4;
    maskImg.visible = !isOpen;
    doneImg.visible = cleared >= top;
    // One dot for two reasons: a reward to claim, or a next floor that can be knocked out.
    dotImg.visible = hasReward(chapter) || canKnockOutNext(chapter);
    nameTxt.text = camp.name;
  }
}
