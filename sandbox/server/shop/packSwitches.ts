import { defineServerFeature } from "@sandbox/server/runtime";
import { ONE_KILL_PACKS, ONE_KILL_SWITCH } from "@/shop/oneKill/rules";
import { GIFT_PACKS_SWITCH, PackType } from "@/shop/packs/rules";
import { XIAN_YU_SWITCHES } from "@/shop/xianyu/rules";
import { ZERO_PACKS, ZERO_PACKS_SWITCH } from "@/shop/zero/rules";
import { ensureOpen } from "../core/switches";

const SWITCHES = {
  ...XIAN_YU_SWITCHES,
  [ONE_KILL_PACKS]: ONE_KILL_SWITCH,
  [ZERO_PACKS]: ZERO_PACKS_SWITCH,
  [PackType.Push]: GIFT_PACKS_SWITCH,
  [PackType.UpgradeGift]: GIFT_PACKS_SWITCH,
};

/** Packs are for sale while the function behind them is open. */
export default defineServerFeature({
  packChecks: Object.fromEntries(
    Object.entries(SWITCHES).map(([mastype, switchId]) => [mastype, (player) => ensureOpen(player, switchId)]),
  ),
});
