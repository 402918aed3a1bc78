/*
 * Shows one wheel of prizes at a time and sends both requests it can make: a draw, or the move to
 * the next wheel. `updateView` redraws cells, counter, buttons and tasks from the activity, where
 * `p1` is the present wheel, `p2` the draws left and `p3` the number of wheels. A tap goes through
 * `draw`, which gives the reason when none is possible and otherwise starts the `PrizeRun`. The
 * run finds the cell through `cellOf` and turns the pointer through `point`, so cells, prizes and
 * pointer steps share one index.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Language } from "@/core/text/Language";
import { GMath2 } from "@/core/utils/GMath2";
import { LuckyDrawItem } from "@/draw/lucky/views/LuckyDrawItem";
import { CENTER, group, image, list, type PartsOf, row, scroller, skin, spacer, Tween } from "@/engine";
import { AvatarRotateEffView } from "@/widgets/effects/AvatarRotateEffView";
import { scenicPage } from "@/widgets/frame/scenicPage";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bodyText, glow, pill, primaryButton, RED_DOT, secondaryButton, spacing } from "@/widgets/theme";
import { DeedItem } from "../../deeds/DeedItem";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { FunnyMsgProxy } from "../../model/FunnyMsgProxy";
import type { FunnyVo } from "../../model/FunnyVo";
import { isClaimedOut } from "../../model/rules";
import { PrizeRun } from "../../prizes/PrizeRun";
import { placeOfPrize, showTiers } from "../../prizes/tierCells";
import { showTimeLeft } from "../../tiers/showTimeLeft";
import { ActivityView } from "../../tiers/views/ActivityView";
import { PRIZES_PER_WHEEL, TREASURES, TreasureOp, wheelOf } from "../rules";

const CELL = 84;
const WHEEL = { side: 384, radius: 150 };
const FULL_TURN = 360;
/**
 * Degrees between neighbouring prizes. The cells are laid out and the pointer is turned by this
 * same step, so both must keep using it.
 */
const STEP = FULL_TURN / PRIZES_PER_WHEEL;
const POINTER = { width: 48, height: 120 };
/** At least three and a half seconds. */
const LAPS = 4;
/** The `p2` of a prize that carries a tag. */
const RARE = 1;

const viewSkin = skin("UniTreasureView", () => {
  const middle = WHEEL.side / 2;
  const cells = Array.from({ length: PRIZES_PER_WHEEL }, (_, index) => {
    // Cells are placed by their top left corner, so half a cell comes off the middle: 192 - 42 =
    // 150. With a radius of 150 the corners run from 0 to 300, and 300 + 84 just fills the side of
    // 384.
    const corner = middle - CELL / 2;
    // The first prize lies at the top.
    return new LuckyDrawItem().set(GMath2.getCirclePos2(corner, corner, WHEEL.radius, STEP * index - 90));
  });
  const arrowImg = image({
    source: "unitreasure_json.ut_pointer_png",
    ...POINTER,
    x: middle,
    y: middle,
    anchorOffsetX: POINTER.width / 2,
    anchorOffsetY: POINTER.height / 2,
  });
  const wheel = group(
    { width: WHEEL.side, height: WHEEL.side, alignSelf: "center" },
    glow({ x: 0, y: 0, width: WHEEL.side, height: WHEEL.side }),
    new AvatarRotateEffView().set(CENTER),
    ...cells,
    arrowImg,
  );
  const timeLab = countdown("time_left", { endedKey: "public035" });
  const countLab = bodyText();
  const sureBtn = primaryButton("treasure_draw");
  const refreshBtn = secondaryButton("treasure_next");
  const taskGroup = list({ renderer: DeedItem, gap: spacing.sm });
  const root = scenicPage(
    "star_wheel",
    row({ height: 30 }, countLab, spacer(), pill(timeLab)),
    wheel,
    row({ justify: "center" }, sureBtn, refreshBtn),
    scroller({ flex: 1 }, taskGroup),
  );
  return { root, parts: { cells, arrowImg, timeLab, countLab, sureBtn, refreshBtn, taskGroup } };
});

/** A wheel of prizes, each won once, and the tasks that earn its draws. Behind the last prize waits the next wheel. */
export class UniTreasureView extends ActivityView<PartsOf<typeof viewSkin>> {
  private run: PrizeRun | undefined;

