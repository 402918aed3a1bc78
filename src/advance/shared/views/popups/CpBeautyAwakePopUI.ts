/*
 * Shows what the next awakening of a card costs and gives, and carries it out. `awakening`
 * supplies the row, count, needs and verdict, both for drawing and again at the tap. The tap
 * passes through the verdict, then a question about substitutes, and only then sends the request.
 * Success is noticed by a later refresh that finds a higher count than was shown last, which opens
 * the announcement.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { type GoodsAmount, mergeGoods, totalCount } from "@/core/goods/goodsList";
import { qualityColor } from "@/core/goods/qualities";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { StringUtil } from "@/core/utils/StringUtil";
import type { PartsOf } from "@/engine";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { AS_GAIN } from "@/widgets/numbers/FightView";
import { awakening } from "../../awakening";
import { ownerOf, presentOf } from "../../growthOwners";
import { levelAttrs, powerOf } from "../../rules/cardAttrs";
import type { AwakeNeed } from "../../rules/starRules";
import { actOn } from "../actOn";
import { isStarAwaited, requestStar } from "../cards/requestStar";
import { awakePopSkin } from "./CpBeautyAwakePopUI.skin";
import { CpBeautyAwakeUpStarPopUI } from "./CpBeautyAwakeUpStarPopUI";
import { RefreshingPop } from "./RefreshingPop";

/** Despite its name: awakens a card of any system that has all its stars, at the price of spare cards. */
export class CpBeautyAwakePopUI extends RefreshingPop<PartsOf<typeof awakePopSkin>, [card: UpgradeTemp]> {
  /** The awakenings that it showed last, by which it tells that one has come. */
  private shownStar: number | undefined;

  constructor() {
    super("CpBeautyAwakePopUI", awakePopSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.awakeBtn, () => this.withParams(this.awaken));
  }

  protected override eventsOf({ masType }: UpgradeTemp) {
    // The needs are paid from held goods, so changes in held counts must redraw the pop-up as well
    // as the events of the card's own system.
    return [...(ownerOf(masType).events ?? []), ...HELD_COUNT_EVENTS];
  }

  protected override updateView(card: UpgradeTemp): void {
    const { parts } = this;
    const state = awakening(card);
    if (!state) return;
    const { row, star, needs, verdict } = state;
    // On the first drawing nothing has been shown yet, so the count is compared with itself and
    // nothing is announced. If 2 was shown and a refresh finds 3, the pop-up for 3 opens. This
    // must run before the next line overwrites the old count.
    if (star > (this.shownStar ?? star)) App.ui.popup(null, CpBeautyAwakeUpStarPopUI, null, row, star);
    this.shownStar = star;
    const atTop = star >= row.maxgrade;
    const { icon: cardIcon = 0, name = "", qua = 0 } = presentOf(card);
    const picture = App.tool.getCardPath(card.masType, cardIcon, card.sonType);
    // At the last awakening there is no next level to work out, so the comparison gets only the
    // present attributes.
    const [now, next] = [levelAttrs(row, star), atTop ? undefined : levelAttrs(row, star + 1)];
    for (const [index, { icon, stars, moons }] of [parts.nowCard, parts.nextCard].entries()) {
      icon.source = picture;
      // The index is 0 for the present card and 1 for the next. Stars therefore show only on a
      // present card that has never awakened: count 0 gives stars and then one moon, count 2 gives
      // two moons and then three.
      stars.visible = star + index === 0;
      moons.awakeStar = star + index;
    }
    parts.nameLab.set({ text: name, quality: qua });
    parts.attrs.compare(now, next);
    parts.power.update(powerOf(next) - powerOf(now), AS_GAIN);
    for (const part of [parts.nextCard.view, parts.arrowImg, parts.power, parts.costGroup]) part.visible = !atTop;
    parts.rewards.goods = this.rewardsOf(card);
    // With the default empty `rewardsOf` this section stays hidden; a subclass that returns goods
    // makes it appear.
    parts.rewardGroup.visible = !atTop && parts.rewards.goods.length > 0;
    parts.maxLab.visible = atTop;
    parts.needList.items = needs;
    parts.noteLab.text = noteOn(needs);
    showRedPoint(parts.awakeBtn, verdict.ok);
  }

  /** Hook: what an awakening earns besides its attributes. */
  protected rewardsOf(_card: UpgradeTemp): GoodsAmount[] {
    return [];
  }

  private awaken(card: UpgradeTemp): void {
    const state = awakening(card);
    // The state is read afresh, as it may have changed since the drawing. A tap is dropped while
    // the answer for this row and count is still awaited, so that one awakening isn't requested
    // twice.
    if (!state || isStarAwaited(state.row, state.star)) return;
    const send = () => App.tool.requestSkgAwake(card.masType, card.sonType);
    actOn(state.verdict, () => confirmSubstitutes(state.needs, () => requestStar(state.row, state.star, send)));
  }
}

/** What spare cards are, and what stands in for them. */
function noteOn(needs: readonly AwakeNeed[]): string {
  const { substitute } = needs.find((each) => each.substitute > 0) ?? {};
  return substitute
    ? Language.getString("advance_awake_hint", new GoodsInfo(substitute).name)
    : Language.getString("advance_awake_spares");
}

/** The items that would stand in for missing spare cards. */
function getStarInfo(needs: readonly AwakeNeed[]): GoodsAmount[] {
  const shortfalls = needs.map(({ need, stock, substitute: tid }) => {
    // The stock can hold the substitute too, so that is left out of the count. A need of 3 with 1
    // spare card and 5 substitutes has 1 spare, which leaves 2 for the substitute to cover.
    const spares = totalCount(stock.filter((each) => each.tid !== tid));
    return { tid, count: need - spares };
  });
  // Needs that the spares cover come to zero or less, such as 2 needed with 3 spares giving -1,
  // and drop out before the merge.
  return mergeGoods(shortfalls.filter(({ count }) => count > 0));
}

/** Asks first when substitutes would have to make up for missing cards. */
function confirmSubstitutes(needs: readonly AwakeNeed[], awaken: () => void): void {
  const substitutes = getStarInfo(needs);
  if (substitutes.length === 0) {
    awaken();
    return;
  }
  const names = substitutes.map(({ tid, count }) => {
    const { name, quality } = new GoodsInfo(tid);
    return `${StringUtil.addColor(name, qualityColor(quality))}×${count}`;
  });
  const goods = substitutes.map(({ tid, count }) => ({ id: tid, count }));
  // The awakening is passed on as the confirm handler, so nothing is sent until the player agrees.
  Alert.showFn(Language.getString("advance_awake_substitute", names.join("、")), { goods, confirm: awaken });
}
