/*
 * Ends a marriage at a player's request: first the check whether it may end yet, then the payment,
 * the divorce and the news to the partner.
 */
import { defineServerFeature, on } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import { CouplePush, CoupleRequest } from "@/couple/model/protocol";
import { COUPLE_COIN, canDivorce, divorcePrice } from "@/couple/model/rules";
import { charge, giveConfigured } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { breakNews } from "../social/mail/breakNews";
import { divorce, inCouple, partnerOf } from "./couples";

export default defineServerFeature({
  seedVeteran: (player) => giveConfigured(player, "VETERAN_COUPLE_GOODS"),
  requests: [
    on(CoupleRequest.divorce, [], (player) => {
      const couple = inCouple(player);
      if (!canDivorce(couple.since, player.now)) refuseWithTip("cp129");
      if (divorcePrice() > 0) charge(player, [{ tid: COUPLE_COIN, count: divorcePrice() }], GoodsReason.Upgrade);
      // Looked up while the marriage still stands, since it is the marriage that leads to the
      // partner, who has to hear of its end afterwards.
      const partner = partnerOf(player);
      divorce(player.world, couple);
      if (!partner) return;
      const { name } = player;
      breakNews(partner, { key: "divorce", args: [name] }, (present) => present.push(CouplePush.divorced, { name }));
    }),
  ],
});
