/*
 * Shows the temple in one of two states, chosen by whether the first land god has a star: the
 * offering now in the furnace, or the chapter that unlocking him needs. updateView draws
 * everything from shared state in App.explore and landGodFurnace, once on opening and again on
 * each game event that may have changed it. The tap handlers change nothing on screen themselves.
 * They send a request, open a popup or show a tip, and the redraw follows from the events.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { ConfigManager } from "@/core/config/ConfigManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { previewGoods } from "@/core/goods/goodsList";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { RefiningMsgProxy } from "@/items/refining/RefiningMsgProxy";
import { slotRows } from "@/items/refining/rules";
import { RefiningItem } from "@/items/refining/views/RefiningItem";
import { RefiningOutputView } from "@/items/refining/views/RefiningOutputView";
import { RefiningSpeedPop } from "@/items/refining/views/RefiningSpeedPop";
import { SLOT_PLACES } from "@/items/refining/views/RefiningView";
import { EffectData } from "@/widgets/effects/EffectData";
import { popInSides } from "@/widgets/effects/popInSides";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { colors, qualityColor } from "@/widgets/theme";
import { ExploreMsgProxy } from "../../ExploreMsgProxy";
import { landGodFurnace } from "../LandGodFurnace";
import { landGodArt } from "../landGodArt";
import { FIRST_LAND_GOD, LAND_GOD_KEY } from "../protocol";
import { canWish, isWishOpen, LAND_GOD_EVENTS, landGodChecks } from "../redPoints";
import { landGodType, UNLOCK_PREVIEW, wishTerms } from "../rules";
import { landGodSkin } from "./LandGodView.skin";

const SHOW = { x: 245, y: 300 } as const;

/** The land god's temple: the offerings that he turns into gifts, and the wish that they earn. */
export class LandGodView extends BaseUI<PartsOf<typeof landGodSkin>> {
  private readonly guard = new TapGuard();

  constructor() {
    super("LandGodView", landGodSkin);
  }

  protected override initView(): void {
    const { itemGroup, wishBtn, rewardList } = this.parts;
    // Cut to the number of slot rows, so that a place in the shared table without a slot gets no
    // item. The item takes the index from 0 while its name counts from 1, so index 0 becomes
    // "slot1".
    const places = SLOT_PLACES.slice(0, slotRows(landGodFurnace.slots).length);
    for (const [index, [x, y]] of places.entries()) {
      itemGroup.addChild(new RefiningItem(landGodFurnace, index).set({ x, y, name: `slot${index + 1}` }));
    }
    wishBtn.iconSource = landGodArt.frame("wish");
    wishBtn.meaning = Language.getString("explore_fortune");
    // The bar's length is set once here. updateView moves only its value, and reads the same need
    // for a full bar.
    wishBtn.maxValue = wishTerms().need;
    rewardList.goods = previewGoods(UNLOCK_PREVIEW);
  }

  protected override initEvent(): void {
    const { speedGroup, speedBtn, outputBtn, wishBtn, unlockBtn, timeTxt } = this.parts;
    const names = "landgod_output_";
    this.onTap(speedGroup, this.speedUp);
    this.onTap(speedBtn, this.speedUp);
    this.onTap(outputBtn, () =>
      App.ui.popup(null, RefiningOutputView, null, ConfigManager.instance.getDataByName("LANDGOD_PREVIEW"), names),
    );
    this.onTap(wishBtn, this.wish);
    this.onTap(unlockBtn, this.unlock);
    // When the countdown ends, the client does not finish the slot itself but asks for the
    // furnace's state again.
    this.addEnginEvent(timeTxt, "complete", () => RefiningMsgProxy.requestUpdate(LAND_GOD_KEY, landGodFurnace.kind));
    bindRedPoint(unlockBtn, landGodChecks.checkLandgodOpenRP, LAND_GOD_EVENTS);
    // These two events only play the burst. The slots and the wish bar are redrawn by the group of
    // events below.
    this.refreshOn([GEvent.REFINING_SINGLE, GEvent.REFINING_MANY], this.showBurst);
    this.refreshOn(
      [GEvent.LANDGOD_INFO, GEvent.LANDGOD_LIANYAO, GEvent.CHAPTER_CHANGE, GEvent.TRIGGER_EVENT_UPDATE],
      this.updateView,
    );
  }

