import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import { DisplayQuality } from "@/core/settings/protocol";
import { Language } from "@/core/text/Language";
import { msgTip } from "@/core/ui/msgTip";
import { UIConst } from "@/core/ui/UIConst";
import { BarView } from "@/core/ui/views/BarView";
import { NumberUtil } from "@/core/utils/NumberUtil";
import { singleton } from "@/core/utils/singleton";
import { type PartsOf, Tween } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { isGoldRush } from "@/widgets/frame/goldRush";
import { chapterRow } from "@/world/map/rules";
import { BarType } from "../BarType";
import { boundSlots } from "../bindSlot";
import { TipPopManager } from "../notices/TipPopManager";
import { levelText } from "./levelText";
import { resourcesBarSkin } from "./ResourcesBar.skin";

const PLAYER_EVENTS = [
  GEvent.ENTER_WORLD,
  GEvent.NAME_CHANGE,
  GEvent.LEVEL_CHANGE,
  GEvent.CHAPTER_CHANGE,
  GEvent.REVOLVELIFE_UPDATE,
  GEvent.TOTAL_FIGHT_CHANGE,
  GEvent.VIP_INFO_UPDATE,
  GEvent.UPDATEHEAD_INFO,
  GEvent.UPDATEHEADBOX_INFO,
  GEvent.PLAYER_MODEL_CHANGE,
];
const PULSE = { zoom: 1.5, ms: 100 };
/** Larger powers are shortened. */
const LONGEST_POWER = 99_999_999;

/** The head of the main screen: who the player is, how strong, how rich and how far. */
export class ResourcesBar extends BarView<PartsOf<typeof resourcesBarSkin>> {
  protected override _barType = BarType.Resources;

  constructor() {
    super("ResourcesBar", resourcesBarSkin);
  }

  static get instance(): ResourcesBar {
    return singleton(ResourcesBar);
  }

  /** Set while a draw plays its results: a rise in power is shown when it is cleared. */
  set pauseAddfight(paused: boolean) {
    TipPopManager.instance.powerPaused = paused;
  }

  protected override initEvent(): void {
    const { headView, gmImg, goldBtn, pointBtn } = this.parts;
    this.onTap(headView, this.openSettings);
    this.onTap(gmImg, () => App.ui.open(UIConst.GM_ORDER));
    this.onTap(goldBtn, () => this.getMore("goldBtn", Currency.gold));
    this.onTap(pointBtn, () => this.getMore("pointBtn", Currency.point));
    this.refreshOn(PLAYER_EVENTS, this.updateView);
    this.refreshOn([GEvent.ENTER_WORLD, GEvent.GAME_SETTING_INFO], this.updateQuaIcon);
    this.addGevent(GEvent.POINT_CHANGE, this.updatePoint);
    this.addGevent(GEvent.ARRIVE_ITEM_POINT, this.__arriveItemPointHandler);
    this.addGevent(GEvent.BATTLE_UI_CHANGE, (shown) => this.set({ visible: !shown }));
  }

  private updateView(): void {
    if (!App.common.inWorld) return;
    const { headView, nameTxt, gradeNum, fightView, chapterTxt, gmImg } = this.parts;
    const { sex, currentFrame, currentHead, vip, svip, name, grade, chapter, isGM } = App.playerVo;
    const power = App.player.totalCap;
    headView.setData(sex, currentFrame, currentHead, vip, svip);
    nameTxt.text = name;
    gradeNum.text = levelText(grade, App.player.revolveLifeInfo);
    fightView.text = Language.getString("main_power", power > LONGEST_POWER ? NumberUtil.toString1(power) : power);
    const { id, name: place } = chapterRow(chapter);
    chapterTxt.text = Language.getString("main_chapter", id, place);
    gmImg.visible = isGM;
  }

  /** Reminds the player, on the head that leads to the settings, that the display quality is turned down. */
  private updateQuaIcon(): void {
    const { quaGroup, quaTxt } = this.parts;
    const { displayqua } = App.gamesetting;
    quaGroup.visible = displayqua < DisplayQuality.High;
    quaTxt.text = Language.getString(`gameset3${displayqua}`);
  }

  private updatePoint(): void {
    const { goldBtn, pointBtn } = this.parts;
    if (!App.common.inWorld) {
      goldBtn.catchUp();
      pointBtn.catchUp();
    } else if (!goldBtn.isOutdated || !isGoldRush()) {
      goldBtn.playChange(!App.ui.existUI);
      pointBtn.playChange(false);
    }
  }

  private __arriveItemPointHandler(goodsId: number): void {
    const counter = { [Currency.gold]: this.parts.goldBtn, [Currency.point]: this.parts.pointBtn }[goodsId];
    if (!counter) return;
    Tween.removeTweens(counter);
    Tween.get(counter).set({ zoom: 1 }).to({ zoom: PULSE.zoom }, PULSE.ms).to({ zoom: 1 }, PULSE.ms);
  }

  /** They come with the features, and until then the tap is answered by how far those are. */
  private openSettings(): void {
    if (!App.common.sendOver) msgTip(Language.getString("main_loading", App.common.loadedPercent));
    App.ui.open(UIConst.GAMESET);
  }

  /** A counter that no shop has bound says where its currency comes from. */
  private getMore(slot: "goldBtn" | "pointBtn", goodsId: number): void {
    // Like the buttons, it leads nowhere until the features have started.
    if (!App.common.sendOver) return;
    const [binding] = boundSlots([slot]);
    if (binding) binding.click();
    else OutputAlert.showSources(goodsId);
  }
}
