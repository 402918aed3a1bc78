/*
 * Lets the player raise the quality of the next box for tokens and then send it. Data comes in
 * through updateView, which runs at the start and on each of the events it is bound to. It
 * compares the box's quality with currStar and either draws the new terms at once through showData
 * or first plays the swap in showMove, which ends in showData. Taps change nothing on screen by
 * themselves: they send a request or open another popup, and the picture follows once the data has
 * changed.
 */
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { GEvent } from "@/core/events/GEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { Color } from "@/core/utils/Color";
import { DateUtil } from "@/core/utils/DateUtil";
import { CENTER, Ease, group, image, type PartsOf, row, skin, spacer, Tween } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { TapGuard } from "@/widgets/kit/TapGuard";
import {
  bodyText,
  footer,
  hint,
  linkButton,
  ONE_LINE,
  plusButton,
  primaryButton,
  sectionHeading,
  smallButton,
  spacing,
  starRow,
} from "@/widgets/theme";
import { escortArt } from "../escortArt";
import { EscortCount, EscortOp, STAR_TOKEN } from "../protocol";
import { dailyLimits, mostStars, STAR_PRIVILEGE, starGoods, starTerms } from "../rules";
import { YaoChiMsgProxy } from "../YaoChiMsgProxy";
import { addEscorts } from "./addEscorts";

/**
 * Both box images share this placement, so the incoming one lies exactly over the outgoing one and
 * the swap ends without a jump.
 */
const BOX = { ...CENTER, width: 190, height: 190 } as const;
/**
 * Twice FADE_MS, so the preview's fade out and fade in (250 + 250) end together with the boxes'
 * swap.
 */
const CHANGE_MS = 500;
const FADE_MS = 250;

const escortSkin = skin("YaoChiEscortPop", () => {
  const nameImg = image("", { left: 0, top: 0, height: 40 });
  const boxImg = image("", BOX);
  // Hidden except during showMove; showData hides it again and gives boxImg the new picture.
  const nextImg = image("", { ...BOX, visible: false });
  const stars = starRow({ maximum: 4, horizontalCenter: 0, bottom: 0 });
  const previewList = rewardStrip();
  const timeTxt = bodyText(ONE_LINE);
  const refreshIcon = smallIcon({ goodsTid: STAR_TOKEN });
  const costTxt = bodyText(ONE_LINE);
  const refreshBtn = smallButton("shop4");
  const refreshGroup = row({ gap: spacing.sm }, refreshIcon, costTxt, refreshBtn);
  const vipTxt = hint(ONE_LINE);
  const vipBtn = linkButton("escort_vip");
  const vipGroup = row({ gap: spacing.sm, justify: "center" }, vipTxt, vipBtn);
  const countTxt = bodyText(ONE_LINE);
  const addBtn = plusButton();
  const escortBtn = primaryButton("yaochi04");
  const frameGroup = popGroup(
    "yaochi28",
    group({ height: 230 }, nameImg, boxImg, nextImg, stars),
    row({ gap: spacing.sm }, timeTxt, spacer(), refreshGroup),
    vipGroup,
    sectionHeading("public107"),
    previewList,
    row({ gap: spacing.sm, justify: "center" }, countTxt, addBtn),
    footer(escortBtn),
  );
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      nameImg,
      boxImg,
      nextImg,
      stars,
      previewList,
      timeTxt,
      costTxt,
      refreshBtn,
      refreshGroup,
      vipTxt,
      vipBtn,
      vipGroup,
      countTxt,
      addBtn,
      escortBtn,
    },
  };
});

/** The next box: how precious it is, and the way to send it. */
export class YaoChiEscortPop extends BasePopFrame<PartsOf<typeof escortSkin>> {
  private readonly guard = new TapGuard();
  /**
   * 0 until the first update, by which updateView knows that there is nothing yet to compare with.
   */
  private currStar = 0;
  /** A better box is on its way in, and shows its terms once it is there. */
  private isMoving = false;

  constructor() {
    super("YaoChiEscortPop", escortSkin);
  }

