/*
 * The usual window of a pushed pack, and the base of the festive one. It adds rebate, picture, end
 * time and purchase limit to the texts of `PushPackWindow`.
 */
import type { GiftPackTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { PackType } from "@/shop/packs/rules";
import type { OfferTexts } from "@/shop/showcase/OfferPop";
import type { OfferLook } from "@/shop/showcase/OfferPop.skin";
import { pushArt } from "../pushArt";
import { PushPackWindow } from "./PushPackWindow";

/** The master type of the packs whose time the feature behind them limits. */
const OTHERWISE_LIMITED = 85;

export class PushPackFrame extends PushPackWindow {
  constructor(id = "PushPackFrame", look: Partial<OfferLook> = {}) {
    // `look` is spread last, so a subclass can replace the picture and keep the title.
    super(id, { titleKey: "directbuy18", backdrop: pushArt("1"), ...look });
  }

  protected override describe(pack: GiftPackTemp): OfferTexts {
    const isUpgradeGift = pack.mastype === PackType.UpgradeGift;
    const endSecond = pack.mastype === OTHERWISE_LIMITED ? undefined : this.endOf(pack);
    const limit = pack.mastype === OTHERWISE_LIMITED ? "purchase11" : "purchase10";
    // The fields after the spread win over those of `super`. A limit text appears only when there
    // is no end time and the pack is no upgrade gift.
    return {
      ...super.describe(pack),
      rebate: isUpgradeGift ? undefined : pack.p3,
      backdrop: pack.p6 ? pushArt(pack.p6) : undefined,
      endSecond,
      limit: endSecond || isUpgradeGift ? "" : Language.getString(limit, 1),
    };
  }
}