  protected override initData(): void {
    const { outputBtn, speedBtn, themeEntry, wishBtn } = this.parts;
    this.updateView();
    popInSides([outputBtn, speedBtn], [themeEntry, wishBtn]);
  }

  private updateView(): void {
    const { figureImg, shownTxt, openGroup, lockGroup, wishBtn } = this.parts;
    const hasCome = App.explore.getLandgodStarBystype(FIRST_LAND_GOD) > 0;
    // The || also turns a 0 into the first land god, which ?? would let through. If the type has
    // no row, the figure falls back to the first god and the quality to 0.
    const shown = landGodType(App.explore.getLandgodIllStype() || FIRST_LAND_GOD);
    figureImg.source = landGodArt.figure(shown?.icon ?? FIRST_LAND_GOD);
    shownTxt.set({ text: shown?.name ?? "", textColor: qualityColor(shown?.qua ?? 0) });
    openGroup.visible = hasCome;
    lockGroup.visible = !hasCome;
    // An open wish fills the bar whatever the furnace's count says: with a need of 10 and a count
    // of 0, it still shows 10 of 10.
    wishBtn.value = isWishOpen() ? wishTerms().need : (landGodFurnace.info.pro ?? 0);
    if (hasCome) this.showOffering();
    else this.showCondition();
  }

  private showOffering(): void {
    const { speedGroup, restGroup, goodsCell, nameTxt, timeTxt } = this.parts;
    const slot = landGodFurnace.currentSlot;
    speedGroup.visible = slot !== undefined;
    restGroup.visible = !slot;
    // Set before the early return, so that an empty furnace also overwrites the end time of the
    // slot shown before.
    timeTxt.endSecond = slot?.t;
    if (!slot) return;
    const offering = new GoodsInfo(slot.i);
    goodsCell.data = offering;
    nameTxt.set({ text: offering.name, textColor: qualityColor(offering.quality) });
  }

  private showCondition(): void {
    const { chapter } = App.playerVo;
    // A missing row or value counts as 0. With a need of 30, chapter 30 already gives the gain
    // colour and chapter 29 the red one.
    const needed = Number(landGodType(FIRST_LAND_GOD)?.fp ?? 0);
    this.parts.condTxt.set({
      text: Language.getString("explore20", needed, chapter, needed),
      textColor: chapter >= needed ? colors.gain : colors.redLight,
    });
  }

  /**
   * Uses the same check as the red dot on the button, so a tap sends the request just when the
   * check behind the dot holds.
   */
  private unlock(): void {
    if (landGodChecks.checkLandgodOpenRP()) ExploreMsgProxy.actLandgod(FIRST_LAND_GOD);
    else showTip("explore_land_far");
  }

  /**
   * Both speedGroup and speedBtn lead here. showOffering hides only the group when nothing is
   * being refined, so the empty case needs its own answer.
   */
  private speedUp(): void {
    if (landGodFurnace.currentSlot) App.ui.popup(null, RefiningSpeedPop, null, landGodFurnace);
    else showTip("explore33");
  }

  /** A wish that has been made stays open until its gift is chosen. */
  private wish(): void {
    // The order matters: an open wish leads to its event without asking canWish again, and the
    // guard is asked last, so that only a tap about to send a request counts against it.
    if (isWishOpen()) App.triggevt.triggerEvent(wishTerms().event);
    else if (!canWish()) showTip("explore31");
    else if (this.guard.accept()) RefiningMsgProxy.sendLotter(landGodFurnace.kind);
  }

  private showBurst(): void {
    this.parts.board.addChild(App.uiEffFactory.getBurst(EffectData.QIANGHUA, SHOW.x, SHOW.y));
  }
}