  protected override initData(): void {
    const { boxImg, refreshBtn, vipBtn, addBtn, escortBtn } = this.parts;
    TweenPlugin.showFloatTween(boxImg);
    this.onTap(refreshBtn, this.chooseStar);
    this.onTap(vipBtn, () => SwitchHelps.openVip());
    this.onTap(addBtn, () => addEscorts("yaochi29"));
    this.onTap(escortBtn, this.escort);
    // Goods change the tokens held and VIP changes the privilege hint, so both need a redraw even
    // when the box stays the same.
    this.refreshOn([GEvent.YAOCHI_INFO_UPDATE, GEvent.GOODS_UPDATE, GEvent.VIP_INFO_UPDATE], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // Without a box of his own the player sees quality 1 with no end time.
    const { qua = 1, et = 0 } = App.yaochi.getCurrMyBoxInfo() ?? {};
    // An end time means that the box has been sent, so nothing is left to choose and the popup
    // closes.
    if (et > 0) {
      this.dispose();
      return;
    }
    // Must be worked out before currStar is overwritten. From 2 to 3 counts as raised; from 0 to
    // 3, on opening, does not, so the popup opens without the swap.
    const isRaised = this.currStar > 0 && qua > this.currStar;
    this.currStar = qua;
    // During a swap just the new quality is noted. The swap's end calls showData, which reads
    // currStar afresh, so a rise from 3 to 4 halfway still ends on the terms of 4.
    if (this.isMoving) return;
    if (isRaised) this.showMove();
    else this.showData();
  }

  private showData(): void {
    // The swap's callback can come after the popup has closed.
    if (this.disposed) return;
    const { nameImg, boxImg, nextImg, stars, timeTxt, countTxt } = this.parts;
    const { currStar } = this;
    stars.value = currStar;
    nameImg.source = escortArt.name(currStar);
    // Undoes where the swap has left this image: 100 to the left, shrunk to 0.7 and transparent.
    boxImg.set({ source: escortArt.box(currStar), alpha: 1, shiftX: 0, zoom: 1 });
    nextImg.visible = false;
    this.showPreview();
    timeTxt.text = Language.getString("yaochi25", DateUtil.formatDateBySec5_3(starTerms(currStar).seconds));
    const left = App.yaochi.countOf(EscortCount.Escorts);
    const color = left > 0 ? Color.s4eff28 : Color.sff2d2d;
    countTxt.richText = Language.getString("yaochi24", color, left, dailyLimits().escorts);
    this.updateCost();
    this.showVip();
  }

  private showPreview(): void {
    this.parts.previewList.goods = App.fairyroad.prizeOf(starGoods(this.currStar));
  }

  private updateCost(): void {
    const { costTxt, refreshGroup } = this.parts;
    const { tokens } = starTerms(this.currStar);
    const held = App.goods.getCountByTId(STAR_TOKEN);
    // At the highest quality there is nothing to buy, so the whole group goes.
    refreshGroup.visible = this.currStar < mostStars();
    // The same comparison as in chooseStar: with 3 held and 3 needed the text is green and the tap
    // goes through.
    costTxt.richText = Language.getString("public108", held >= tokens ? Color.s4eff28 : Color.sff2d2d, held, tokens);
  }

  private showVip(): void {
    const { vipTxt, vipGroup } = this.parts;
    vipTxt.text = Language.getString("yaochi34", PrivilegeHelp.isDescByMasTypeAndSubtype(...STAR_PRIVILEGE));
    const isPrivileged = PrivilegeHelp.isReachByMasTypeAndSonType(...STAR_PRIVILEGE);
    // The hint is for those without the privilege, and for them just as long as the quality can
    // still rise.
    vipGroup.visible = !isPrivileged && this.currStar < mostStars();
  }

  /** The better box takes the place of the last one. */
  private showMove(): void {
    const { boxImg, nextImg, previewList } = this.parts;
    // Set before the tweens start, so that updates in the meantime leave the moving images alone.
    this.isMoving = true;
    // The new box starts 100 to the right, small and transparent, and slides to the middle while
    // the old one leaves to the left.
    nextImg.set({ source: escortArt.box(this.currStar), visible: true, alpha: 0, shiftX: 100, zoom: 0.7 });
    Tween.get(boxImg).to({ shiftX: -100, zoom: 0.7, alpha: 0 }, CHANGE_MS, Ease.quadOut);
    Tween.get(nextImg)
      .to({ shiftX: 0, zoom: 1, alpha: 1 }, CHANGE_MS, Ease.quadOut)
      .call(() => {
        this.isMoving = false;
        this.showData();
      });
    // The goods are exchanged after 250 ms, when the strip is fully transparent, so the change
    // itself is not seen.
    Tween.get(previewList)
      .to({ zoom: 0.8, alpha: 0 }, FADE_MS)
      .call(() => this.showPreview())
      .to({ zoom: 1, alpha: 1 }, FADE_MS);
  }

  private chooseStar(): void {
    const { tokens } = starTerms(this.currStar);
    // The guard is asked last, so a tap that ends in the alert for missing tokens does not use it
    // up.
    if (App.goods.getCountByTId(STAR_TOKEN) < tokens) OutputAlert.show(STAR_TOKEN);
    else if (this.guard.accept()) YaoChiMsgProxy.sendYaochi(EscortOp.ChooseStar);
  }

  private escort(): void {
    // The popup stays open here; updateView closes it once the box has its end time.
    if (App.yaochi.countOf(EscortCount.Escorts) > 0) YaoChiMsgProxy.sendYaochi(EscortOp.Start);
    else addEscorts("yaochi29");
  }
}
