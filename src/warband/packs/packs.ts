/*
 * Chooses which packs the band's window offers and whether one of them deserves a dot. Two son
 * types are joined in a fixed order: at sign-in step 3, the packs of 3 come first and those of 100
 * after them.
 */
import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import type { RedDot } from "@/core/redpoint/RedDot";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { BAND_PACKS, BandSwitch, GRADE_PACKS } from "../model/rules";

/** Those on sale at the step that the members' sign-ins have opened, and those of the band's grades. */
export const bandPacks = (): readonly GiftPackTemp[] =>
  [App.bt.getSignStep(), GRADE_PACKS].flatMap((shelf) =>
    IndulgenceGiftCate.instance.getTempByMasAndsontype(BAND_PACKS, shelf),
  );

/**
 * Without a band, or with the switch shut, this is false before any pack is looked up.
 */
export const checkBattleTPackRed = (): boolean =>
  App.bt.isJoin &&
  SwitchHelps.isopen(BandSwitch.Packs, false) &&
  bandPacks().some((pack) => App.directBuy.callsBuyer(pack));

export const packsDot: RedDot = {
  check: checkBattleTPackRed,
  events: [GEvent.GOODPACKAGE_UPDATE, GEvent.GOODS_UPDATE, GEvent.POINT_CHANGE, GEvent.MY_BT_INFO_UPDATE],
};
