/*
 * Draws one part of a line and answers taps on it, for the step page and the upgrade page alike.
 * The slot type decides which grade is shown, what lights the red dot and which popup opens. State
 * comes from the `SuitLine` at each update; the tile itself remembers only the grade it last
 * showed, to notice a rise.
 */
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { pieceId } from "@/core/goods/goodsKinds";
import { Language } from "@/core/text/Language";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { LINE_EVENTS } from "../../redPoints";
import { gradeOf } from "../../SuitOwner";
import { SuitTile } from "../../views/SuitTile";
import type { LinePart, SuitLine } from "../SuitLine";
import { LuohouUpGradePop, LuohouUpStepTips } from "./LuohouUpGradePop";
import { screenOf } from "./screenOf";

export const SlotType = { Step: 1, Upgrade: 2 } as const;

const PARTS_PER_SIDE = 5;

/** One part of a line. A tap puts on a better piece if there is one to wear, and else tells of the part. */
export class LuohouGirdItem extends SuitTile {
  private readonly guard = new TapGuard();
  private shownGrade: number | undefined;

  constructor(
    private readonly suit: SuitLine,
    private readonly part: LinePart,
    private readonly type: number,
  ) {
    // Places count from 1: part 5 is the last on side 0, at position 4, and part 6 the first on
    // side 1, at position 0.
    super("LuohouGirdItem", part.index > PARTS_PER_SIDE ? 1 : 0, (part.index - 1) % PARTS_PER_SIDE);
    this.name = `part${part.index}`;
  }

  protected override initEvent(): void {
    this.onTap(this, this.open);
    this.refreshOn(LINE_EVENTS, this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { item, gradeTxt, redPointImg } = this.parts;
    const { suit, part } = this;
    const worn = suit.wornPiece(part.partType);
    const isUpgrade = this.type === SlotType.Upgrade;
    const grade = isUpgrade ? suit.getNGSuitItemGrade(part) : gradeOf(worn);
    // An empty part shows the grade 1 piece of its type in grey.
    item.set({ data: new GoodsInfo(worn?.tid ?? pieceId(part.partType, 1), 1), gray: !worn });
    gradeTxt.text = grade > 0 ? Language.getString(isUpgrade ? "skilldesc104" : "public090", grade) : "";
    redPointImg.visible = isUpgrade ? suit.canUpgrade(part) : suit.betterPiece(part.partType) !== undefined;
    // On the first update nothing has been shown yet, so the grade is compared with itself and
    // nothing plays. A later step from 3 to 4 does play, and a fall does not.
    if (grade > (this.shownGrade ?? grade)) this.playActivation();
    this.shownGrade = grade;
  }

  private open(): void {
    const { suit, part } = this;
    const isUpgrade = this.type === SlotType.Upgrade;
    const worn = suit.wornPiece(part.partType);
    const better = suit.betterPiece(part.partType);
    // On the upgrade page a worn part goes to its popup even if a better spare exists; an empty
    // part gets the spare first, as only a worn part can be upgraded.
    if (better && !(isUpgrade && worn)) {
      // The guard is asked inside the branch, so a refused tap does nothing instead of falling
      // through to a popup.
      if (this.guard.accept()) GoodsMsgProxy.movieItem(better.btype, suit.wornBag, better.id);
    } else if (worn)
      App.ui.popup(screenOf(suit.line), isUpgrade ? LuohouUpGradePop : LuohouUpStepTips, null, part, suit);
    else OutputAlert.show(pieceId(part.partType, 1), 1);
  }
}
