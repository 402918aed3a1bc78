import { DAY, type Player, playerRecord } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import { BETROTHAL_TOKEN, giftOf } from "@/couple/wall/rules";
import { canAfford, charge } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { say } from "../../social/chat/rooms";
import { senderOf } from "../../social/chat/sender";
import { sendMail } from "../../social/mail/mail";
import { isResident, type Person } from "../../social/people/people";
import { giveRedBag } from "../../social/redBags/bags";
import { marry } from "../couples";
import { takeDown } from "./posts";

const NEWS = "[name]与[name1]喜结良缘，愿二位仙途同行，白首不离！";

const costOf = (kind: number) => [{ tid: BETROTHAL_TOKEN, count: giftOf(kind)?.tokens ?? 0 }];

/** Residents pay nothing for what they bring, so nobody may live on marrying them. */
const GIFT_PAUSE = 7 * DAY;
const lastGift = playerRecord("residentsBetrothalGift", () => ({ time: 0 }));

/** Refuses whoever has just had a resident's gift, until it is time for another. */
export function ensureMayReceive(player: Player): void {
  const wait = lastGift.of(player).time + GIFT_PAUSE - player.now;
  if (wait > 0) refuseWithTip("cp_gift_pause", Math.ceil(wait / DAY));
}

/** Residents always have what they have promised. */
export const canBring = (giver: Person, kind: number): boolean => isResident(giver) || canAfford(giver, costOf(kind));

/** Marries the two. The giver, one of them, brings the gift, from which both receive something by mail. */
export function wed(poster: Person, wooer: Person, giver: Person, gift: number): void {
  marry(poster, wooer, gift);
  if (!isResident(giver)) charge(giver, costOf(gift), GoodsReason.Upgrade);
  const couple = [poster, wooer] as const;
  for (const person of couple) {
    if (!isResident(person)) takeDown(person);
    if (isResident(giver) && !isResident(person)) lastGift.of(person).time = person.now;
    const partner = person === poster ? wooer : poster;
    sendMail(person, { key: "wedding", args: [partner.name], goods: giftOf(gift)?.goods });
  }
  const { world } = poster;
  say(world, { ...senderOf(wooer), text: NEWS, name1: poster.name });
  giveRedBag(world, "wedding", [wooer, poster]);
}
