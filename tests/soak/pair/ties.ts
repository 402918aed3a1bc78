/*
 * Searches the server's records for ties that contradict each other. Most checks start from what
 * the player's own record points to and compare it with the lists kept on the other end; some
 * count how often his id turns up in those lists. Each check returns sentences that begin with the
 * player's name, or an empty array, so brokenTies can join them all into one flat list. An empty
 * result means that no check found a fault.
 */
import { profileOf } from "@sandbox/server/core/player/profile";
import { coupleOf } from "@sandbox/server/couple/couples";
import { bandOf as bandOfHunt } from "@sandbox/server/guild/devil/bands";
import { allGuilds, guildOf } from "@sandbox/server/guild/guilds";
import { minerOf } from "@sandbox/server/pvp/mine/miners";
import { holderOf } from "@sandbox/server/pvp/mine/nodes";
import type { Player } from "@sandbox/server/runtime";
import type { TestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { circle } from "@sandbox/server/social/friends/circle";
import type { Team } from "@sandbox/server/social/teams/teams";
import { allBands, bandOf } from "@sandbox/server/warband/bands";
import { isBound, minersOf } from "@sandbox/server/warband/factory/bonds";
import { Position } from "@/guild/model/positions";
import type { Side } from "./Side";

/** What is wrong with the ties of these players: those that only one of the two knows of, or that hold him twice. */
export function brokenTies(server: TestServer, sides: readonly Side[]): string[] {
  return server.inWorld((world) => {
    const players = sides.map(({ id }) => world.player(id));
    // Favor is compared in both directions, so an unequal pair is told twice, once under each
    // name. A player compared with himself is equal and adds nothing.
    return players.flatMap((player) => [
      ...marriageFaults(player),
      ...guildFaults(player),
      ...bandFaults(player),
      ...teamFaults(player),
      ...mineFaults(player),
      ...huntFaults(player),
      ...(isBound(player) && minersOf(player).length > 0 ? [`${player.name}: a miner who keeps miners`] : []),
      ...players.filter((other) => favor(player, other) !== favor(other, player)).map(() => `${player.name}: favor`),
    ]);
  });
}

/**
 * A missing entry counts as 0, so it agrees with a stored 0 on the other side.
 */
const favor = (player: Player, { id }: Player): number => circle.of(player).favor[id] ?? 0;

function marriageFaults(player: Player): string[] {
  const couple = coupleOf(player);
  // Each member of the couple, the player included, must lead back to the same couple id. Without
  // a couple the chain gives undefined, and the default of true lets the unmarried pass.
  const isMutual = couple?.members.every((id) => coupleOf(player.world.player(id))?.id === couple.id) ?? true;
  return isMutual ? [] : [`${player.name}: a one-sided marriage`];
}

function guildFaults(player: Player): string[] {
  const own = guildOf(player);
  const guilds = allGuilds(player.world);
  // The tests that begin with own give undefined for a player without a guild, which counts as no
  // fault. The other two still apply to him: no guild may list him, and his profile must say 0. No
  // leader is as wrong as two.
  const faults = {
    "not listed by the guild": own && !(player.id in own.members),
    "listed by another guild": guilds.some(({ id, members }) => player.id in members && id !== own?.id),
    "a member who applies": own && guilds.some(({ applicants }) => applicants.includes(player.id)),
    "a profile with another guild": profileOf(player).familyid !== (own?.id ?? 0),
    "not one leader": own && Object.values(own.members).filter(({ pd }) => pd === Position.Leader).length !== 1,
  };
  return Object.entries(faults).flatMap(([fault, is]) => (is ? [`${player.name}: ${fault}`] : []));
}

function bandFaults(player: Player): string[] {
  const own = bandOf(player);
  const bands = allBands(player.world);
  // Here too a player without a band skips the tests that begin with own, while the count of lists
  // is made for everyone.
  const faults = {
    "not in the band's list": own && !own.members.includes(player.id),
    "in the lists of several bands": bands.filter(({ members }) => members.includes(player.id)).length > 1,
    "a member who applies to a band": own && bands.some(({ applicants }) => applicants.includes(player.id)),
    "a captain from outside": own && !own.members.includes(own.captain),
  };
  return Object.entries(faults).flatMap(([fault, is]) => (is ? [`${player.name}: ${fault}`] : []));
}

function teamFaults(player: Player): string[] {
  // Goes by the member lists of all stored teams, so being in one team or in none passes.
  const teams = player.world.records.all<Team>("teams").filter(({ members }) => members.includes(player.id));
  return teams.length > 1 ? [`${player.name}: in ${teams.length} teams`] : [];
}

function huntFaults(player: Player): string[] {
  const { world } = player;
  // The squads of all guilds become one list of ids, so an id that occurs twice is found whether
  // it stands in one squad, in two, or in two guilds.
  const squads = allGuilds(world).flatMap((guild) => Object.values(bandOfHunt(world, guild).squads).flat());
  return squads.filter((id) => id === player.id).length > 1 ? [`${player.name}: in several squads of a hunt`] : [];
}

function mineFaults(player: Player): string[] {
  const { nid } = minerOf(player);
  // A nid of 0 passes as no vein. For any other, the holder must be this player, so a vein with no
  // holder is reported too.
  return nid === 0 || holderOf(player.world, nid)?.id === player.id ? [] : [`${player.name}: a vein of somebody else`];
}
