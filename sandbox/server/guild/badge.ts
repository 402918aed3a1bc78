/*
 * Lets a guild's elders buy badges and choose the one that the guild wears. A guild owns the
 * emblems of its level along with what it has bought, and both requests check against that joint
 * list. Each change is told to the members, and the worn badge is part of the guild's summary and
 * its full information.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, type World } from "@sandbox/server/runtime";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { BadgeOp, badgeRow, badgeRows, badgesOfLevel, isLevelEmblem } from "@/guild/badge/rules";
import { Position } from "@/guild/model/positions";
import { GuildOp, GuildRequest } from "@/guild/model/protocol";
import { charge } from "../core/goods/inventory";
import { nothing } from "../social/groups";
import { ensurePosition, type Guild, guildRecord, levelOf } from "./guilds";
import { tellMembers } from "./info";
import { ensureCurrent } from "./membership";

/**
 * A `worn` of 0 means that nothing is chosen. `bought` leaves out the level emblems, which are
 * worked out from the level, so a guild that rises gains them without a change here.
 */
const badges = guildRecord("guildBadges", nothing, () => ({ worn: 0, bought: [] as number[] }));

const ownedBy = (world: World, guild: Guild): number[] => [
  ...badgesOfLevel(levelOf(guild)),
  ...badges.of(world, guild).bought,
];

/** Until a badge is chosen, a guild wears the highest of its level. */
export const badgeOf = (world: World, guild: Guild): number =>
  badges.of(world, guild).worn || (badgesOfLevel(levelOf(guild)).at(-1) ?? 0);

/** Has a guild of residents wear a badge that it bought, so that it is told from a player's new guild. */
export function adorn(world: World, guild: Guild): void {
  const forSale = badgeRows().filter((row) => !isLevelEmblem(row));
  // Spreads the badges by guild id: with three for sale, guild 7 takes index 1. With none for sale
  // the remainder is NaN, no badge is found, and the record stays as it was.
  const badge = forSale[guild.id % forSale.length];
  if (badge) Object.assign(badges.of(world, guild), { worn: badge.sonType, bought: [badge.sonType] });
}

function buy(player: Player, sonType: number): void {
  const { world } = player;
  const guild = ensurePosition(player, Position.Elder);
  const row = found(badgeRow(sonType), "no such badge");
  ensure(!isLevelEmblem(row), "not for sale");
  // Comes before the charge, so that a badge the guild owns is not paid for again or listed twice.
  ensureCurrent(!ownedBy(world, guild).includes(sonType));
  // The elder pays from his own goods, though the badge goes to the guild.
  charge(player, [{ tid: Currency.point, count: Number(row.cost) }], GoodsReason.Upgrade);
  badges.of(world, guild).bought.push(sonType);
  tellMembers(world, guild);
}

function wear(player: Player, sonType: number): void {
  const guild = ensurePosition(player, Position.Elder);
  // Level emblems pass as well. Once one is chosen, `badgeOf` stays with it and no longer follows
  // the guild's level.
  ensure(ownedBy(player.world, guild).includes(sonType), "the guild lacks this badge");
  badges.of(player.world, guild).worn = sonType;
  tellMembers(player.world, guild);
}

export default defineServerFeature({
  guildSummary: (world, guild) => ({ badge: badgeOf(world, guild) }),
  guildInfo: ({ world }, guild) => ({ badge: badgeOf(world, guild), bapos: ownedBy(world, guild) }),
  requests: [
    on(GuildRequest.operate, [GuildOp.Badge, BadgeOp.Buy, arg.natural], (player, _op, _kind, son) => buy(player, son)),
    on(GuildRequest.operate, [GuildOp.Badge, BadgeOp.Wear, arg.natural], (player, _op, _kind, son) =>
      wear(player, son),
    ),
  ],
});
