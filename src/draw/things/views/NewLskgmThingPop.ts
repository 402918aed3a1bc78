/*
 * Takes one opening of a box from the choice to the prize. Ticked goods gather in
 * App.lottery.selectedArr and appear on the wheel, and a full choice is sent once the session has
 * begun. The answer comes back by event and is held in the result field while the pointer turns,
 * then shown and cleared. A busy session or a held result locks both the button and the list.
 * Closing the pop empties the choice and shows a held prize.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { boxPrizes } from "@/draw/shared/boxPrizes";
import { DrawSession } from "@/draw/shared/DrawSession";
import { showWaitingPrizes } from "@/draw/shared/drawPages";
import { parsePrize } from "@/draw/shared/prizes";
import type { DrawResult } from "@/draw/shared/protocol";
import { CENTER, Ease, group, image, type PartsOf, scroller, skin, Tween, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { costLine } from "@/widgets/kit/CostLine";
import { caption, footer, insetPanel, primaryButton, spacing } from "@/widgets/theme";
import { type BoxHall, BoxHalls, CHOICES } from "../protocol";
import { boxCost, boxGoods, isFullChoice, openingsLeft } from "../rules";
import { ThingMsgProxy } from "../ThingMsgProxy";
import { LskgmBoxSelItem } from "./LskgmBoxSelItem";
import { LskgmThingGoodItem } from "./LskgmThingGoodItem";

const WHEEL = { side: 262, radius: 92, cell: 78 };
const SPIN = { turns: 4, ms: 2600 };
const FULL_TURN = 360;
const ADMIRE_MS = 900;

const popSkin = skin("NewLskgmThingPop", () => {
  const cells = Array.from({ length: CHOICES }, (_, index) => {
    const angle = (index * FULL_TURN) / CHOICES;
    const radians = (angle * Math.PI) / 180;
    const corner = (WHEEL.side - WHEEL.cell) / 2;
    // Angles run clockwise from the top, hence the sine for x and the subtracted cosine for y. The
    // corner is (262 - 78) / 2 = 92, so the first cell lies at x 92, y 0 and the second, at 90
    // degrees, at x 184, y 92.
    const [x, y] = [corner + WHEEL.radius * Math.sin(radians), corner - WHEEL.radius * Math.cos(radians)];
    return new LskgmThingGoodItem().set({ angle, x, y });
  });
  const pointerImg = image({
    source: "lskgmbox_json.lskgmbox_pointer_png",
    ...CENTER,
    width: 40,
    height: 100,
    anchorOffsetX: 20,
    anchorOffsetY: 50,
  });
  const wheel = group({ width: WHEEL.side, height: WHEEL.side, alignSelf: "center" }, ...cells, pointerImg);
  const choiceTxt = caption({ textAlign: "center" });
  const selList = tileList({ renderer: LskgmBoxSelItem, columns: 5, gap: 2, justify: "center" });
  const cost = costLine();
  const openBtn = primaryButton("lottery_box_open");
  const frameGroup = popGroup(
    "lottery_boxes",
    { width: 500 },
    wheel,
    choiceTxt,
    insetPanel({ padding: spacing.sm }, scroller({ maxHeight: 250 }, selList)),
    cost,
    footer(openBtn),
  );
  return { root: frameGroup, parts: { frameGroup, cells, pointerImg, choiceTxt, selList, cost, openBtn } };
});

/** The player puts goods of a box on a wheel, and the pointer picks one. */
export class NewLskgmThingPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  private readonly session: DrawSession;
  private template: GiftPackTemp | undefined;
  /** What the wheel is about to stop at. */
  private result: DrawResult | undefined;

  constructor(
    id = "NewLskgmThingPop",
    private readonly hall: BoxHall = BoxHalls.draws,
  ) {
    super(id, popSkin);
    this.session = new DrawSession(this, hall.source, () => this.updateButton());
  }

  /**
   * This has to come before initData, which fills the pop from the template. The choice lives in
   * App.lottery and not in the pop, so it is emptied here lest ticks from another box carry over.
   */
  override preData(box: GiftPackTemp): void {
    this.template = box;
    App.lottery.selectedArr = [];
  }

  protected override initEvent(): void {
    this.parts.cost.bind(this.parts.openBtn, () => this.open());
    // A new choice changes the cells, and a coin update may change the openings left, so both
    // events redraw the same parts.
    this.refreshOn([GEvent.LSKGM_BOX_CHOICE, GEvent.LOTTERY_COIN_UPDATE], this.updateChoice);
    this.addGevent(GEvent.LOTTERY_SKGM_GOODS, this.showResult);
  }

  protected override initData(): void {
    // They were won on a wheel that is gone, and would pass for the next prize.
    showWaitingPrizes(this.hall.source);
    if (!this.template) return;
    this.title = this.template.name ?? "";
    this.parts.selList.items = boxGoods(this.template).map((goods) => ({ info: GoodsInfo.of(goods), max: CHOICES }));
    this.updateChoice();
  }

  protected override removeEvent(): void {
    App.lottery.selectedArr = [];
    // After a finished round the result is already cleared and this does nothing, so a prize is
    // not shown twice.
    this.present();
  }

  /** Whether the box may be opened once more today. */
  private get canOpen(): boolean {
    const { template: box } = this;
    // With a p1 of 3 and two openings today one is left; after the third the box is done until the
    // count falls again.
    return box !== undefined && openingsLeft(box, App.lottery.getLotteryDailyCnt(box.tid)) > 0;
  }

  private updateChoice(): void {
    const { selectedArr } = App.lottery;
    const { cells, choiceTxt, cost } = this.parts;
    // Places beyond the choice receive undefined and are emptied: with two goods ticked, the third
    // and fourth cells are cleared.
    for (const [index, cell] of cells.entries()) cell.goods = selectedArr[index];
    choiceTxt.text = this.canOpen
      ? Language.getString("lottery_box_choice", selectedArr.length, CHOICES)
      : Language.getString("lottery_box_done");
    cost.cost = this.canOpen && this.template ? boxCost(this.template) : undefined;
  }

  private updateButton(): void {
    // The list is locked along with the button because showResult looks the prize up in the
    // choice. Were the ticks changed between the request and the answer, the pointer could stop at
    // the wrong cell.
    const isFree = !this.session.busy && !this.result;
    this.parts.openBtn.touchEnabled = isFree;
    this.parts.selList.touchChildren = isFree;
  }

  private open(): void {
    const { template: box } = this;
    const { selectedArr } = App.lottery;
    if (!box || this.result) return;
    // The choice is checked before the session begins, so a refused choice leaves no session open.
    // The request goes out only if begin agrees.
    if (!isFullChoice(box, selectedArr)) showTip("lottery_box_choose", CHOICES);
    else if (this.session.begin()) ThingMsgProxy.openBox(box.tid, selectedArr);
  }

  private showResult(): void {
    const result = App.lottery.takeResult(this.hall.source);
    const won = result && parsePrize(result.i[0] ?? "");
    // The event does not say which hall it is for. Without a prize for this hall's source the
    // session and the wheel stay as they are.
    if (!won) return;
    this.session.answered();
    this.result = result;
    this.updateButton();
    // The cells stand in the order of the choice, so the index of the won goods is also that of
    // its cell. If it is not among them there is no cell, and the pointer stops at the top without
    // a burst.
    const cell = this.parts.cells[App.lottery.selectedArr.indexOf(won.tid)];
    const { pointerImg } = this.parts;
    const rotation = SPIN.turns * FULL_TURN + (cell?.angle ?? 0);
    // The pointer is first brought back within one turn, which looks the same. After a stop at 4 *
    // 360 + 90 = 1530 it starts again from 90; left at 1530, a second win in the same cell would
    // give it nothing to turn.
    Tween.get(pointerImg.set({ rotation: pointerImg.rotation % FULL_TURN }), { onChange: () => this.light() })
      .to({ rotation }, SPIN.ms, Ease.cubicOut)
      .call(() => {
        cell?.winning();
        // The burst stays in view for 900 ms before the prize is presented.
        ClockManager.setTimeout(this.reward, this, ADMIRE_MS);
      });
  }

  private light(): void {
    for (const cell of this.parts.cells) cell.updateAngle(this.parts.pointerImg.rotation);
  }

  /** Whoever closes the pop while the wheel turns sees the prize at once. */
  private present(): void {
    if (!this.result) return;
    boxPrizes(this.result);
    this.result = undefined;
  }

  /**
   * The order matters: present clears the result and the session ends before updateButton looks at
   * both, so the button and the list come free for the next round.
   */
  private reward(): void {
    for (const cell of this.parts.cells) cell.lit = false;
    this.present();
    this.session.end();
    this.updateButton();
  }
}
