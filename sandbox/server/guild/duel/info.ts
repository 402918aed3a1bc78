/*
 * Guild duels reach the clients from here: a player's own standing, the strikers of one fighter
 * and the news of the duel. Each sender looks up the player's duel through `duelOf` and pushes
 * what that gives, seen from his own side where the sides differ. When a duel changes, `tellDuel`
 * has the standing sent to those online who take part in it by their guild.
 */
import { found, type Player, SECOND, type World } from "@sandbox/server/runtime";
import { DuelOutcome, DuelPush, type DuelRecord } from "@/guild/duel/protocol";
import { MapPush } from "@/world/map/protocol";
import { rankingOf } from "../../battle/bossRoom/Room";
import { damageEntry } from "../../battle/bossRoom/ranking";
import { cardOf, personById } from "../../social/people/people";
import { badgeOf } from "../badge";
import { findGuild, type Guild, guildOf, nameOfGuild } from "../guilds";
import {
  challengesLeft,
  type Duel,
  type DuelSide,
  duelOf,
  effortOf,
  entryOf,
  felledOf,
  lifeLeft,
  presentDuel,
} from "./duels";

const LISTED_PLACES = 20;

/** How the duel stands for the player. Without a guild he hears only when it takes place. */
export function sendDuel(player: Player): void {
  const { world } = player;
  player.push(DuelPush.count, { left: challengesLeft(player), bought: effortOf(player).bought });
  const { stage: step, endsAt } = presentDuel(world);
  const guild = guildOf(player);
  player.push(DuelPush.info, { step, time: endsAt / SECOND, ...(guild && standingOf(player, guild)) });
}

/** Whole, as the client keeps what a push leaves out. */
function standingOf(player: Player, guild: Guild): Partial<DuelRecord> {
  const { world, id } = player;
  const join = entryOf(world, guild).hasSigned;
  const match = duelOf(player);
  if (!match) return { join, myjoin: 0, win: DuelOutcome.Open, state: 0, felled: [0, 0], other: {} };
  const { duel, side, own, foes } = match;
  const foe = findGuild(world, foes.guild);
  // While nobody has won this reads Lost, since undefined equals no side. `win` below therefore
  // tests for an undefined winner first.
  const decided = duel.winner === side ? DuelOutcome.Won : DuelOutcome.Lost;
  return {
    join,
    myjoin: Number(id in own.fighters),
    win: duel.winner === undefined ? DuelOutcome.Open : decided,
    state: Number(own.claimed.includes(id)),
    felled: [felledOf(foes), felledOf(own)],
    other: {
      id: foes.guild,
      n: nameOfGuild(world, foes.guild),
      badge: foe && badgeOf(world, foe),
      list: foesFor(world, foes),
    },
  };
}

function foesFor(world: World, { fighters }: DuelSide) {
  return Object.values(fighters).map((foe) => {
    const { uid, name, sex, head, hfrm, vip, svip, cap, b, w, wing } = cardOf(personById(world, foe.id));
    return { uid, name, sex, head, hfrm, vip, svip, cap, b, w, wing, l: lifeLeft(foe) };
  });
}

/**
 * The duel is compared by identity, so players of other duels and of none are passed over.
 */
export function tellDuel(world: World, duel: Duel): void {
  for (const player of world.onlinePlayers()) if (duelOf(player)?.duel === duel) player.beforeCommit(sendDuel);
}

/** Who has taken most of a member's life. */
export function sendDamageRank(player: Player, id: number): void {
  const { own, foes } = duelOf(player) ?? {};
  // A fighter of either side will do, foes looked up first. A player without a duel has neither
  // side and ends at the same refusal as an unknown id.
  const { damage } = found(foes?.fighters[id] ?? own?.fighters[id], "not in this duel");
  const strikers = rankingOf({ damage }).slice(0, LISTED_PLACES);
  const rank = strikers.map((striker) => damageEntry(personById(player.world, striker), damage[striker]));
  player.push(MapPush.damageRank, { [id]: { rank } });
}

export function sendRecords(player: Player): void {
  const { duel, side } = duelOf(player) ?? {};
  // `own` is stored as side 0 sees it. For side 1 the comparison is with false, so true becomes
  // false and false becomes true; side 0 gets it unchanged.
  const records = (duel?.news ?? []).map((news) => ({ ...news, own: news.own === (side === 0) }));
  player.push(DuelPush.records, records);
}
