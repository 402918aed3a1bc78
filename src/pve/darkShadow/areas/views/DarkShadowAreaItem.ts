/*
 * Draws one area on the dark shadow's map and handles its taps. App.dsa supplies the state:
 * updateLockStatus sets the seal and the dark mask, updateTimeGroup the boss countdown,
 * updateGetBtn the output waiting at a camp. A tap on the area either breaks a ready seal or goes
 * on through SwitchHelps, while the floating button sends a collect request and leaves the count
 * to the next refresh.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { GATE_EVENTS, isopen } from "@/core/switches/switchTests";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { StringUtil } from "@/core/utils/StringUtil";
import { CENTER, group, image, type PartsOf, skin, Tween } from "@/engine";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { goldPill, outlinedText, pill, redDot } from "@/widgets/theme";
import { UnveilSeal } from "../../../godsPlane/views/UnveilSeal";
import { DarkShadowMsgProxy } from "../../DarkShadowMsgProxy";
import { AREA_SWITCHES, CAMPS_BEFORE, OUTPUT_SWITCH, ShadowArea, ShadowOp } from "../protocol";
import { canUnveil, SHADOW_EVENTS, shadowChecks } from "../redPoints";
import { shadowArt } from "../shadowArt";
import { AREA_PLACES, LAND_SIZE } from "./shadowLayout";

/** The output calls the player by rising and sinking. */
const BOB = { height: 5, ms: 500 };

const areaSkin = (area: number) =>
  skin("DarkShadowAreaItem", () => {
    const land = { ...CENTER, width: LAND_SIZE, height: LAND_SIZE };
    const mapImg = image(shadowArt.area(area), land);
    const seal = new UnveilSeal().set(land);
    const dot = redDot({ horizontalCenter: 74, verticalCenter: -70, visible: false });
    const timeTxt = countdown("dsa_boss_in", { textAlign: "center" });
    const timeGroup = pill(timeTxt).set({ horizontalCenter: 0, bottom: 0 });
    const goodsIcon = smallIcon({ touchEnabled: false });
    const countTxt = outlinedText({ wordWrap: false });
    const getBtn = goldPill({ horizontalCenter: 0, verticalCenter: -88, touchThrough: false }, goodsIcon, countTxt);
    const { w: width, h: height } = AREA_PLACES[area] ?? { w: LAND_SIZE, h: LAND_SIZE };
    const root = group({ width, height, touchThrough: false }, mapImg, seal, dot, timeGroup, getBtn);
    return { root, parts: { mapImg, seal, timeTxt, timeGroup, goodsIcon, countTxt, getBtn, dot } };
  });

/** An area of the dark shadow. The first tap breaks its seal, and the next ones lead inside. */
export class DarkShadowAreaItem extends BaseUI<PartsOf<ReturnType<typeof areaSkin>>> {
  constructor(readonly area: number) {
    super("DarkShadowAreaItem", areaSkin(area));
    this.name = `area${area}`;
  }

  protected override initEvent(): void {
    const { getBtn, dot, timeTxt } = this.parts;
    this.onTap(this, this.__clickHandler);
    actAsButton(this);
    this.onTap(getBtn, (touch) => {
      // The button lies inside the area, so without this the same tap would also reach
      // __clickHandler.
      touch.stopPropagation();
      this.collect();
    });
    bindRedPoint(dot, () => shadowChecks.checkShadowAreaRp(this.area), SHADOW_EVENTS);
    this.refreshOn([GEvent.HARMONY_PANEL_INFO, GEvent.FUNC_OPEN_CHANGE, ...GATE_EVENTS], this.updateView);
    if (this.area === ShadowArea.Boss) {
      this.refreshOn([GEvent.HARMONY_BOSS_INFO], this.updateTimeGroup);
      // When the countdown runs out no push is needed: the time is no longer ahead, and the group
      // is hidden.
      timeTxt.on("complete", this.updateTimeGroup, this);
    }
    // Output grows as time passes, without any push, so the camps look again on each heartbeat.
    if (this.area >= ShadowArea.FirstCamp) this.refreshOn([QVEvent.HEARTBEAT], this.updateGetBtn);
  }

  protected override initData(): void {
    this.updateView();
    this.updateTimeGroup();
    const { getBtn } = this.parts;
    const { height, ms } = BOB;
    const middle = getBtn.verticalCenter ?? 0;
    // From -88 the button rises to -93 in 500 ms, sinks to -83 in 1000 ms and returns in 500 ms,
    // so one loop lasts two seconds and joins the next without a jump.
    Tween.get(getBtn, { loop: true })
      .to({ verticalCenter: middle - height }, ms)
      .to({ verticalCenter: middle + height }, 2 * ms)
      .to({ verticalCenter: middle }, ms);
  }

  private updateView(): void {
    this.updateLockStatus();
    this.updateGetBtn();
  }

  private updateLockStatus(): void {
    const { seal, mapImg } = this.parts;
    // A running break is left alone; its callback calls updateView afterwards.
    if (seal.isBreaking) return;
    const isSealed = App.dsa.checkIsActive(this.area);
    // The ready state is tested first, because an area that can be unveiled is also still sealed.
    seal.state = canUnveil(this.area) ? "ready" : isSealed ? "locked" : "open";
    if (isSealed) GlobalUtils.setDarkMask(mapImg);
    else GlobalUtils.deleteMask(mapImg);
  }

  private __clickHandler(): void {
    const { seal, mapImg } = this.parts;
    if (seal.isBreaking) return;
    // Covers both an open area and a locked one; openDarkShadowAreaFuc sorts out whether to enter
    // or to tell what is lacking.
    if (!canUnveil(this.area)) {
      SwitchHelps.openDarkShadowAreaFuc(this.area);
      return;
    }
    seal.break(mapImg, () => {
      App.openfeatures.unveil(AREA_SWITCHES[this.area] ?? 0);
      this.updateView();
    });
  }

  /** Until the boss comes back. */
  private updateTimeGroup(): void {
    const { timeGroup, timeTxt } = this.parts;
    const { hp, time = 0 } = App.dsa.hmBossInfo.panelInfo;
    // Shown for the boss area alone, with the boss at 0 hp and a return time still ahead; a
    // missing time counts as 0 and hides it.
    timeGroup.visible = this.area === ShadowArea.Boss && hp === 0 && time > App.clock.serverSecond;
    timeTxt.endSecond = timeGroup.visible ? time : undefined;
  }

  private updateGetBtn(): void {
    const { getBtn, goodsIcon, countTxt } = this.parts;
    const camp = App.dsa.getCampByChapter(this.area - CAMPS_BEFORE);
    // Without a camp for the chapter, or with the output switch closed, the count is 0 and the
    // button disappears.
    const count = camp && isopen(OUTPUT_SWITCH, false) ? App.dsa.getGoodsCount(camp) : 0;
    getBtn.visible = count > 0;
    goodsIcon.goodsTid = Number(camp?.sp6 ?? 0);
    countTxt.text = StringUtil.formatNumber_4(count);
  }

  private collect(): void {
    const camp = App.dsa.getCampByChapter(this.area - CAMPS_BEFORE);
    // The id of this one camp is sent; 0 would collect from all of them.
    if (camp) DarkShadowMsgProxy.reqDarkShadowInfo(ShadowOp.Collect, camp.tid);
  }
}
