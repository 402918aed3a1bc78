/*
 * Sends the two sides into timed battles: a deed signs up or enters, goes to the map and, in some,
 * strikes a blow. `ask` does not tell whether a request was granted, so the later steps are sent
 * even after a refusal. Where a deed needs an opponent from the server, it reads the latest push
 * on its own link.
 */
import { guildOf } from "@sandbox/server/guild/guilds";
import { CampOp, DevilOp, DevilRequest } from "@/guild/devil/protocol";
import { DEVIL_MAP } from "@/guild/devil/rules";
import { DuelOp, DuelPush, DuelRequest } from "@/guild/duel/protocol";
import { DUEL_MAP } from "@/guild/duel/rules";
import { SQUADS } from "@/guild/formation/stands";
import { SCUFFLE_MAP } from "@/guild/scuffle/arena";
import { ScuffleOp, ScuffleRequest } from "@/guild/scuffle/protocol";
import { WAR_MAP } from "@/pvp/skyPalace/war/battlefield";
import { WarOption, WarRequest } from "@/pvp/skyPalace/war/protocol";
import { BandRequest, RelayOp } from "@/warband/model/protocol";
import { RELAY_MAP } from "@/warband/relay/rules";
import { MapRequest } from "@/world/map/protocol";
import type { Deeds } from "./Deed";
import type { Side } from "./Side";
import { strike } from "./strike";

const MIGHTY_BLOW = 1e12;
const PLAIN_BLOW = 10_000;
/** Apart from all homes, where nobody is struck. */
const OPEN_GROUND = { x: 600, y: 1000 };

/** Battles that are on for some hours of the week. Whoever comes too early signs up. */
export const battleDeeds: Deeds = {
  duel(me, _, chance) {
    me.ask(DuelRequest.act, DuelOp.SignUp);
    me.ask(DuelRequest.act, DuelOp.Info, 1);
    // `last` empties the inbox first, so an answer to the request just above can already be used.
    // If that request is held back, an older list serves; after a cut nothing is left, and the
    // deed ends without a foe.
    const foe = chance.pick(me.last(DuelPush.info)?.other?.list ?? []);
    if (!foe) return;
    me.ask(DuelRequest.act, DuelOp.Challenge, foe.uid);
    me.ask(MapRequest.enter, DUEL_MAP);
    strike(me, MIGHTY_BLOW);
  },
  claimDuel: (me) => me.ask(DuelRequest.act, DuelOp.Claim),

  huntDemons(me, _, chance) {
    me.ask(DevilRequest.act, DevilOp.SignUp);
    me.ask(DevilRequest.act, DevilOp.Join, chance.pick(SQUADS));
    me.ask(DevilRequest.act, DevilOp.Start);
    // A player without a guild asks for camp 1, so the request is sent in either case.
    me.ask(DevilRequest.camp, CampOp.Enter, me.onServer((player) => guildOf(player)?.id) ?? 1);
    me.ask(MapRequest.enter, DEVIL_MAP);
  },
  claimDemons(me) {
    me.ask(DevilRequest.act, DevilOp.ClaimBox);
    me.ask(DevilRequest.act, DevilOp.ClaimKills);
  },

  scuffle(me, other) {
    // Both must be on the map before `clash`, since its blow names the other player as the target.
    for (const side of [me, other]) {
      side.ask(ScuffleRequest.operate, ScuffleOp.Enter);
      side.ask(MapRequest.enter, SCUFFLE_MAP);
    }
    clash(me, other);
    me.ask(ScuffleRequest.operate, ScuffleOp.ClaimStage, 1);
  },
  fightForPalace(me, other) {
    // As in `scuffle`, both go in first, but here each signs up before entering, so one deed
    // covers the time before the battle as well as the battle itself.
    for (const side of [me, other]) {
      side.ask(WarRequest.act, WarOption.SignUp);
      side.ask(WarRequest.act, WarOption.Enter);
      side.ask(MapRequest.enter, WAR_MAP);
    }
    clash(me, other);
    me.ask(WarRequest.act, WarOption.ClaimStage, 1);
  },

  runRelay(me) {
    me.ask(BandRequest.relay, RelayOp.Match);
    me.ask(MapRequest.enter, RELAY_MAP);
  },
};

/** Both come out of their homes, and one strikes the other. */
function clash(me: Side, other: Side): void {
  // Comes before the blow, because a player who is still at home is not struck.
  for (const side of [me, other]) side.ask(MapRequest.move, side.id, [OPEN_GROUND]);
  me.ask(MapRequest.attack, 0, 0, [{ u: me.id, st: PLAIN_BLOW, l: [{ id: other.id, v: MIGHTY_BLOW }] }]);
}
