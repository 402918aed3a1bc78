/*
 * Draws one slot of a furnace from the furnace's record and turns taps on it into messages.
 * Redraws go through updateView, which reads the slot afresh and remembers what it saw, so the
 * next one can tell a material just put in from one that was there. A tap on a vacant slot opens
 * the input pop-up or tells what unlocks it; a tap on a filled one claims, takes out or describes
 * the material. During the flight that speeding up starts, redraws are held back, and the one at
 * its end catches up.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { PrivilegeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GuideView } from "@/core/guide/GuideView";
import { StageManager } from "@/core/StageManager";
import { GATE_EVENTS } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { msgTip } from "@/core/ui/msgTip";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Ease, type PartsOf, Tween } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { plainItem } from "@/widgets/items/BaseItemView";
import { TipsManager } from "@/widgets/items/TipsManager";
import { onceTrue } from "@/widgets/kit/onceTrue";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { colors, qualityColor, themeArt } from "@/widgets/theme";
import type { Furnace } from "../Furnace";
import { FurnaceKind, type FurnaceSlot } from "../protocol";
import { RefiningMsgProxy } from "../RefiningMsgProxy";
import { isFinished } from "../rules";
import { RefiningInputPop } from "./RefiningInputPop";
import { refiningItemSkin, SLOT_WIDTH } from "./RefiningItem.skin";

const POP_IN = { stepMs: 150, ms: 250 };
const ENTRY = { rise: 115, stepMs: 40, ms: 260 };
const FLY = { ms: 800, restMs: 300, size: 58, endScale: 0.1 };

/** One slot of the furnace: locked, empty, waiting, refining or finished. */
export class RefiningItem extends BaseUI<PartsOf<ReturnType<typeof refiningItemSkin>>> {
  private readonly guard = new TapGuard();
  /** The length of the slot list at the previous redraw. */
  private preNum = -1;
  /** Whether the slot was empty then. */
  private wasVacant = false;
  /** While its material flies into the furnace, the slot keeps its look. */
  private isPlay = false;

  constructor(
    private readonly furnace: Furnace,
    private readonly index: number,
  ) {
    super("RefiningItem", refiningItemSkin(furnace));
  }

  private get temp(): PrivilegeTemp | undefined {
    return this.furnace.slotTerms[this.index];
  }

  private get slot(): FurnaceSlot | undefined {
    return this.furnace.slotAt(this.index);
  }

  private get isOpen(): boolean {
    return PrivilegeHelp.isReachByTemp(this.temp);
  }

