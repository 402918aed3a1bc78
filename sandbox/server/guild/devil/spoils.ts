import { ensure, type Player, playerRecord } from "@sandbox/server/runtime";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { BoxState } from "@/guild/devil/protocol";
import { DEVIL_PRIZE, killRewards } from "@/guild/devil/rules";
import { giveOrMail, sendMail } from "../../social/mail/mail";
import type { Guild } from "../guilds";
import { presentHunt } from "./bands";

interface Spoils {
  /** The day of the hunt that they are from. */
  event: number;
  /** The guild that the player has fought for in that hunt. */
  guild: number;
  /** The felled demons that he has not been paid for. */
  kills: number;
  box: number;
}

const records = playerRecord("devilSpoils", (): Spoils => ({ event: 0, guild: 0, kills: 0, box: BoxState.None }));

/** What the player has earned in the present hunt. What the last one has left comes by mail. */
export function spoilsOf(player: Player, event = presentHunt(player.world).event): Spoils {
  const spoils = records.of(player);
  if (spoils.event !== event) {
    mailSpoils(player, spoils);
    Object.assign(spoils, { event, guild: 0, kills: 0, box: BoxState.None });
  }
  return spoils;
}

/** Sends what the player has not claimed, as he can't any more. */
export function mailSpoils(player: Player, spoils = spoilsOf(player)): void {
  const goods: GoodsAmount[] = spoils.kills > 0 ? killRewards(spoils.kills) : [];
  if (spoils.box === BoxState.Claimable) goods.push(...previewGoods(DEVIL_PRIZE.box));
  if (goods.length > 0) sendMail(player, { key: "devil_spoils", goods });
  spoils.kills = 0;
  if (spoils.box === BoxState.Claimable) spoils.box = BoxState.Claimed;
}

/** In one hunt nobody fights for two guilds. */
export const fightsElsewhere = (player: Player, { id }: Guild): boolean => {
  const { guild } = spoilsOf(player);
  return guild !== 0 && guild !== id;
};

export function enlist(player: Player, guild: Guild): void {
  spoilsOf(player).guild = guild.id;
}

export function noteKill(player: Player, event: number): void {
  const spoils = spoilsOf(player, event);
  spoils.kills++;
  if (spoils.box === BoxState.None) spoils.box = BoxState.Claimable;
}

export function claimKills(player: Player): void {
  const spoils = spoilsOf(player);
  ensure(spoils.kills > 0, "nothing to claim");
  giveOrMail(player, killRewards(spoils.kills), GoodsReason.Reward);
  spoils.kills = 0;
}

export function claimBox(player: Player): void {
  const spoils = spoilsOf(player);
  ensure(spoils.box === BoxState.Claimable, "no box to claim");
  giveOrMail(player, previewGoods(DEVIL_PRIZE.box), GoodsReason.Reward);
  spoils.box = BoxState.Claimed;
}
