/*
 * Draws the star ocean's page from the camp's row and the pushed record, and lets the player enter
 * the climb or ask for a sweep. `updateView` redraws the whole page on opening and on each refresh
 * event. The tap handlers leave the page as it is: they check their conditions, then enter the
 * camp or send the request, and a new record shows once its event fires.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { parseGoodsList } from "@/core/goods/goodsList";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, type PartsOf, row, skin } from "@/engine";
import { CampaignMsgProxy } from "@/pve/campaign/CampaignMsgProxy";
import { CampType } from "@/pve/campaign/camps";
import { ensureBagRoom } from "@/pve/campaign/InfCampManager";
import { enterCamp } from "@/pve/modes/entry/enterCamp";
import { usualChecks } from "@/pve/modes/entry/usualChecks";
import { foeStage } from "@/pve/modes/floors/FoeStage";
import { guardNumber } from "@/pve/modes/floors/rules";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { recommendCapView } from "@/widgets/numbers/RecommendCapView";
import {
  banner,
  caption,
  footer,
  heading,
  ONE_LINE,
  page,
  panel,
  primaryButton,
  secondaryButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { ensureGained } from "../../frame/ensureGained";
import { Fairy } from "../../protocol";
import { growthChecks } from "../redPoints";

const oceanSkin = skin("FFStarOceanView", () => {
  const floorTxt = heading(ONE_LINE);
  const bestTxt = caption({ textAlign: "center" });
  const stage = foeStage({ flex: 1 });
  const goodsList = rewardStrip();
  const capView = recommendCapView();
  const challengeBtn = primaryButton("37");
  // Has no fixed label, unlike the button above: `updateView` writes the sweeps left into it.
  const sweepBtn = secondaryButton();
  const doneImg = stamp("ff_ocean_done", "jade", { alignSelf: "center" });
  return {
    root: page(
      { gap: spacing.sm },
      row({ justify: "center" }, banner(floorTxt)),
      bestTxt,
      stage,
      panel(column({ gap: spacing.sm }, heading("camp_floor_rewards"), goodsList), capView),
      doneImg,
      footer(sweepBtn, challengeBtn),
    ),
    parts: { floorTxt, bestTxt, stage, goodsList, capView, challengeBtn, sweepBtn, doneImg },
  };
});

/** The star ocean, which is climbed anew every day and swept once. */
export class FFStarOceanView extends BaseUI<PartsOf<typeof oceanSkin>> {
  /**
   * Undefined when no such camp is configured; `updateView` then leaves the page undrawn.
   */
  private readonly camp = App.campaign.getCampsByType(CampType.StarOcean)[0];
  private readonly guard = new TapGuard();

  constructor() {
    super("FFStarOceanView", oceanSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.challengeBtn, this.__challengeHandler);
    this.onTap(this.parts.sweepBtn, this.__sweepHandler);
    // Total power is among the events because the challenge's red point compares it with what the
    // next floor needs.
    this.refreshOn([GEvent.FIND_FAIRY_STAR_OCEAN, GEvent.FIND_FAIRY, GEvent.TOTAL_FIGHT_CHANGE], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    if (!this.camp) return;
    const { floorTxt, bestTxt, stage, goodsList, capView, challengeBtn, sweepBtn, doneImg } = this.parts;
    const { l_: floor, hl_: best, c_: sweeps } = App.ff.starOceanInfo;
    const top = Number(this.camp.sp8);
    // The floor to climb next, held at the top. With a top of 100, floor 41 gives 42, while 100
    // stays at 100, so the guard and the power are looked up for a floor that exists.
    const next = Math.min(floor + 1, top);
    // The lookup goes by the floors already passed, hence one less than the floor shown. Below the
    // top this equals `floor`, the value that the red-point check passes.
    const need = App.campaign.getCapOfFairyStar(this.camp, next - 1);
    floorTxt.text = Language.getString("camp_floor", next);
    bestTxt.richText = Language.getString("camp_best", best);
    stage.show(guardNumber(this.camp, next));
    goodsList.goods = parseGoodsList(this.camp.sp1);
    capView.cap = need;
    // The stamp and the challenge button exclude each other: exactly one of them is visible.
    doneImg.visible = floor >= top;
    challengeBtn.visible = floor < top;
    // Power is compared here as well, because the shared check stops asking about it once the best
    // floor is the top and then answers for sweeps alone. With a sweep left, floor 0 today and too
    // little power, that check says yes, yet this button must stay unmarked.
    showRedPoint(challengeBtn, floor < top && App.player.totalCap >= need && growthChecks.checkFFStarOceanRp());
    sweepBtn.label = Language.getString("ff_ocean_sweep", sweeps);
    showRedPoint(sweepBtn, sweeps > 0);
  }

  private __challengeHandler(): void {
    if (!ensureGained(Fairy.GodWares)) return;
    const { canSwitch, reached, bagRoom } = usualChecks;
    enterCamp(this.camp, { checks: [reached, canSwitch, bagRoom], back: [UIConst.FIND_FAIRY_PRI, Fairy.GodWares, 1] });
  }

  private __sweepHandler(): void {
    if (!ensureGained(Fairy.GodWares) || !ensureBagRoom()) return;
    // The guard is asked last, so a tap that an earlier condition turns down never reaches it.
    if (App.ff.starOceanInfo.c_ === 0) showTip("ff_ocean_swept");
    else if (this.guard.accept()) CampaignMsgProxy.reqExpCampSweep(CampType.StarOcean);
  }
}
