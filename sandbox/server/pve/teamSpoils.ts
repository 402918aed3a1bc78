import type { Player } from "@sandbox/server/runtime";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { piecesBetween } from "@/core/utils/piecesBetween";
import { PER_MILLE, PERCENT } from "@/core/utils/shares";
import { teamBonus } from "@/pve/monsterCamp/protocol";
import { guildOf } from "../guild/guilds";
import { personById } from "../social/people/people";
import { teamOf } from "../social/teams/teams";

/** In percent, while the player's team is one of this map. */
function bonusOf(player: Player, mapId: number): number {
  const team = teamOf(player);
  if (team?.mapId !== mapId) return 0;
  const guild = guildOf(player);
  const mates = team.members.filter(
    (id) => id !== player.id && guild && guildOf(personById(player.world, id)) === guild,
  );
  return teamBonus(team.members.length, mates.length);
}

/**
 * What a boss gives to a player, with what the player's team adds.
 * @param before How many such bosses have paid him: of most goods a boss gives so few that the bonus comes to a piece
 * only every few of them.
 */
export function withTeam(
  player: Player,
  mapId: number,
  goods: readonly GoodsAmount[],
  times = 1,
  before = 0,
): GoodsAmount[] {
  const factor = times * (1 + bonusOf(player, mapId) / PERCENT);
  return goods.map(({ tid, count }) => {
    const thousandths = Math.round(count * factor * PER_MILLE);
    return { tid, count: piecesBetween(before, before + 1, thousandths, PER_MILLE) };
  });
}