  constructor() {
    super("UniTreasureView", viewSkin);
  }

  protected override initEvent(): void {
    const { sureBtn, refreshBtn } = this.parts;
    this.onTap(sureBtn, this.draw);
    // `updateView` disables the button when no draw is possible. The event leads to `draw` as
    // well, so that the player is told why.
    this.addEnginEvent(sureBtn, "refused", this.draw);
    this.onTap(refreshBtn, () => {
      const [first] = this.prizes;
      // The id of the wheel's first prize goes with both requests. The `op` is what tells this one
      // from a draw.
      if (first) FunnyMsgProxy.sendReceiveReward(first.id, null, { op: TreasureOp.NextWheel });
    });
  }

  protected updateView(activity: FunnyVo): void {
    const { cells, timeLab, countLab, sureBtn, refreshBtn, taskGroup } = this.parts;
    this.run ??= this.startRun(activity);
    // During a run the old state stays on show; otherwise a cell would look claimed before the
    // pointer has reached it.
    if (this.run.busy) return;
    const { p1: wheel, p2: drawsLeft, p3: wheels } = activity;
    // This is also true when no prize is listed for the wheel, as `every` holds for an empty list.
    const isEmpty = this.prizes.every(isClaimedOut);
    showTiers(cells, this.prizes);
    // Set to false as well as true, since the same cells are used again for the next wheel.
    for (const [index, cell] of cells.entries()) cell.rare = this.prizes[index]?.getConditionInfo()?.p2 === RARE;
    showTimeLeft(timeLab, activity);
    const isLast = wheel >= wheels;
    countLab.richText =
      isEmpty && isLast
        ? Language.getString("funny82")
        : Language.getString("treasure_wheel", wheel, wheels, drawsLeft);
    const canDraw = drawsLeft > 0 && !isEmpty;
    // Just one of the two buttons shows. On wheel 2 of 3, emptied, it is the one for the next
    // wheel; on wheel 3 of 3, emptied, the draw button stays but is disabled.
    sureBtn.set({ visible: !isEmpty || isLast, enabled: canDraw, icon: canDraw ? RED_DOT : undefined });
    refreshBtn.set({ visible: isEmpty && !isLast, icon: RED_DOT });
    // `toSorted` makes a new list, so the order in the shared activity is left alone.
    taskGroup.items = (this.tasks?.bagList ?? []).toSorted(App.funny.bagListSortFunc);
  }

  /** What lies on the present wheel. */
  private get prizes(): FunnyBagVo[] {
    const { bagList = [], p1: wheel } = this.funnyData ?? {};
    return bagList.filter((tier) => wheelOf(tier) === wheel);
  }

  private get tasks(): FunnyVo | undefined {
    // The pair is looked up by this activity's type, and its second entry is the type of the
    // tasks. Without a match there are no tasks.
    const [, type] = TREASURES.find(([treasure]) => treasure === this.funnyData?.type) ?? [];
    return type && App.funny.getExistFunnyVoByType(type);
  }

  private startRun({ type }: FunnyVo): PrizeRun {
    return new PrizeRun(this, {
      type,
      laps: LAPS,
      // Reads the prizes at the time of the call, as the run is kept while the wheel changes.
      cellOf: (prize) => placeOfPrize(this.prizes, prize),
      point: (index, ms) => this.point(index, ms),
    });
  }

  /** The pointer always turns on, clockwise. */
  private point(index: number, ms: number): void {
    const { arrowImg } = this.parts;
    const from = arrowImg.rotation % FULL_TURN;
    const to = index * STEP;
    Tween.removeTweens(arrowImg);
    // From 270 to 90 the target becomes 450, and the next call folds that back to 90. Rounding
    // `from` down keeps a fraction of a degree past the target from costing a whole turn.
    Tween.get(arrowImg.set({ rotation: from })).to({ rotation: to < Math.floor(from) ? to + FULL_TURN : to }, ms);
  }

  private draw(): void {
    const [first] = this.prizes;
    if (!first || this.run?.busy) return;
    if (!this.funnyData?.isProcessing) showTip("public035");
    else if (this.prizes.every(isClaimedOut)) showTip("funny82");
    else if (this.funnyData.p2 < 1) showTip("funny77");
    else this.run?.draw(() => FunnyMsgProxy.sendReceiveReward(first.id));
  }
}
