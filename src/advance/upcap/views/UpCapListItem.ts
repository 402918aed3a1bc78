/*
 * Shows one way to more power with its icon, stars and description, and a button that leads there.
 * `dataChanged` draws the row; a tap runs `go`, which checks that the way is open, follows its
 * link and then asks the popup to close.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { TaskHelp } from "@/core/links/TaskHelp";
import { IconManager } from "@/core/resources/IconManager";
import { checkIsClose } from "@/core/switches/switchTests";
import { ComConst } from "@/core/utils/ComConst";
import { column, type PartsOf, row, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { litStars } from "@/widgets/numbers/GeneralStarView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, smallButton, spacing } from "@/widgets/theme";
import type { UpCapRow } from "../UpCapGroup";

const STAR_SCALE = 0.65;

const waySkin = skin("UpCapListItem", () => {
  const iconImg = iconView({ width: 72, height: 72 });
  const starView = litStars(STAR_SCALE);
  const descLab = caption();
  const goBtn = smallButton("103");
  const rating = row({ gap: spacing.xs }, bodyText("upcap1", { wordWrap: false }), starView);
  const words = column({ flex: 1, gap: spacing.xs }, rating, descLab);
  return {
    root: row({ height: 82, gap: spacing.md, padding: [0, 8] }, iconImg, words, goBtn),
    parts: { iconImg, starView, descLab, goBtn },
  };
});

/** One way to more power, with the button that leads there. */
export class UpCapListItem extends BaseItemRenderer<UpCapRow, PartsOf<typeof waySkin>> {
  constructor() {
    super(waySkin);
  }

  protected override initEvent(): void {
    // The data is read at the tap and not when the handler is added, so the button follows the row
    // shown at that moment.
    this.onTap(this.parts.goBtn, () => this.data && go(this.data));
  }

  protected override dataChanged({ icon, star, desc = "", optype }: UpCapRow): void {
    const { iconImg, starView, descLab } = this.parts;
    // A single key serves both cases: "a,b" gives a and b, while "a" alone gives a twice.
    const [first = "", afterCharge = first] = icon.split(ComConst.SPL1);
    // The comparison is strict because a row without an `optype` must keep its first icon.
    iconImg.source = IconManager.getResultsOpenIcon(optype === 0 && App.directBuy.isFirstCharge ? afterCharge : first);
    starView.currStar = star;
    descLab.set({ text: desc, visible: desc !== "" });
  }
}

/**
 * Either check can refuse, and the popup then stays open. The activity is tested first, so its tip
 * is shown even if the switch is closed too.
 */
function go({ funnytype, optype, jumpid }: UpCapRow): void {
  if (funnytype && !App.funny.getExistFunnyVoByType(funnytype)) {
    showTip("public250");
    return;
  }
  // An `optype` of 0 or none has no switch to test and passes.
  if (optype && checkIsClose(optype)) return;
  if (jumpid) TaskHelp.skip(jumpid);
  // Reached without a `jumpid` too: the popup closes even when there is no link to follow.
  DispatcherManager.dispatch(GEvent.CLOSE_UPCAPPOP);
}
