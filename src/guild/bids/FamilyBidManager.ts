import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { TemplateManager } from "@/core/config/TemplateManager";
import { singleton } from "@/core/utils/singleton";
import { BuyType } from "@/widgets/buy/buyTypes";
import { BID_TOKEN, type BidRecord, type BidRecords } from "./protocol";
import { DAILY_EXCHANGES, exchangeTerms } from "./rules";

export interface BidLot extends Required<BidRecord> {
  id: number;
  type: number;
  /** What is bid. */
  tid: number;
}

const UNKNOWN: Required<BidRecord> = { api: "", ads: 0, adsn: "", ca: 0, can: "", cb: 0, ast: 0, aet: 0, acp: 0 };

/** The lots for which guild members bid against one another (`App.familyBid`). */
export class FamilyBidManager {
  fmBidInfo: BidRecords = {};
  exchanged = 0;
  /** [what pays an exchange, its price, the tokens that it brings] */
  readonly fmBidConf = exchangeTerms();

  static get instance(): FamilyBidManager {
    return singleton(FamilyBidManager);
  }

  getFmBidExNum(): [used: number, allowed: number] {
    return [this.exchanged, DAILY_EXCHANGES];
  }

  /** Those that run now. */
  getAllBidInfos(): BidLot[] {
    const now = App.clock.serverSecond;
    const lots = Object.entries(this.fmBidInfo).flatMap(([type, records]) =>
      Object.entries(records).map(([id, record]) => ({
        ...UNKNOWN,
        ...record,
        id: Number(id),
        type: Number(type),
        tid: BID_TOKEN,
      })),
    );
    return lots.filter(({ ast, aet }) => ast <= now && now <= aet);
  }

  /** Offers to exchange goods for tokens, and answers whether that is possible. */
  exchangeBidTid(): boolean {
    const [used, allowed] = this.getFmBidExNum();
    const [goodsId, price = 0] = this.fmBidConf;
    if (used >= allowed) {
      showTip("family297");
      return false;
    }
    if (![goodsId, BID_TOKEN].every(TemplateManager.getGoodsTempsById)) return false;
    const offer = { type: BuyType.GuildBid, price, goodsId, canBuy: allowed - used, maximum: allowed };
    void App.ui.showPopup("BuyNumberFrame", offer);
    return true;
  }
}
