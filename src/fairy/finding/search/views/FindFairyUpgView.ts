/*
 * Shows one fairy with her stars, power and progress, and sends the requests that raise her. The
 * chosen number in fairy drives everything: arrows, tabs and initData set it through subType,
 * which calls updateView, and that redraws all parts from App.ff and the configuration. The
 * buttons do not change the page themselves; it is redrawn when a fairy event arrives. The last
 * star drawn is remembered, to tell a rise from a mere change of fairy.
 */
import { confirmItemShow } from "@/advance/shared/confirmItemShow";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { nameCard } from "@/advance/show/views/nameCard";
import { App } from "@/core/App";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sumOf } from "@/core/utils/lists";
import { inPercent, PERCENT } from "@/core/utils/shares";
import type { PartsOf } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { FindFairyMsgProxy } from "../../FindFairyMsgProxy";
import { FF_REBIRTH, fairyPicture, privilegeButton } from "../../fairyArt";
import { Fairy, FairyRaise, FairyTrack } from "../../protocol";
import { FAIRY_EVENTS, findFairyChecks } from "../../redPoints";
import { fairyFormulas } from "../../rules/curves";
import { fairyAttrs, fairyFood, fairyRow, fairyRows } from "../../rules/fairies";
import { arePagesOpen } from "../arePagesOpen";
import { FindFairyAttrPop } from "./FindFairyAttrPop";
import { SpeechMood } from "./FindFairyAvatarChatView";
import { FindFairyPackPop } from "./FindFairyPackPop";
import { findFairyUpgSkin } from "./FindFairyUpgView.skin";

/** Raises one fairy star by star, and leads to her pages. */
export class FindFairyUpgView extends BaseUI<PartsOf<typeof findFairyUpgSkin>> {
  private fairy = 0;
  /** What the stars last showed, so that only a rise is celebrated, and not another fairy. */
  private drawn = { fairy: 0, star: 0 };

  constructor() {
    super("FindFairyUpgView", findFairyUpgSkin);
  }

  /**
   * Anything but a number is ignored, so opening the page without a choice keeps the fairy shown
   * before.
   */
  preData(fairy?: unknown): void {
    if (typeof fairy === "number") this.subType = fairy;
  }

  get subType(): number {
    return this.fairy;
  }

  /**
   * Until initFinish holds, only the number is stored; drawing would need parts that may not be
   * ready.
   */
  set subType(fairy: number) {
    this.fairy = fairy;
    if (this.initFinish) this.updateView();
  }

  protected override initEvent(): void {
    const { figure, preBtn, nextBtn, privilegeBtn, attrBtn, showBtn, packBtn, cost, upgBtn, autoBtn } = this.parts;
    this.onTap(figure, () => figure.showOff());
    this.onTap(preBtn, () => this.leaf(-1));
    this.onTap(nextBtn, () => this.leaf(1));
    // The handlers read this.fairy at the tap, so they follow the arrows without being bound
    // again.
    this.onTap(privilegeBtn, () => App.ui.open(UIConst.FIND_FAIRY_PRI, this.fairy, 0));
    this.onTap(attrBtn, () => App.ui.popup(UIConst.FIND_FAIRY, FindFairyAttrPop, null, this.fairy));
    this.onTap(showBtn, this.show);
    this.onTap(packBtn, () => App.ui.popup(UIConst.FIND_FAIRY, FindFairyPackPop, null, this.fairy));
    cost.bind(upgBtn, () => FindFairyMsgProxy.raise(FairyRaise.One, this.fairy));
    cost.bind(autoBtn, () => FindFairyMsgProxy.raise(FairyRaise.Star, this.fairy));
    this.refreshOn(FAIRY_EVENTS, this.updateView);
  }

  protected override initData(): void {
    const gained = this.fairies.filter((fairy) => App.ff.getStarGrade(fairy) > 0);
    // The check is passed bare to find, and to some further down, so it also receives the index
    // and the list. A second, optional parameter on it would be filled by accident.
    const calling = gained.find(findFairyChecks.checkFindFairyUpgRedBySub);
    // A fairy already chosen wins, then a gained one with a dot, then the first gained, then the
    // one being sought. The || is needed because 0 stands for no choice.
    this.subType = this.fairy || (calling ?? gained[0]) || App.ff.getCurDrawSub();
  }

  private get fairies(): number[] {
    return fairyRows().flatMap(({ sonType, hide }) => (hide ? [] : sonType));
  }

  private leaf(by: number): void {
    const { fairies } = this;
    // Wraps at both ends. With five fairies, going back from index 0 gives -1, which at() reads as
    // the last; going on from index 4 gives 5 % 5 = 0. An empty list yields undefined, and nothing
    // changes.
    const next = fairies.at((fairies.indexOf(this.fairy) + by) % fairies.length);
    if (next) this.subType = next;
  }

