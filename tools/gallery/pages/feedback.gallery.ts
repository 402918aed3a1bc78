/*
 * Turns a table of labelled actions into a grid of buttons, each of which plays one piece of
 * feedback when tapped. Many of the actions share the same targets, made once per build: a goods
 * icon, the rings behind it and a progress bar. Others go through the popup layer, the dispatcher
 * or the effect factory and appear elsewhere on the screen. Since targets are shared, effects
 * started shortly after one another can act on the same icon at once.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import { GObj } from "@/core/pools/GObj";
import { IconManager } from "@/core/resources/IconManager";
import { RebirthPlate } from "@/cultivation/turnup/turnupArt";
import { type DisplayObject, group, image, Tween, tiles } from "@/engine";
import { GoodsGains } from "@/mainui/notices/GoodsGains";
import { UpgradeCritSecUtils } from "@/widgets/crit/UpgradeCritSecUtils";
import { UpgradeCritUtils } from "@/widgets/crit/UpgradeCritUtils";
import { AvatarRotateEffView } from "@/widgets/effects/AvatarRotateEffView";
import { BaseEffectView } from "@/widgets/effects/BaseEffectView";
import { BaseModuleEff } from "@/widgets/effects/BaseModuleEff";
import { EffectData } from "@/widgets/effects/EffectData";
import { goldFlash } from "@/widgets/effects/MatrixFilterTween";
import { PlateFrame } from "@/widgets/effects/PlateFrame";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { BaseFlyIconView } from "@/widgets/flying/BaseFlyIconView";
import { BaseGetTweenItem } from "@/widgets/flying/BaseGetTweenItem";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { NumViewCritAction } from "@/widgets/numbers/NumViewCritAction";
import { page, progressBar, smallButton } from "@/widgets/theme";
import { defineGalleryPage } from "../GalleryPage";
import { sampleGoodsArt, section } from "../samples";

/**
 * Sends a goods icon from a fixed point to the target. The flight is made for one use: it disposes
 * itself on leaving the stage, and that listener is attached before `show` so that no removal is
 * missed.
 */
function flyTo(target: DisplayObject): void {
  const flight = new BaseFlyIconView();
  flight.setFlyInfo(sampleGoodsArt(0), target);
  flight.setPos({ x: 40, y: 720 });
  flight.on("removedFromStage", flight.dispose, flight);
  flight.show();
  flight.fly();
}

/**
 * Moves a coin along a path given by three points. The end is the target's global position at the
 * moment of the tap, so the coin does not follow a target that moves later. It rests for one
 * second, travels for half a second by tweening `curveTo` to 1, and is then disposed by the last
 * step of the tween, which is what takes it off the popup layer.
 */
function curveTo(target: DisplayObject): void {
  const coin = App.layer.popLayer.addChild(new BaseGetTweenItem());
  coin.set({ x: 60, beginPos: { x: 60, y: 400 }, anchorPos: { x: 60, y: 100 }, endPos: target.localToGlobal() });
  coin.source = IconManager.getGoodsIconSrc(Currency.gold);
  Tween.get(coin).wait(1000).to({ curveTo: 1 }, 500).call(coin.dispose, coin);
}

/**
 * The entrance effect expects a view with named parts, so the bare object is wrapped as one whose
 * `mainGroup` is the target. It has to be registered before the tween starts.
 */
function popIn(mainGroup: DisplayObject): void {
  const entrance = new BaseModuleEff();
  entrance.registerTarget({ parts: { mainGroup } });
  entrance.enterTween();
}

function build() {
  const logo = image(sampleGoodsArt(0), { horizontalCenter: 0, verticalCenter: 0 });
  const rings = new AvatarRotateEffView();
  const bar = progressBar({ maximum: 400, value: 180 });
  // The keys serve as button labels and their order as the order of the grid. Keys made only of
  // digits would break that, since JavaScript lists integer keys first.
  const shows: Record<string, () => void> = {
    成功: () => SuccessTips.playEffect(SuccessTips.shengxing),
    // The grade is read when the button is tapped, not when the page is built, so it follows the
    // player's current state.
    升级: () => new BaseEffectView().show(App.playerVo.grade - 1),
    激活: () => App.ui.showPopup("ActivedTipPop", 1),
    掉落: () => DispatcherManager.dispatch(GEvent.YOUKAI_DROP, [{ tid: Currency.gold }]),
    暴击: () => UpgradeCritUtils.do(bar, 2),
    连击: () => {
      // Fires three crits within the same tick, to show how they behave when they arrive together
      // on one bar.
      for (const crit of [2, 5, 10]) UpgradeCritSecUtils.do(bar, crit);
    },
    飘字: () => GObj.create(NumViewCritAction).set(logo.localToGlobal()).start("a500", NumberFont.Power),
    飞入: () => flyTo(logo),
    曲线: () => curveTo(logo),
    弹入: () => popIn(logo),
    气泡: () => TweenPlugin.bubblePopTween(logo),
    呼吸: () => TweenPlugin.showBreatheTween(logo),
    扩散: () => TweenPlugin.showLogoTweenWithDiffusion(logo, 0, 0, 3),
    落下: () => TweenPlugin.showTopToBtmTween(logo),
    心跳: () => TweenPlugin.showBtnTween(logo),
    升起: () => TweenPlugin.showBtmToTopTween(logo),
    入列: () => TweenPlugin.showListItemTween(logo, 2),
    得奖: () => TweenPlugin.showRewardTween(logo),
    波纹: () => TweenPlugin.showCircleRippleTween(rings, logo),
    放光: () => TweenPlugin.showLogoTween(logo),
    金闪: () => goldFlash(logo),
    拾取: () => GoodsGains.instance.show({ tid: 1, count: 1, name: "青霜剑", quality: 5 }),
    序列: () => App.uiEffFactory.showEffect(EffectData.SELECTED_MC_1, 100, 0, -200),
    图集: () => App.uiEffFactory.showMovieEffect(EffectData.QIANGHUA, 100, 1, 0, -200),
    开场: () => new PlateFrame().show(RebirthPlate.Reborn),
  };
  // Each action takes no parameters, so it can be the tap listener directly; the event passed to
  // it is ignored.
  const buttons = Object.entries(shows).map(([label, show]) => {
    const button = smallButton({ label, width: 92 });
    button.on("tap", show);
    return button;
  });
  // The rings come before the icon in the group, which draws them beneath it. The group keeps both
  // together in the centre above the bar.
  return page(
    { gap: 18 },
    group({ alignSelf: "center" }, rings, logo),
    bar,
    section("点击播放", tiles({ columns: 5, gap: 10 }, ...buttons)),
  );
}

export default defineGalleryPage({ title: "反馈", needsGame: true, build });
