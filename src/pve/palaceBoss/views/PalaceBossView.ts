/*
 * Shows the palace in the boss hall: its boss, the tickets held, the opening hours and the latest
 * heroes, with buttons to enter and to buy tickets. initData fills the page from App.campaign, and
 * events then refresh single parts: goods and hour events run updateView, while PALACE_BOSS_INFO
 * rewrites the plate of heroes. Entering and buying both read the state anew at the tap.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Currency } from "@/core/goods/currencies";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { escapeMarkup } from "@/engine";
import { ChatType } from "@/social/chat/ChatType";
import { enterStatus } from "@/social/chat/campLinks";
import type { BuyOffer } from "@/widgets/buy/BuyNumberFrame";
import { BuyType } from "@/widgets/buy/buyTypes";
import { tellSoldOut } from "@/widgets/buy/tellSoldOut";
import { CampaignMsgProxy } from "../../campaign/CampaignMsgProxy";
import { CampType } from "../../campaign/camps";
import { CampCall } from "../../campaign/protocol";
import { enterCamp } from "../../modes/entry/enterCamp";
import { usualChecks } from "../../modes/entry/usualChecks";
import { BossPage } from "../../modes/page/BossPage";
import { PALACE_TICKET, palaceSale } from "../protocol";

/**
 * The first argument of palaceBossEnter, which asks to enter.
 */
const ENTER = 1;
const HEROES = 3;

/** The palace of several bosses, which opens twice a day. */
export class PalaceBossView extends BossPage {
  constructor() {
    super("PalaceBossView", undefined, "PALACE_BOSS");
  }

  protected override initEvent(): void {
    super.initEvent();
    this.onTap(this.parts.addBtn, this.__addBtnHandler);
    this.addGevent(GEvent.PALACE_BOSS_DEATH, () => showTip("palace_boss_fallen"));
    this.addGevent(GEvent.PALACE_BOSS_INFO, this.__updateFirstInfo);
    this.refreshOn([GEvent.GOODS_UPDATE, QVEvent.UPDATE_HOUR24], this.updateView);
  }

  /**
   * The first camp of the type stands for the whole palace. The stored heroes are wrapped as { n }
   * because __updateFirstInfo also takes the event's data in that shape.
   */
  protected override initData(): void {
    this.showBoss(App.campaign.getCampsByType(CampType.PalaceBoss)[0]);
    this.__updateFirstInfo({ n: App.campaign.palaceHeroes });
  }

  protected override updateView(): void {
    const tickets = App.goods.getCountByTId(PALACE_TICKET);
    this.showCount(Language.getString("palace_boss_ticket", tickets > 0 ? Color.C : Color.D, tickets), PALACE_TICKET);
    this.updateTime();
  }

  /**
   * The request callback marks the palace in enterStatus before it sends anything, then asks to
   * enter, and last sends the map chat message with the map's id.
   */
  protected override __challengeBtnHandler(): void {
    const { reached, canSwitch, bagRoom } = usualChecks;
    enterCamp(this.currTemp, {
      checks: [reached, canSwitch, bagRoom],
      request: ({ mapid }) => {
        enterStatus.add(CampType.PalaceBoss);
        CampaignMsgProxy.palaceBossEnter(ENTER, CampType.PalaceBoss);
        CampaignMsgProxy.enterMapChat(ChatType.CHANNEL_8, { ac: CampCall.Palace, mapid });
      },
    });
  }

  /** Counts down to the end of the present hours, or to the next ones. */
  private updateTime(): void {
    // One time serves two meanings: while the palace is open it is the end of the present hours,
    // and while it is closed it is the next opening. That is why isOpen decides whether it goes to
    // showLeaving or to showEntry.
    const until = App.campaign.nextPBOpenTime ?? 0;
    const isOpen = App.campaign.getPalaceIsOpen();
    if (isOpen) this.showEntry(undefined, true);
    else this.showEntry({ key: "palace_boss_opens", until });
    this.showLeaving(isOpen ? until : undefined);
    this.showNote(Language.getString("palaceboss01"));
  }

  /**
   * Takes the last three names in their given order and fills free places with the rank10 text.
   * From a, b, c, d the plate gets b as its main name, with c and d below; from a alone it gets a
   * and two fillers. A missing n counts as an empty list.
   */
  private __updateFirstInfo({ n: names = [] }: { n?: readonly string[] }): void {
    const latest = names.slice(-HEROES);
    const lines = Array.from({ length: HEROES }, (_, place) => latest[place] ?? Language.getString("rank10"));
    this.showPlate("palace_boss_heroes", lines[0] ?? "", lines.slice(1).map(escapeMarkup).join("\n"));
  }

  private __addBtnHandler(): void {
    const { most, price } = palaceSale();
    // With 5 on sale and 2 bought, 3 can still be bought, and the offer carries 3 as canBuy and 5
    // as maximum. Without a configured sale, most is 0, so the tap ends in tellSoldOut.
    const canBuy = most - App.campaign.palaceBought;
    if (canBuy <= 0) {
      tellSoldOut(App.goods.getCountByTId(PALACE_TICKET));
      return;
    }
    const offer: BuyOffer = {
      type: BuyType.PalaceBoss,
      price,
      goodsId: Currency.point,
      canBuy,
      allowed: canBuy,
      maximum: most,
    };
    void App.ui.showPopup("BuyNumberFrame", offer);
  }
}
