/*
 * Runs the page on which draws open boxes, by hand or one after another. The desk takes the
 * presses and hands each result to present, which opens the box, lets the prizes fly and has the
 * player walk on. When the walk ends, exploreOn starts the next draw if App.sa.isAuto still holds,
 * which closes the loop. The great box is claimed separately, from the counts in
 * App.sa.greatBoxes.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import type { BaseUI } from "@/core/ui/views/BaseUI";
import { DrawDesk } from "@/draw/shared/DrawDesk";
import { LotteryMsgProxy } from "@/draw/shared/LotteryMsgProxy";
import type { DrawResult } from "@/draw/shared/protocol";
import { DrawRewardPreviewPop } from "@/draw/shared/views/LotterySkgmHelpPop";
import type { PartsOf } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { GoodsFlight } from "@/widgets/flying/GoodsFlight";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { ClaimState } from "@/widgets/kit/claimState";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { FunnyMsgProxy } from "../../model/FunnyMsgProxy";
import type { FunnyVo } from "../../model/FunnyVo";
import { followRanks } from "../../races/followRanks";
import { showTimeLeft } from "../../tiers/showTimeLeft";
import { ActivityView } from "../../tiers/views/ActivityView";
import { SECRET_AREA, SecretGoods, secretAreaOdds } from "../protocol";
import { SecretAreaMapRewardPop } from "./SecretAreaMapRewardPop";
import { secretAreaSkin } from "./SecretAreaView.skin";

/** The way through the secret area. Each draw opens the next box, and every so many boxes earn a great one. */
export class SecretAreaView extends ActivityView<PartsOf<typeof secretAreaSkin>> {
  private readonly desk = new DrawDesk(this, {
    type: SECRET_AREA.luckType,
    // Comparing with false means that missing activity data counts as open; only an activity known
    // to have stopped closes the desk.
    isOpen: () => this.funnyData?.isProcessing !== false,
    present: (result) => this.present(result),
  });
  private readonly guard = new TapGuard();

  constructor() {
    super("SecretAreaView", secretAreaSkin);
  }

  pageShown(): void {
    this.exploreOn();
  }

  protected override initEvent(): void {
    const { oneBtn, tenBtn, sourceBtn, autoBox, helpBtn, previewBtn, rewardBtn, greatBox } = this.parts;
    this.desk.bind(oneBtn, 1);
    this.desk.bind(tenBtn, 10);
    this.desk.addAids(sourceBtn, autoBox);
    this.onTap(sourceBtn, () => OutputAlert.showSources(SecretGoods.key));
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "SECRET_AREA"));
    this.onTap(previewBtn, () => {
      App.ui.popup(null, DrawRewardPreviewPop, null, secretAreaOdds(App.sa.getCurrRound()), "lottery60_");
    });
    this.onTap(rewardBtn, () => App.ui.popup(null, SecretAreaMapRewardPop, null));
    this.onTap(greatBox, this.claimGreatBox);
    this.addEnginEvent(autoBox, "change", () => {
      // The flag is set before the press, so that the loop goes on from the first box. The update
      // after it clears the box's tick again if no draw is due.
      App.sa.isAuto = autoBox.selected;
      // Without a key, this says where to get one.
      if (autoBox.selected) this.desk.press(oneBtn);
      this.updateAuto();
    });
    this.refreshOn(HELD_COUNT_EVENTS, this.updateAuto);
    // The link may have been lost between two boxes.
    this.addGevent(GEvent.DATA_RENEWED, this.exploreOn);
  }

  protected override initData(): void {
    followRanks(this, this.parts.rankEntry, App.sa.race);
    // The flag lives in the manager, which outlasts this page, so a run left on earlier must be
    // ended here.
    App.sa.isAuto = false;
    // p1 counts the boxes opened, and places count from 0, so the count is also the place of the
    // next box: after 12 boxes it is place 12.
    this.parts.way.begin(this.funnyData?.actData.p1 ?? 0);
    this.desk.showNext();
  }

  protected updateView(activity: FunnyVo): void {
    const { timeLab, greatBox, stageTxt } = this.parts;
    // With a step of 20, 47 boxes opened and 1 great box taken, ready is 2 - 1 = 1 and missing is
    // 20 - 7 = 13.
    const { ready, missing } = App.sa.greatBoxes;
    showTimeLeft(timeLab, activity);
    greatBox.state = ready > 0 ? ClaimState.Claimable : ClaimState.Unreached;
    greatBox.label = ready > 0 ? `×${ready}` : "";
    stageTxt.richText = Language.getString("secretarea_9", missing);
    this.desk.reprice();
  }

  /** The box opens, its prizes fly to the others, and the player walks on. */
  private present(result: DrawResult): BaseUI {
    const { way, rewardBtn } = this.parts;
    const goods = App.sa.collect(result);
    LotteryMsgProxy.reportShown(result);
    // The middle of the bag button's top edge is the target. It goes through global coordinates
    // because the button sits inside a panel, while the flight is a child of the page.
    const { x, y } = rewardBtn.localToGlobal(rewardBtn.width / 2, 0);
    // The callback may use flight although it is still being assigned here: dispose runs after the
    // walk's tween, long after the constructor has returned. The next draw waits for that too, so
    // two boxes are not opened at once by the loop.
    const flight = new GoodsFlight(goods, way.openBox(), this.globalToLocal(x, y), () => {
      way.walk(() => {
        flight.dispose();
        this.exploreOn();
      });
    });
    return this.addChild(flight);
  }

  private updateAuto(): void {
    // This can turn the run off but never on, so new keys alone do not restart it.
    App.sa.isAuto &&= App.sa.isDrawDue;
    this.parts.autoBox.selected = App.sa.isAuto;
  }

  /** Opens one box after another, until the keys are used up. */
  private exploreOn(): void {
    // The flag must be brought up to date before it is tested, or the loop would ask for a draw
    // after the last key.
    this.updateAuto();
    if (App.sa.isAuto) this.desk.drawOn(this.parts.oneBtn);
  }

  private claimGreatBox(): void {
    // The first entry of bagList stands for the great box. Without one there is neither a claim
    // nor a preview.
    const [tier] = this.funnyData?.bagList ?? [];
    if (!tier) return;
    if (App.sa.greatBoxes.ready > 0) {
      // The guard holds back taps that follow too quickly, so one great box is not asked for twice
      // before the counts are updated.
      if (this.guard.accept()) FunnyMsgProxy.sendReceiveReward(tier.id);
    } else void App.ui.showPopup("PreviewFrame", tier.rewardGoodsList);
  }
}