  private updateView(): void {
    const { parts, fairy } = this;
    const card = fairyRow(fairy);
    // Without a row the page keeps what it showed before.
    if (!card) return;
    const harmony = App.ff.checkHarmony(fairy);
    const [star, step] = [App.ff.getStarGrade(fairy), App.ff.getStep(fairy)];
    parts.bgImg.source = sceneryName(harmony ? "fairy_upgrade_harmony" : "fairy_upgrade");
    nameCard(parts.plate, card);
    parts.figure.showCard(card);
    parts.figure.alpha = star > 0 ? 1 : 0.6;
    parts.bubble.preData(fairy, step > 0 ? SpeechMood.Friend : SpeechMood.Distant);
    parts.quaImg.source = fairyPicture(`${harmony ? "hm_" : ""}qua_${Math.max(1, step)}`);
    parts.privilegeBtn.visible = arePagesOpen(fairy);
    parts.privilegeBtn.parts.picture.source = privilegeButton(fairy);
    parts.privilegeRing.key = fairy === Fairy.DirtRebirth ? FF_REBIRTH : EffectData.TONGYONG;
    parts.showBtn.visible = step > 0;
    parts.packBtn.visible = star > 0;
    showRedPoint(parts.packBtn, findFairyChecks.checkFindFairyPackRed(fairy));
    // The dot on the next arrow speaks for all other fairies, not only for the neighbour, so the
    // player may have to leaf several times.
    const others = this.fairies.filter((other) => other !== fairy);
    showRedPoint(parts.nextBtn, others.some(findFairyChecks.checkFindFairyUpgRedBySub));
    showRedPoint(parts.privilegeBtn, findFairyChecks.checkFFTurnupRed(fairy));
    parts.godForce.value = fairyFormulas.getFindFairyGodAttr(step, fairy);
    // A fairy not yet gained is shown with the power of her first star, as 0 stars would have
    // nothing to show.
    parts.power.update(powerOf(fairyAttrs(fairy, Math.max(1, star))));
    this.showProgress(star, card.maxgrade);
    this.showStars(star);
  }

  private showProgress(star: number, top: number): void {
    const { fairy } = this;
    const { bar, cost, raiseGroup, maxImg, lockLab, lockImg } = this.parts;
    // The curve gives totals, so both ends are taken relative to the present star. If star 3
    // begins at 300 and star 4 at 500, a total of 350 reads 50/200 and fills a quarter of the bar.
    // At the top star the curve is still asked for one star more, but that result is not shown.
    const low = fairyFormulas.getFindFariyExp(star, fairy);
    const span = fairyFormulas.getFindFariyExp(star + 1, fairy) - low;
    const exp = App.ff.getTotalExp(fairy) - low;
    const isTop = star >= top;
    bar.value = isTop ? PERCENT : star > 0 ? Math.max(0, Math.floor(inPercent(exp, span))) : 0;
    const words = isTop ? Language.getString("public014") : star > 0 ? `${exp}/${span}` : "";
    // The words are fixed beforehand, because the bar's own value is a percentage and the label
    // shows experience.
    bar.labelFunction = () => words;
    cost.cost = { tid: fairyFood(fairy), count: 1 };
    raiseGroup.visible = star > 0 && !isTop;
    maxImg.visible = isTop;
    lockImg.visible = lockLab.visible = star === 0;
  }

  private showStars(star: number): void {
    const { fairy, drawn } = this;
    // Compared before drawn is overwritten. From 4 to 5 on the same fairy plays the effect; from 0
    // to 1 does not, nor does leafing from a fairy with 2 stars to one with 7.
    if (drawn.fairy === fairy && star > drawn.star && star > 1) SuccessTips.playEffect(SuccessTips.shengxing);
    this.drawn = { fairy, star };
    this.parts.starView.currStar = star;
  }

  private show(): void {
    const { fairy } = this;
    const harmony = App.ff.checkHarmony(fairy);
    const star = App.ff.getStarGrade(fairy);
    // The sum in p1 and the count in p2 cover only fairies of the same kind, harmony or ordinary,
    // as the one shown.
    const shown = {
      mt: FairyTrack.Fairies,
      st: fairy,
      cap: App.ff.getCap(fairy),
      star,
      gr: star,
      jt: 0,
      sw: 0,
      p1: sumOf(App.ff.fairiesOf(harmony), (other) => App.ff.getCap(other)),
      p2: harmony ? App.ff.getHarmongActNum() : App.ff.getActiveNum(),
      p3: 0,
      p4: 0,
    };
    confirmItemShow(shown, App.territory);
  }
}
