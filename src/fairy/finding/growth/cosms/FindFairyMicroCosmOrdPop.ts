/*
 * Shows what the microcosms yield in an hour and what is ready, and lets the player take it. The
 * ring is only a picture here; the figures come from showState, which works them out from the
 * stored start time, the server clock and the step of the big microcosm. It runs when the data is
 * set, on the microcosm event and on the heartbeat, so the amounts grow without a push. Taking
 * only sends a request, and the popup changes at a later refresh.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DateUtil } from "@/core/utils/DateUtil";
import { type DisplayObject, group, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { bodyText, footer, heading, hint, insetPanel, primaryButton, spacing } from "@/widgets/theme";
import { FindFairyMsgProxy } from "../../FindFairyMsgProxy";
import { FairyTrack } from "../../protocol";
import { BIG_COSM, CosmOp } from "../protocol";
import { accruedSeconds, canTakeOutput, outputLimits, outputOf, outputPerHour } from "../rules/idleOutput";
import { FindFairyMicroCosmItem3, FindFairyMicroCosmItem4 } from "./balls";
import { CosmRing } from "./CosmRing";
import { TURN_SPEED } from "./ring";

const RING_SCALE = 0.8;
const RING_SHOWN = 0.78;
const ITEM_SIZE = 60;

const ordSkin = skin("FindFairyMicroCosmOrdPop", () => {
  const ringGroup = group({ height: 300 });
  const descTxt = hint("", { textAlign: "center" });
  const rateList = rewardStrip({ size: ITEM_SIZE });
  const awardList = rewardStrip({ size: ITEM_SIZE });
  const emptyTxt = bodyText("public030", { textAlign: "center" });
  const timeTxt = bodyText({ textAlign: "center" });
  const takeBtn = primaryButton("104");
  const block = (title: string, ...content: DisplayObject[]) =>
    insetPanel({ flex: 1, gap: spacing.sm }, heading(title), ...content);
  const frameGroup = popGroup(
    "ff_43",
    ringGroup,
    descTxt,
    row(
      { gap: spacing.sm, align: "stretch" },
      block("ff_cosm_hour", rateList),
      block("ff_cosm_ready", awardList, emptyTxt),
    ),
    timeTxt,
    footer(takeBtn),
  );
  return {
    root: frameGroup,
    parts: { frameGroup, ringGroup, descTxt, rateList, awardList, emptyTxt, timeTxt, takeBtn },
  };
});

/** What the microcosms have brought forth while the player was busy elsewhere. */
export class FindFairyMicroCosmOrdPop extends BasePopFrame<PartsOf<typeof ordSkin>> {
  /**
   * Asked before each request to take; a tap that it refuses sends nothing.
   */
  private readonly guard = new TapGuard();

  constructor() {
    super("FindFairyMicroCosmOrdPop", ordSkin);
  }

  protected override initView(): void {
    // The scale given here shrinks the balls within the ring, and RING_SHOWN then shrinks the ring
    // as a whole: 0.8 * 0.78 makes about 0.62 for a ball at middle depth.
    const ring = new CosmRing(() => new FindFairyMicroCosmItem3(), new FindFairyMicroCosmItem4(), RING_SCALE);
    // The plain balls have no tap of their own, so touches are kept from them.
    ring.set({ horizontalCenter: 0, verticalCenter: 0, scaleX: RING_SHOWN, scaleY: RING_SHOWN, touchChildren: false });
    // This ring turns even if the player has stopped the one on the page, as notPlaySel is not
    // read here.
    ring.speed = TURN_SPEED;
    ring.fill();
    this.parts.ringGroup.addChild(ring);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.takeBtn, () => {
      if (this.guard.accept()) FindFairyMsgProxy.microCosmUpgrade(CosmOp.Take, BIG_COSM);
    });
    this.refreshOn([GEvent.FIND_FAIRY_MICRO_COSM, QVEvent.HEARTBEAT], this.showState);
  }

  protected override initData(): void {
    this.showState();
  }

  private showState(): void {
    const { descTxt, rateList, awardList, emptyTxt, timeTxt, takeBtn } = this.parts;
    const [start, now] = [App.ff.getMicroCosmTime(), App.clock.serverSecond];
    // A big microcosm still at step 0 is reckoned as step 1, so the hourly rate is that of the
    // first step and not of step 0.
    const step = Math.max(1, App.ff.getMicroCosmBigStep());
    const awards = outputOf(step, start, now);
    const canTake = canTakeOutput(start, now);
    // Without a row the name is empty, and the text after it still shows.
    const { name = "" } = rowOf(FairyTrack.BigMicroCosm, BIG_COSM) ?? {};
    // A start of 0 means that no output is running yet; only then does this line show.
    descTxt.set({ visible: start === 0, text: name + Language.getString("ff_44") });
    rateList.goods = outputPerHour(step);
    awardList.goods = awards;
    awardList.visible = awards.length > 0;
    emptyTxt.visible = awards.length === 0;
    takeBtn.visible = canTake;
    showRedPoint(takeBtn, canTake);
    // The wait shows only between the start and the moment when the output may be taken, so it
    // never stands beside the button.
    timeTxt.visible = start > 0 && !canTake;
    // What is still lacking to the least time, never below 0: with a least of 600 and 450 seconds
    // gathered, 150 remain.
    const wait = Math.max(0, outputLimits().least - accruedSeconds(start, now));
    timeTxt.text = Language.getString("firstcharge11", DateUtil.formatDateBySec5_3(wait));
  }
}
