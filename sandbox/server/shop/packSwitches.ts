/*
 * Ties the sale of packs to function switches, by turning a table from master type to switch into
 * one `packChecks` entry per type. `ensureOffered` in packs.ts runs these entries on each purchase
 * or gift, so a switch is asked at that moment and not remembered.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { GAME_OPEN_SWITCH } from "@/activity/gameOpen/protocol";
import { GAME_OPEN_PACKS } from "@/activity/gameOpen/rules";
import { GOD_TRIAL_PACKS, GOD_TRIAL_SWITCH } from "@/activity/godTrial/rules";
import { COUPLE_SWITCH } from "@/couple/model/rules";
import { MARRIAGE_PACKS } from "@/couple/packs/rules";
import { DayPackSwitch } from "@/draw/dayPacks/protocol";
import { WEEKLY_CARD, WELFARE_SWITCH } from "@/guide/welfare/protocol";
import { ROUND_PACK_SWITCHES } from "@/shop/frame/protocol";
import { ONE_KILL_PACKS, ONE_KILL_SWITCH } from "@/shop/oneKill/rules";
import { GIFT_PACKS_SWITCH, PackType } from "@/shop/packs/rules";
import { MINI_CLIENT_SWITCH, MiniClientPacks } from "@/shop/recharge/protocol";
import { VIP_SWITCH } from "@/shop/vip/protocol";
import { XIAN_YU_SWITCHES } from "@/shop/xianyu/rules";
import { ZERO_PACKS, ZERO_PACKS_SWITCH } from "@/shop/zero/rules";
import { ensureOpen } from "../core/switches";

/**
 * Where two sources name the same master type, the later line wins. An entry here has a second
 * effect: `ensureForSale` counts a checked type as sellable, so even its rows without a price pass
 * that test and depend on their conditions and the switch.
 */
const SWITCHES = {
  ...XIAN_YU_SWITCHES,
  ...ROUND_PACK_SWITCHES,
  ...DayPackSwitch,
  [ONE_KILL_PACKS]: ONE_KILL_SWITCH,
  [ZERO_PACKS]: ZERO_PACKS_SWITCH,
  [PackType.Push]: GIFT_PACKS_SWITCH,
  [PackType.UpgradeGift]: GIFT_PACKS_SWITCH,
  [PackType.Vip]: VIP_SWITCH,
  [MiniClientPacks.Sale]: MINI_CLIENT_SWITCH,
  [MiniClientPacks.Gift]: MINI_CLIENT_SWITCH,
  [GOD_TRIAL_PACKS]: GOD_TRIAL_SWITCH,
  [MARRIAGE_PACKS]: COUPLE_SWITCH,
  [GAME_OPEN_PACKS]: GAME_OPEN_SWITCH,
  [WEEKLY_CARD.mastype]: WELFARE_SWITCH,
};

/** Packs are for sale while the function behind them is open. */
export default defineServerFeature({
  packChecks: Object.fromEntries(
    Object.entries(SWITCHES).map(([mastype, switchId]) => [mastype, (player) => ensureOpen(player, switchId)]),
  ),
});
