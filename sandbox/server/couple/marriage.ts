import { defineServerFeature, on, type Player } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import { CouplePush, CoupleRequest } from "@/couple/model/protocol";
import { COUPLE_COIN, canDivorce, divorcePrice } from "@/couple/model/rules";
import { charge, giveConfigured } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { sendMail } from "../social/mail/mail";
import { isResident } from "../social/people/people";
import { divorce, inCouple, partnerOf } from "./couples";

/** Whoever is away finds a letter. */
function breakNews(partner: Player, name: string): void {
  if (partner.online) partner.push(CouplePush.divorced, { name });
  else sendMail(partner, { key: "divorce", args: [name] });
}

export default defineServerFeature({
  seedVeteran: (player) => giveConfigured(player, "VETERAN_COUPLE_GOODS"),
  requests: [
    on(CoupleRequest.divorce, [], (player) => {
      const couple = inCouple(player);
      if (!canDivorce(couple.since, player.now)) refuseWithTip("cp129");
      if (divorcePrice() > 0) charge(player, [{ tid: COUPLE_COIN, count: divorcePrice() }], GoodsReason.Upgrade);
      const partner = partnerOf(player);
      divorce(player.world, couple);
      if (partner && !isResident(partner)) breakNews(partner, player.name);
    }),
  ],
});
