/*
 * Checks what must hold once a pair scenario is over, working through the two sides' requests and
 * the pushes they last received. One check compares a side's latest pushes before and after a new
 * login. The other cuts both sides off, lets the server's clock run, and then takes them through
 * teams, a boss fight alone and, where the couple's push allows it, a dungeon for two. The helpers
 * read the node push of the map just entered, so entering has to come before striking.
 */
import { ArenaMap } from "@sandbox/content/world/maps/mapIds";
import { MINUTE } from "@sandbox/server/runtime";
import type { TestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect } from "vitest";
import { StaticData } from "@/core/config/StaticData";
import type { PushId } from "@/core/net/messages";
import { CopyOp, CopyPush, CopyRequest, CopyState } from "@/couple/dungeon/protocol";
import { CouplePush } from "@/couple/model/protocol";
import { GuildPush } from "@/guild/model/protocol";
import { FriendPush } from "@/social/friends/protocol";
import { ListOp, TeamOp, TeamPush, TeamRequest } from "@/social/teams/protocol";
import { MapOutcome, MapPush, MapRequest } from "@/world/map/protocol";
import type { Side } from "./Side";

/**
 * The names label the compared text, and "guild" also decides in told() whether the guild card's
 * keys count.
 */
const SHARED: Record<string, PushId> = {
  marriage: CouplePush.info,
  friends: FriendPush.friends,
  guild: GuildPush.info,
  team: TeamPush.own,
};
/** Lists of people are looked up again when they are opened, or told in pushes of their own. */
const FLEETING = new Set(["on", "ol", "offlinetime", "cap", "partnerName"]);
/** What other people's cards say of their guilds. */
const GUILD_CARD = new Set(["familyid", "familyn", "pd"]);
const LONG_AWAY = 4 * MINUTE;
const MIGHTY_BLOW = 1e12;

/** What the player has been told of common things equals what a new login tells. */
export function expectWellInformed(side: Side, after: string): void {
  const told = () =>
    Object.entries(SHARED).map(([name, id]) => {
      // The replacer returns undefined for these keys, so JSON.stringify leaves them out at any
      // depth. A familyid inside the friends push is ignored, but the same key in the guild push
      // is compared.
      const isFleeting = (key: string) => FLEETING.has(key) || (name !== "guild" && GUILD_CARD.has(key));
      const lasting = (key: string, value: unknown) => (isFleeting(key) ? undefined : value);
      return `${name}: ${JSON.stringify(side.last(id), lasting)}`;
    });
  // As a new login begins on the chapter map.
  side.must(MapRequest.exit);
  // Has to be read before logIn, because told() takes whatever push is the latest at the time of
  // the call.
  const before = told();
  side.logIn();
  expect(told(), `${after}: what ${side.name} knows`).toEqual(before);
}

/** Whatever went before, both can team up, fight and go out together again. */
export function expectFree(server: TestServer, [ann, bob]: readonly [Side, Side], after: string): void {
  // Both are cut before the clock moves, so neither is there while the time passes.
  for (const side of [ann, bob]) side.cut();
  server.advance(LONG_AWAY);
  for (const side of [ann, bob]) {
    side.logIn();
    expect(side.last(TeamPush.own), `${after}: the team of ${side.name}, who was away`).toEqual({});
  }

  // Two rounds with the parts swapped, so each of them forms the team once and is invited once.
  for (const side of [ann, bob]) {
    const other = side === ann ? bob : ann;
    other.must(TeamRequest.monsterLists, ListOp.Open, ArenaMap.Shared);
    side.must(TeamRequest.monster, TeamOp.Form, ArenaMap.Shared, null, [side.id, other.id]);
    for (const member of [ann, bob]) member.must(TeamRequest.monster, TeamOp.Leave, ArenaMap.Shared);
    fightAlone(side, after);
  }
  if (ann.last(CopyPush.change)?.marr_m_c) goOut(ann, bob, after);
}

function fightAlone(side: Side, after: string): void {
  side.must(MapRequest.enter, ArenaMap.Boss);
  expect(winner(side)?.r, `${after}: ${side.name} fights`).toBe(MapOutcome.Win);
  side.must(MapRequest.exit);
}

function winner(side: Side) {
  // Empty places and nodes without an id are passed over. With no node push the list is empty, and
  // the attack is sent all the same.
  const foes = side.last(MapPush.nodes)?.flatMap((node) => (node?.id ? { id: node.id, v: MIGHTY_BLOW } : [])) ?? [];
  return side.must(MapRequest.attack, 0, 0, [{ u: 0, l: foes }]).last(MapPush.result);
}

function goOut(ann: Side, bob: Side, after: string): void {
  ann.must(CopyRequest.act, CopyOp.Ask);
  bob.must(CopyRequest.act, CopyOp.Accept);
  for (const side of [ann, bob]) {
    expect(side.last(CopyPush.change)?.res, after).toBe(CopyState.Entered);
    side.must(MapRequest.enter, StaticData.CP_CAM_MAP);
    const foes = side.last(MapPush.nodes)?.flatMap((node) => node?.attr ?? []) ?? [];
    // The length is tested first because every() is true of an empty list; with no foes the value
    // is 0, which fails toBe(true).
    expect(foes.length && foes.every(({ hp, lefthp }) => hp === lefthp), `${after}: the first foes`).toBe(true);
  }
  // One blow from ann alone has to raise the layer in her own push above 0.
  winner(ann);
  expect(ann.last(CopyPush.change)?.lay, after).toBeGreaterThan(0);
  for (const side of [ann, bob]) side.must(MapRequest.exit);
}
