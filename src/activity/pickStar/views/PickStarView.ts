import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { ClockManager } from "@/core/time/ClockManager";
import { DrawDesk } from "@/draw/shared/DrawDesk";
import type { DrawResult } from "@/draw/shared/protocol";
import { DrawRewardPreviewPop } from "@/draw/shared/views/LotterySkgmHelpPop";
import { type PartsOf, Tween } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { BaseScalePlugin } from "@/widgets/lists/BaseScalePlugin";
import type { RewardBoxFrame } from "@/widgets/reward/RewardBoxFrame";
import { PrizeBox } from "../../drawEvent/PrizeBox";
import type { FunnyVo } from "../../model/FunnyVo";
import { followRanks } from "../../races/followRanks";
import { showTimeLeft } from "../../tiers/showTimeLeft";
import { ActivityView } from "../../tiers/views/ActivityView";
import { PickStarMsgProxy } from "../PickStarMsgProxy";
import { SKY_HEIGHT } from "../pictures";
import { PICK_STAR, PICK_STAR_ODDS, StarGoods } from "../protocol";
import { pickStarSkin } from "./PickStarView.skin";

/** The VIP grade from which one draw can follow another by itself. */
const AUTO_GRADE = 6;
const AUTO_AFTER_MS = 1000;
/** The sky sinks by so much with each floor. */
const SKY_STEP = 140;
const SKY_MS = 400;
/** Pixels a millisecond. */
const SCROLL_SPEED = 4;
/** The stars swell and fade, one after another. */
const TWINKLE = { interval: 33, speed: 0.02, apartMs: 270 };
/** Should the tower never answer, the prizes are shown without it. */
const PATIENCE_MS = 6000;

/** Each draw adds a floor to the tower of all players. Once the last one stands, the prizes show. */
export class PickStarView extends ActivityView<PartsOf<typeof pickStarSkin>> {
  private readonly desk = new DrawDesk(this, {
    type: PICK_STAR.luckType,
    isOpen: () => this.funnyData?.isProcessing !== false,
    present: (result) => this.present(result),
  });
  private readonly prizes = new PrizeBox(this);
  private isTowerShown = false;
  /** Counts the draws, and tells whether the floors of the last one are still to land. */
  private drawn = 0;
  private isBuilding = false;

  constructor() {
    super("PickStarView", pickStarSkin);
  }

  pageShown(): void {
    ClockManager.setTimeout(this.autoBuild, this, AUTO_AFTER_MS);
  }

  protected override initEvent(): void {
    const { oneBtn, tenBtn, sourceBtn, linkBtn, ckbox, helpBtn, previewBtn } = this.parts;
    this.desk.bind(oneBtn, 1);
    this.desk.bind(tenBtn, 10);
    this.desk.addAids(sourceBtn);
    this.onTap(sourceBtn, () => OutputAlert.showSources(StarGoods.ladder));
    this.onTap(linkBtn, () => SwitchHelps.openVip());
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "PICK_STAR"));
    this.onTap(previewBtn, () => App.ui.popup(null, DrawRewardPreviewPop, null, PICK_STAR_ODDS, "lottery61_"));
    this.addEnginEvent(ckbox, "change", () => {
      if (ckbox.selected && !App.ps.isDrawDue) OutputAlert.show(StarGoods.ladder);
      this.setAuto(ckbox.selected);
      this.autoBuild();
    });
    this.addGevent(GEvent.LOTTERY_REFUSED, (refused) => {
      if (refused !== PICK_STAR.luckType) return;
      this.setAuto(false);
      this.prizes.open();
    });
    // The link may have been lost between two draws.
    this.addGevent(GEvent.DATA_RENEWED, this.autoBuild);
    this.refreshOn([GEvent.PICK_STAR_INFO], this.updateFloorView);
    this.refreshOn([GEvent.VIP_INFO_UPDATE], this.redraw);
  }

  protected override initData(): void {
    const { rankEntry, previewBtn, helpBtn, stars } = this.parts;
    for (const [index, star] of stars.entries()) {
      new BaseScalePlugin().registerTarget(star, TWINKLE, index * TWINKLE.apartMs);
    }
    followRanks(this, rankEntry, App.ps.race);
    for (const button of [previewBtn, helpBtn]) TweenPlugin.showBtnTween(button);
    this.setAuto(App.ps.auto);
    PickStarMsgProxy.askForTower();
    this.desk.showNext();
  }

  protected updateView(activity: FunnyVo): void {
    const { timeLab, ckbox, linkBtn } = this.parts;
    const { isProcessing } = activity;
    const mayAutomate = App.vip.svipGrade >= AUTO_GRADE;
    showTimeLeft(timeLab, activity);
    ckbox.set({ visible: isProcessing && mayAutomate, selected: App.ps.auto });
    linkBtn.visible = isProcessing && !mayAutomate;
    this.desk.reprice();
  }

  /** The tower is asked for once the prizes are known, so its answer has their floors. */
  private present(result: DrawResult): RewardBoxFrame {
    this.isBuilding = true;
    this.drawn++;
    PickStarMsgProxy.askForTower();
    ClockManager.setTimeout(this.landed, this, PATIENCE_MS, this.drawn);
    return this.prizes.add(result);
  }

  private updateFloorView(): void {
    const { tower, floors, groundImg } = this.parts;
    if (!this.isTowerShown) {
      this.isTowerShown = true;
      tower.show(App.ps.floors);
      groundImg.visible = tower.isGrounded;
    } else if (this.isBuilding) {
      const { drawn } = this;
      floors.touchChildren = false;
      Tween.get(floors)
        .to({ scrollV: 0 }, floors.scrollV / SCROLL_SPEED)
        .call(() => {
          tower.build(
            App.ps.floors,
            () => this.sinkSky(),
            () => this.landed(drawn),
          );
        });
    }
  }

  private sinkSky(): void {
    const { sky, tower, groundImg } = this.parts;
    groundImg.visible = tower.isGrounded;
    Tween.removeTweens(sky);
    const y = sky.y % SKY_HEIGHT;
    Tween.get(sky.set({ y })).to({ y: Math.min(y + SKY_STEP, SKY_HEIGHT) }, SKY_MS);
  }

  private landed(draw: number): void {
    if (!this.isBuilding || draw !== this.drawn) return;
    this.isBuilding = false;
    this.parts.floors.touchChildren = true;
    this.setAuto(App.ps.auto);
    if (App.ps.auto && this.visible) this.prizes.holdOn();
    else this.prizes.open();
    this.autoBuild();
  }

  /** Only as long as there are ladders. */
  private setAuto(auto: boolean): void {
    App.ps.auto = auto && App.ps.isDrawDue;
    this.parts.ckbox.selected = App.ps.auto;
  }

  /** Draws on without a tap. The prizes add up until it ends. */
  private autoBuild(): void {
    const { oneBtn, tenBtn } = this.parts;
    if (!App.ps.auto) return;
    const isTen = App.lottery.offer(PICK_STAR.luckType, 10)?.affordable === true;
    this.desk.drawOn(isTen ? tenBtn : oneBtn);
  }
}
