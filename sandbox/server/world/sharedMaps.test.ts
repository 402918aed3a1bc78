/*
 * Tests with two clients what players on the same map are told about each other: who is there,
 * where they walk, what they look like and when they leave. One client acts, and the pushes that
 * reached the other are checked.
 */
import { ArenaMap } from "@sandbox/content/world/maps/mapIds";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { wearPart } from "../core/player/look";
import { setRebirth } from "../core/rebirth";

it.each([
  [ArenaMap.Shared, 1],
  [ArenaMap.Boss, 0],
])("on map %i a player sees %i other, who comes, walks and goes", async (mapId, others) => {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  const spot = { x: 400, y: 500 };
  // Where nobody else is seen the expected list is empty, so both maps go through the same steps.
  const seen = <T>(payload: T) => (others ? [payload] : []);
  ann.send(MapRequest.enter, mapId).send(MapRequest.move, ann.id, [spot]);
  // The newcomer is shown the end of the walk made before he came.
  expect(bob.send(MapRequest.enter, mapId).pushes(MapPush.rolesEntered)).toMatchObject(seen([{ id: ann.id, ...spot }]));

  bob.send(MapRequest.move, bob.id, [spot]);
  expect(bob.attempt(MapRequest.move, ann.id, [spot])).toContain("own role");
  bob.logout();
  // The refused attempt to move somebody else's role leaves no trace here.
  expect(ann.pushes(MapPush.rolesMoved)).toEqual(seen([{ id: bob.id, paths: [spot] }]));
  expect(ann.pushes(MapPush.rolesLeft)).toEqual(seen([bob.id]));
});

it("shows the others what a player wears, and what they put on or become meanwhile", async () => {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  ann.onServer((player) => wearPart(player, "wing", "301"));
  ann.send(MapRequest.enter, ArenaMap.Shared);
  expect(bob.send(MapRequest.enter, ArenaMap.Shared).last(MapPush.rolesEntered)).toMatchObject([{ wing: "301" }]);

  ann.onServer((player) => wearPart(player, "m", "401"));
  // The push carries the whole look, so the wing put on earlier comes along with the new part.
  expect(bob.last(MapPush.roleFigure)).toMatchObject({ id: ann.id, wing: "301", m: "401" });

  ann.onServer((player) => setRebirth(player, 3, 1));
  expect(bob.last(MapPush.roleFigure)).toMatchObject({ id: ann.id, relife: 3 });
});
