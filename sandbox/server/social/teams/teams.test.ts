/*
 * Checks teams through the messages that clients send and receive, and now and then by looking
 * into the world on the server. Residents fill the candidates and lead teams of their own, so one
 * or a few players suffice. Two tests move the clock past the minute of grace after a logout; the
 * others look at which residents are listed for a map and at joining one of their teams.
 */
import { DAY, found, HOUR, MINUTE } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { ConditionType } from "@/core/conditions/ConditionType";
import { CampType, campsOfType } from "@/pve/campaign/camps";
import { ListOp, TeamOp, TeamPush, TeamRequest, TeamResult } from "@/social/teams/protocol";
import { MapRequest } from "@/world/map/protocol";
import { isResident } from "../people/people";
import { residentPowerAt } from "../people/progress";
import { leadersOn, teamOf } from "./teams";

const MAP = 30402;
const CAMP = 32250;

it("forms a team of players and residents, and hands it on to a player when the captain goes", async () => {
  const server = await startTestServer();
  const [ann, bob, cid] = [server.login("ann"), server.login("bob"), server.login("cid")];
  // Cid stays outside the team and watches the map's lists, so he is pushed each change to them.
  cid.send(TeamRequest.monsterLists, ListOp.Open, MAP);

  const candidates = () => ann.send(TeamRequest.monster, TeamOp.Candidates, MAP).last(TeamPush.candidates) ?? [];
  expect(candidates().map(({ uid }) => uid)).not.toContain(bob.id);
  // Bob is online but neither on the map nor looking at its lists, so he counts as away and can't
  // be taken.
  expect(ann.attempt(TeamRequest.monster, TeamOp.Form, MAP, null, [ann.id, bob.id])).toBeDefined();
  bob.send(TeamRequest.monsterLists, ListOp.Open, MAP);
  const invited = candidates();
  expect(invited.map(({ uid }) => uid)).toContain(bob.id);
  // Players come first among the candidates and residents after them, so the last one is a
  // resident.
  const resident = invited.at(-1)?.uid ?? 0;
  ann.send(TeamRequest.monster, TeamOp.Form, MAP, null, [ann.id, resident]);
  // Teams that were really formed are listed before those that residents offer, so the first is
  // ann's.
  const tid = cid.last(TeamPush.teams)?.[0]?.tid ?? "";
  expect(bob.send(TeamRequest.join, TeamOp.Join, MAP, null, tid).last(TeamPush.own)).toMatchObject({
    tid,
    sceneid: MAP,
    ps: [{ uid: ann.id, iscap: true }, { uid: resident }, { uid: bob.id, iscap: false }],
  });
  // Three members fill the team, so cid is turned away for want of room.
  expect(cid.attempt(TeamRequest.join, TeamOp.Join, MAP, null, tid)).toBeDefined();
  expect(cid.last(TeamPush.result)).toEqual({ res_state: TeamResult.Full });

  ann.logout();
  expect(server.login("ann").last(TeamPush.own)).toMatchObject({ tid });
  server.login("ann").logout();
  // Outlasts the minute of grace, so ann is taken out while offline.
  server.advance(2 * MINUTE);
  // The resident joined before bob, but the captain's place goes to the first player among the
  // rest. So [ann, resident, bob] becomes [bob, resident].
  expect(bob.last(TeamPush.own)?.ps).toMatchObject([{ uid: bob.id, iscap: true }, { uid: resident }]);
  // With bob gone just the resident is left, and a team without players is deleted.
  expect(bob.send(TeamRequest.monster, TeamOp.Leave, MAP).last(TeamPush.own)).toEqual({});
  expect(cid.last(TeamPush.teams)?.map((team) => team.tid)).not.toContain(tid);
});

it("keeps the place in a camp's team for a player who has lost his link there, and is soon back", async () => {
  const server = await startTestServer();
  server.login("ann").gm("unlock");
  const enter = () => server.login("ann").send(MapRequest.enter, CAMP);
  const ann = enter();
  const [mate] = ann.send(TeamRequest.monster, TeamOp.Candidates, CAMP).last(TeamPush.candidates) ?? [];
  ann.send(TeamRequest.monster, TeamOp.Form, CAMP, null, [ann.id, mate?.uid ?? 0]);
  const hasTeam = () => ann.onServer((player) => teamOf(player) !== undefined);
  ann.logout();
  const back = enter();
  // The timer from the logout goes off in this time, but finds ann online and in the camp.
  server.advance(2 * MINUTE);
  expect(hasTeam()).toBe(true);
  back.logout();
  // Back online, but not in the camp: the place lasts until the timer looks, and is lost then.
  server.login("ann");
  expect(hasTeam()).toBe(true);
  server.advance(2 * MINUTE);
  expect(hasTeam()).toBe(false);
  enter().send(TeamRequest.monster, TeamOp.Form, CAMP, null, [ann.id, mate?.uid ?? 0]);
  expect(hasTeam()).toBe(true);
  // Leaving the map by request costs the place at once, without any grace.
  server.login("ann").send(MapRequest.enter, CAMP).send(MapRequest.exit);
  expect(hasTeam()).toBe(false);
});

it("lists residents who have got as far as the map's camp", async () => {
  const server = await startTestServer();
  // In the evening, when there are many to choose from.
  server.advance(5 * DAY + 10 * HOUR);
  const ann = server.login("ann");
  const [camp] = campsOfType(CampType.FallFairy);
  const listed = ann.send(TeamRequest.monster, TeamOp.Candidates, camp?.mapid ?? 0).last(TeamPush.candidates) ?? [];
  // Also guards the next check, as the minimum of an empty list is Infinity and would pass.
  expect(listed.length).toBeGreaterThan(3);
  // Holds only if at least 12 residents who have got that far are online; with fewer, the list is
  // filled up with those nearest to it.
  expect(Math.min(...listed.map(({ cap }) => cap))).toBeGreaterThanOrEqual(residentPowerAt(camp?.conval ?? 0));

  const late = found(
    campsOfType(CampType.FallFairy).find(({ con }) => con === ConditionType.Power),
    "no such camp",
  );
  const powersOfLeaders = ann.onServer(({ world }) => {
    // The residents' progress is worked out for a given time, so the server's clock needn't move
    // 60 days.
    const time = world.now + 60 * DAY;
    // Anyone who isn't a resident yields false, which turns into 0 below and pulls the minimum
    // down.
    return leadersOn(world, late.mapid, time).map((leader) => isResident(leader) && leader.progressAt(time).power);
  });
  expect(Math.min(...powersOfLeaders.map(Number))).toBeGreaterThanOrEqual(late.conval ?? 0);
});

it("lets a player join a resident's team", async () => {
  const ann = (await startTestServer()).login("ann");
  // No player has formed a team in this new world, so the first one listed is led by a resident.
  const [team] = ann.send(TeamRequest.monster, TeamOp.Teams, MAP).last(TeamPush.teams) ?? [];
  ann.send(TeamRequest.monster, TeamOp.Join, MAP, null, team?.tid);
  // In a camp's team the resident remains captain; in a cross-server one, ann would take that
  // place.
  expect(ann.last(TeamPush.own)?.ps).toMatchObject([{ name: team?.name, iscap: true }, { uid: ann.id }]);
});