  protected override initView(): void {
    const { jumpLab, effectGroup } = this.parts;
    jumpLab.text = Language.getString(this.furnace.texts.refining);
    effectGroup.addChild(App.uiEffFactory.getMovieEffect()).play(EffectData.CK_DAIKAIQI);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.boxBtn, this.getRewardHandler);
    this.onTap(this.parts.lockBtn, this.putInHandler);
    this.refreshOn([this.furnace.updated, GEvent.REFINING_BAG_UPDATE, ...GATE_EVENTS], this.updateView);
    // The single event names no slot, so the furnace is asked which one is refining; the event for
    // many brings its own list of indexes.
    this.addGevent(GEvent.REFINING_SINGLE, () => this.flyIfAmong([this.furnace.getCurrentIndexByTime()]));
    this.addGevent(GEvent.REFINING_MANY, this.flyIfAmong);
  }

  protected override initData(): void {
    this.updateView();
    if (!App.gamesetting.tweenPlay) return;
    // The slots rise one after another: index 6 waits 240 ms and is in place after 500.
    Tween.get<RefiningItem>(this)
      .set({ shiftY: ENTRY.rise, alpha: 0 })
      .wait(ENTRY.stepMs * this.index)
      .to({ shiftY: 0, alpha: 1 }, ENTRY.ms, Ease.backOut);
  }

  private updateView(): void {
    if (this.isPlay) return;
    const { lockBtn, boxBtn, currImg, jumpLab, effectGroup, redPoint } = this.parts;
    const { slot } = this;
    const finished = slot !== undefined && isFinished(slot, App.clock.serverSecond);
    const refining = slot !== undefined && !finished && this.index === this.furnace.getCurrentIndexByTime();

    lockBtn.visible = !slot;
    boxBtn.visible = slot !== undefined;
    effectGroup.visible = finished;
    currImg.visible = jumpLab.visible = refining;
    if (refining) jumpLab.playTween();
    else jumpLab.stopTween();
    // On a filled slot the dot calls for claiming; on a vacant one it says that something could be
    // put in now.
    redPoint.visible = slot ? finished : this.isOpen && this.furnace.hasMaterials();
    if (slot) this.showMaterial(slot, finished);
    else this.showVacancy();

    // Only after showMaterial, which compares the slot with the previous redraw.
    this.preNum = this.furnace.info.pis?.length ?? 0;
    this.wasVacant = !slot;
    if (this.index > 0 || this.furnace.kind !== FurnaceKind.Role) return;
    App.guide.execute(GuideView.Refining, 2, lockBtn);
    if (finished) App.guide.execute(GuideView.Refining, 6, boxBtn);
  }

  private showVacancy(): void {
    const { lockImg, stateLab } = this.parts;
    const { isOpen } = this;
    lockImg.source = isOpen ? this.furnace.picture("add") : themeArt("lock");
    stateLab.text = isOpen ? Language.getString("refining_101") : (this.temp?.desc ?? "");
    stateLab.textColor = isOpen ? colors.gain : colors.textMuted;
  }

  private showMaterial(slot: FurnaceSlot, finished: boolean): void {
    const { icon, stateLab } = this.parts;
    const material = new GoodsInfo(slot.i);
    icon.data = material;
    stateLab.richText = finished ? Language.getString("explore17_1") : material.name;
    stateLab.textColor = qualityColor(material.quality);

    // wasVacant starts false, so materials already there at the first redraw appear without
    // popping in.
    if (finished || !this.wasVacant) return;
    // Those that are put in together follow one another.
    const placesPastLast = Math.max(1, this.index + 1 - this.preNum);
    // With a former list length of 2, the slots at index 2, 3 and 4 wait 150, 300 and 450 ms. A
    // gap filled earlier in the list counts as 1 and waits 150 ms.
    Tween.get(icon)
      .set({ zoom: 0 })
      .wait(POP_IN.stepMs * placesPastLast)
      .to({ zoom: 1 }, POP_IN.ms, Ease.backOut)
      .call(() => this.addChild(App.uiEffFactory.getBurst(EffectData.APERTURE_MC, SLOT_WIDTH / 2, SLOT_WIDTH / 2)));
  }

  private putInHandler(): void {
    if (this.isOpen) App.ui.popup(null, RefiningInputPop, null, this.furnace, this.index);
    else msgTip(this.temp?.desc ?? "");
  }

  /**
   * A finished slot is claimed, a waiting one, whose t is 0, is emptied, and one that is refining
   * only shows its tips. The messages count slots from 1.
   */
  private getRewardHandler(): void {
    const { slot, furnace } = this;
    // The guard is asked last, so taps that are dropped anyway do not reach it.
    if (!slot || this.isPlay || !this.guard.accept()) return;
    if (isFinished(slot, App.clock.serverSecond)) {
      if (furnace.claimsAll()) RefiningMsgProxy.sendGetAllReward(furnace.kind);
      else RefiningMsgProxy.sendGetReward(this.index + 1, furnace.kind);
    } else if (slot.t === 0) {
      // Taken before the request, as the tip waits for the count to fall below it: 3 used must
      // become 2.
      const { usedCount } = furnace;
      RefiningMsgProxy.takeUpItem(this.index + 1, furnace.kind);
      // The bag may have no room for it.
      onceTrue(
        [furnace.updated],
        () => furnace.usedCount < usedCount,
        () => showTip(furnace.texts.takenOut),
      );
    } else {
      TipsManager.instance.show(new GoodsInfo(slot.i));
    }
  }

  private flyIfAmong(indexes: number[]): void {
    const { slot } = this;
    if (!slot || this.isPlay || !indexes.includes(this.index)) return;
    // From here on updateView leaves the slot alone, for 800 ms of flight and 300 ms of rest.
    this.isPlay = true;
    const middle = FLY.size / 2;
    const flyer = this.addChild(plainItem({ size: FLY.size, showNumTxt: false, data: new GoodsInfo(slot.i) }));
    // The anchor in its middle makes it shrink towards that point instead of its top left corner.
    flyer.set({
      anchorOffsetX: middle,
      anchorOffsetY: middle,
      x: SLOT_WIDTH / 2,
      y: SLOT_WIDTH / 2,
      touchEnabled: false,
    });
    // The target is given on the stage, while the flyer moves in this slot's own coordinates, so
    // each slot has to convert it.
    const { x, y } = this.globalToLocal(StageManager.stageWidth / 2, StageManager.stageHeight / 3);
    Tween.get(flyer)
      .to({ x, y, scaleX: FLY.endScale, scaleY: FLY.endScale }, FLY.ms)
      .set({ visible: false })
      .wait(FLY.restMs)
      .call(() => {
        flyer.dispose();
        // Must be cleared before updateView, which returns at once while it is set.
        this.isPlay = false;
        this.updateView();
      });
  }
}
