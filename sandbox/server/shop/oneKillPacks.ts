import { defineServerFeature, type Player, when } from "@sandbox/server/runtime";
import type { GiftPackTemp } from "@/core/config/rows";
import { AllBuyStatus, allBuyPack, allBuyStatus, ONE_KILL_PACKS, singlePacks } from "@/shop/oneKill/rules";
import { refuseWithTip } from "../core/notices";
import { packState, updatePack } from "./packStates";
import { packReceived } from "./packs";

const isBoughtBy = (player: Player) => (pack: GiftPackTemp) => packState(player, pack).count > 0;

/** The pack that holds all the others is only for who has bought none of them, and takes their place. */
export default defineServerFeature({
  packChecks: {
    [ONE_KILL_PACKS](player, pack) {
      const isTooLate = allBuyStatus(isBoughtBy(player)) !== AllBuyStatus.Offered;
      if (pack === allBuyPack() && isTooLate) refuseWithTip("oneKill_late");
    },
  },
  listeners: [
    when(packReceived, (player, pack) => {
      if (pack !== allBuyPack()) return;
      for (const single of singlePacks()) updatePack(player, single, { count: 1 });
    }),
  ],
});
