import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { FOR_MONEY } from "@/shop/packs/rules";
import { BAND_PACKS, BandSwitch } from "../model/rules";

/** Those on sale at the step that the members' sign-ins have opened. */
export const bandPacks = (): readonly GiftPackTemp[] =>
  IndulgenceGiftCate.instance.getTempByMasAndsontype(BAND_PACKS, App.bt.getSignStep());

export const checkBattleTPackRed = (): boolean =>
  App.bt.isJoin &&
  SwitchHelps.isopen(BandSwitch.Packs, false) &&
  bandPacks().some((pack) => pack.buytype !== FOR_MONEY && App.directBuy.isPackDue(pack));
