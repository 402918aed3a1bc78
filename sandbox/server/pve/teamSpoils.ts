import type { Player } from "@sandbox/server/runtime";
import { type GoodsAmount, scaleGoods } from "@/core/goods/goodsList";
import { PERCENT } from "@/core/utils/shares";
import { teamBonus } from "@/pve/monsterCamp/protocol";
import type { FightEnd } from "../battle/bossRoom/BossMode";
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

/** What a boss gives to a player, with what the player's team adds. */
export function withTeam(
  player: Player,
  { mapId, turn }: FightEnd,
  goods: readonly GoodsAmount[],
  times: number,
): GoodsAmount[] {
  return scaleGoods(goods, times * (1 + bonusOf(player, mapId) / PERCENT), turn);
}
