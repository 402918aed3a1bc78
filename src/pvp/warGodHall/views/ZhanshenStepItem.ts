/*
 * Draws one position of a hall and opens its seats on a tap. A position with a single seat shows
 * its holder, and one with several shows how many of them are held. The row's data is just the
 * hall and the position, so dataChanged reads holders, places and counts from App.zhanshen and the
 * rules at each redraw. HALL_EVENTS trigger those redraws. The last row also reports itself to the
 * guide.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GuideView } from "@/core/guide/GuideView";
import { Language } from "@/core/text/Language";
import { column, type DisplayObject, group, image, type PartsOf, skin } from "@/engine";
import { powerText } from "@/social/people/powerText";
import { headView } from "@/widgets/names/BaseHeadView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, colors, gainText, ONE_LINE, redDot, rowPlate, spacing, themeImage } from "@/widgets/theme";
import { hallArt } from "../hallArt";
import type { Hall } from "../protocol";
import { HALL_EVENTS, isSeatFree, weekSecond } from "../redPoints";
import { isHeld, isSeatShut, seatCounts, stepOf } from "../rules";

/**
 * Types the guide report of this screen, so that the execute call in dataChanged must pass step 1
 * and a display object.
 */
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.WarGod]: [step: 1, lowest: DisplayObject];
  }
}

/**
 * Full size of the head in the first position; the others are scaled by OTHERS, which makes 60 ×
 * 0.85 = 51.
 */
const HEAD = 60;
/** Only the first position shows its holder at full size. */
const OTHERS = 0.85;

const stepSkin = skin("ZhanshenStepItem", () => {
  const stepImg = image("", { width: 68, height: 68 });
  const nameImg = image("", { height: 30 });
  const ownTxt = gainText("zhanshenhall_own", ONE_LINE);
  const holderTxt = bodyText({ ...ONE_LINE, bold: true, maxWidth: 190 });
  const capTxt = caption({ ...ONE_LINE, textColor: colors.textGold });
  const head = headView({ size: HEAD });
  const addImg = themeImage("round_plus", { width: 44, height: 44 });
  const redPointImg = redDot({ right: 2, top: 2 });
  const plate = rowPlate(
    { left: 0, right: 0, gap: spacing.sm, padding: [spacing.sm, spacing.md] },
    stepImg,
    column({ gap: 2, flex: 1, align: "start" }, nameImg, ownTxt),
    column({ gap: 2, align: "end" }, holderTxt, capTxt),
    head,
    addImg,
  );
  const root = group({ touchThrough: false }, plate, redPointImg);
  return { root, parts: { stepImg, nameImg, ownTxt, holderTxt, capTxt, head, addImg, redPointImg } };
});

export interface HallPosition {
  hall: Hall;
  position: number;
}

/** A position of a hall: whoever holds its seat, or how many hold its seats. */
export class ZhanshenStepItem extends BaseItemRenderer<HallPosition, PartsOf<typeof stepSkin>> {
  constructor() {
    super(stepSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, this.openSeats);
    this.refreshOn(HALL_EVENTS);
  }

  protected override dataChanged({ hall, position }: HallPosition): void {
    const { stepImg, nameImg, ownTxt, holderTxt, capTxt, head, addImg, redPointImg } = this.parts;
    const [first] = App.zhanshen.getIndexChallengeList(position, hall);
    // Positions start at 1, hence the minus one. A position outside the table is treated as having
    // a single seat.
    const count = seatCounts()[position - 1] ?? 1;
    // A holder is set for single seats alone. Where there are several seats it stays undefined
    // even if the first is taken, which hides the head and the power below.
    const holder = count === 1 && first && isHeld(first) ? first : undefined;
    stepImg.source = hallArt.step(hall, stepOf(hall, position));
    nameImg.source = hallArt.name(hall, position);
    ownTxt.visible = App.zhanshen.state.places[hall] === position;
    head.visible = holder !== undefined;
    // The plus marks a vacant single seat. A position with several seats shows neither head nor
    // plus, just the count.
    addImg.visible = count === 1 && !holder;
    // Without a holder the head keeps its last player, which does not show because the head is
    // hidden.
    if (holder) head.player = holder;
    const scale = position === 1 ? 1 : OTHERS;
    head.set({ scaleX: scale, scaleY: scale });
    // With 3 seats of which 2 are held, the text is built from 2 and 3. A single seat shows its
    // holder's name, or the rank10 text when it is vacant.
    holderTxt.text =
      count > 1
        ? Language.getString("zhanshenhall_held", App.zhanshen.getIndexPlayerNum(position, hall), count)
        : (holder?.name ?? Language.getString("rank10"));
    capTxt.set({ text: powerText(holder?.cap ?? 0), visible: holder !== undefined });
    redPointImg.visible = isSeatFree(hall, position);
    // The guide needs the lowest row, and the one whose position equals the number of positions is
    // the last. The call repeats whenever that row is redrawn.
    if (position === seatCounts().length) App.guide.execute(GuideView.WarGod, 1, this);
  }

  private openSeats(): void {
    if (!this.data) return;
    const { hall, position } = this.data;
    // The week second is read at the tap and not when the row was drawn, so a seat that has shut
    // since then is still refused.
    if (isSeatShut(hall, position, weekSecond())) showTip("fengshen_6");
    else void App.ui.showPopup("ZhanshenFightPop", hall, position);
  }
}
