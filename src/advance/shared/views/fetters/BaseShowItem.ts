/*
 * Draws one member of a fetter once, from its card's row, its star and the step that the fetter is
 * at. All of it happens in the constructor, so a change shows only when the fetter view builds a
 * new item. Whether the member can be lit is worked out there too, and decides both the red dot
 * and what a tap does.
 */
import { App } from "@/core/App";
import { qualityArt } from "@/core/goods/qualities";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { colors } from "@/widgets/theme";
import { TurnSuitMsgProxy } from "../../light/TurnSuitMsgProxy";
import { type FetterMember, FetterStep } from "../../rules/fetterProgress";
import { costOf, rowOf, sourceTextOf } from "../../rules/upgradeRows";
import { fetterIconSkin } from "./fetterIcon.skin";

/** A member of a fetter, and how far it has done its share. A tap lights it up if it can be, or shows its card. */
export class BaseShowItem extends BaseUI<PartsOf<typeof fetterIconSkin>> {
  constructor({ card: id, lightKey, ready }: FetterMember, step: number) {
    super("BaseShowItem", fetterIconSkin);
    const card = id && rowOf(id.masType, id.sonType);
    // A member without a card or a known row stays a blank cell that takes no taps.
    if (!card) return;
    const { frame, picture, nameLab, starView, redPointImg } = this.parts;
    const { tid } = costOf(card);
    const star = App.tool.getAllStar(card.masType, card.sonType);
    const canLight = lightKey !== undefined && !ready && App.ts.lightUp(lightKey).ok;

    frame.source = qualityArt(card.qua ?? 0);
    picture.set({ source: IconManager.getGoodsIconSrc(tid), filters: star > 0 ? [] : [UIFilter.getGrayFilter()] });
    // An owned card tells its state; one without a star tells where it comes from, or failing that
    // its name.
    nameLab.text = star > 0 ? stateText(step, ready) : sourceTextOf(card) || (card.name ?? "");
    nameLab.textColor = ready ? colors.gain : colors.textGold;
    // Stars are drawn only in the step that counts them, where `stateText` returns no words.
    starView.currStar = step === FetterStep.Stars ? star : 0;
    redPointImg.visible = canLight;
    actAsButton(this);
    this.onTap(this, () => (canLight ? TurnSuitMsgProxy.sendLigntUp(lightKey) : App.goods.showGoodsTips(tid)));
  }
}

/** Where the stars themselves count, they speak for it. */
function stateText(step: number, ready: boolean): string {
  if (step === FetterStep.LightUp) return Language.getString(ready ? "advance_lit" : "advance_light_up");
  if (step === FetterStep.Awake) return Language.getString(ready ? "advance_awakened" : "advance_not_awakened");
  return "";
}
