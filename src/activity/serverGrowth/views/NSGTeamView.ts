/*
 * Shows the group buy of one day: the pack with its buy button on top, and below it the team gifts
 * that open up as more players join. `updateView` fills both from `App.nsg` and the offers of the
 * day, at the start and whenever purchases or numbers of buyers change. The button and the rows of
 * the gifts lead to the same `join`, which has the price confirmed before the purchase is sent.
 */
import { App } from "@/core/App";
import type { PrivilegeTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { CHARGING_CLOSED, canOrder } from "@/core/player/charging";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, type PartsOf, row, skin } from "@/engine";
import { confirmTicket } from "@/shop/payment/confirmTicket";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { claimList } from "@/widgets/kit/ClaimList";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { claimStateOf } from "@/widgets/kit/claimState";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { bodyText, goldPanel, page, primaryButton, spacing, stamp } from "@/widgets/theme";
import { NSGMsgProxy } from "../NSGMsgProxy";
import { buyersNeeded, groupBuyPrice, NsgOffer, nsgGoods, nsgOffers } from "../rules";
import { dayHead } from "./dayHead";

const teamViewSkin = (day: number) =>
  skin("NSGTeamView", () => {
    const numTxt = bodyText({ bold: true });
    const packGoods = rewardStrip({ size: 64, justify: "start" });
    const buyBtn = primaryButton("shop6", { width: 150 });
    const joinedMark = stamp("nsg_joined", "jade");
    const itemList = claimList();
    const pack = goldPanel(
      row(
        { gap: spacing.md, align: "center" },
        column({ flex: 1, gap: spacing.sm }, numTxt, packGoods),
        buyBtn,
        joinedMark,
      ),
    );
    return {
      root: page(dayHead(day, 3), pack, itemList),
      parts: { numTxt, packGoods, buyBtn, joinedMark, itemList },
    };
  });

/** The group buy of a day: the more players join, the more each of them gets. */
export class NSGTeamView extends BaseUI<PartsOf<ReturnType<typeof teamViewSkin>>> {
  private readonly pack: PrivilegeTemp | undefined;
  private readonly guard = new TapGuard();

  constructor(private readonly day: number) {
    super("NSGTeamView", teamViewSkin(day));
    // A day shows one pack, the first on offer. Without any this stays undefined, and the view
    // then has no goods, no button and nothing to join.
    this.pack = nsgOffers(NsgOffer.GroupBuy, day)[0];
  }

  /**
   * The flag has to be set before the event goes out, since the event makes the red points check
   * again and they read the flag. The other way round the dot would stay lit until some later
   * event.
   */
  pageShown(): void {
    App.nsg.isTeamViewTouch = true;
    DispatcherManager.dispatch(GEvent.NSG_FAKEINFO);
    NSGMsgProxy.sendPanel(this.day);
  }

  protected override initData(): void {
    this.onTap(this.parts.buyBtn, this.join);
    this.refreshOn([GEvent.NSG_INFO, GEvent.NSG_FAKEINFO], this.updateView);
    this.updateView();
  }

  private join(): void {
    const { pack } = this;
    // The pack is tested before the guard, so a tap that can buy nothing does not use up the
    // guard. The request is sent from the callback of `confirmTicket`, not by the tap itself.
    if (pack && this.guard.accept()) confirmTicket(groupBuyPrice(pack), () => NSGMsgProxy.sendDirectBuy(pack.id));
  }

  private updateView(): void {
    const { day, pack, parts } = this;
    const isJoined = App.nsg.getTeamDBStatus(day);
    parts.numTxt.text = Language.getString("nsg_buyers", App.nsg.getBuyNumberByType(day));
    parts.packGoods.goods = pack && nsgGoods(pack);
    // The button needs a pack, a player who has not joined yet, and a price that can be ordered
    // now. It has to be set before the rows are built, because `describe` reads its visibility.
    parts.buyBtn.set({
      visible: pack !== undefined && !isJoined && canOrder(groupBuyPrice(pack)),
      label: pack ? Language.getString("purchase02", groupBuyPrice(pack)) : "",
    });
    parts.joinedMark.visible = isJoined;
    parts.itemList.entries = nsgOffers(NsgOffer.TeamGift, day).map((gift) => this.describe(gift));
  }

  /**
   * With 30 players joined and 50 needed, the row shows 30 of 50 and cannot be claimed, even by a
   * player who has joined.
   */
  private describe(gift: PrivilegeTemp): ClaimEntry {
    const { nsg } = App;
    const needed = buyersNeeded(gift);
    // The rows offer the way to join exactly while the button is shown. A player who can neither
    // join nor has joined is given the reason instead.
    const canJoin = this.parts.buyBtn.visible;
    return {
      title: Language.getString("nsg_team_gift", needed),
      rewards: nsgGoods(gift),
      progress: [nsg.getBuyNumberByType(this.day), needed],
      state: claimStateOf(nsg.getTeamGiftCanRecive(this.day, gift), nsg.getTeamGiftIsGet(this.day, gift.id)),
      claim: () => NSGMsgProxy.sendGetTeamGift(gift.id),
      goKey: "nsg_join",
      go: canJoin ? () => this.join() : undefined,
      reason: canJoin || nsg.getTeamDBStatus(this.day) ? undefined : Language.getString(CHARGING_CLOSED),
    };
  }
}
