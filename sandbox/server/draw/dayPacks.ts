/*
 * Hands out, without a price, the packs that a bought big pack of the same series includes. A
 * claim finds the pack and its series, checks both the inclusion and the series' switch, and then
 * gives the pack.
 */
import { arg, defineServerFeature, ensure, on, type Player } from "@sandbox/server/runtime";
import type { GiftPackTemp } from "@/core/config/rows";
import { DayPackRequest, DayPackSwitch, DayPacks } from "@/draw/dayPacks/protocol";
import { isIncluded } from "@/draw/dayPacks/rules";
import { ensureOpen } from "../core/switches";
import { packState } from "../shop/packStates";
import { givePack, packById } from "../shop/packs";

const isBoughtBy = (player: Player) => (pack: GiftPackTemp) => packState(player, pack).count > 0;

export default defineServerFeature({
  requests: [
    on(DayPackRequest.claim, [0, arg.count], (player, _op, tid) => {
      const pack = packById(tid);
      // Stays undefined for a pack outside the day pack series, which the next check refuses
      // before the switch is looked up.
      const series = Object.values(DayPacks).find((mastype) => mastype === pack.mastype);
      ensure(series !== undefined && isIncluded(pack, isBoughtBy(player)), "not included in a big pack");
      ensureOpen(player, DayPackSwitch[series]);
      givePack(player, pack);
    }),
  ],
});
