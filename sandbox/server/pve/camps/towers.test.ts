/*
 * Climbs one tower through a test server and then uses what the climb has earned. Ten fights with
 * a wound after each come first, then a stronger player's knock-out, then the sweeps and the floor
 * reward. The order matters: sweeping and claiming need the floors won before, and the ticket is
 * handed out only just before the sweeps, to show that the free ones do not touch it.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { TaskPush, TaskType } from "@/guide/task/protocol";
import { CampType } from "@/pve/campaign/camps";
import { CampaignPush, ChallengePush, ChallengeRequest } from "@/pve/campaign/protocol";
import { PassType } from "@/shop/passes/rules";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { attributesOf } from "../../core/player/power";
import { recordOf } from "../../shop/passes/passBook";
import { lifeOf, woundRole } from "../../world/sharedMaps";

const { RideTower } = CampType;
const MAP = 32307;
const TICKET = 500402001;

it("climbs a tower by fights, sweeps it, and rewards every tenth floor once; the strong need not fight", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  const info = () => ann.last(ChallengePush.info);
  ann.gm("chapter 34");
  ann.gm("vip 2");
  // No floor is cleared yet, so there is nothing that a sweep could repeat.
  expect(ann.attempt(ChallengeRequest.sweep, null, RideTower)).toContain("too few");
  ann.send(MapRequest.enter, MAP);
  expect(ann.attempt(ChallengeRequest.next, null), "no healing in a fight").toContain("goes on");
  ann.send(MapRequest.enter, MAP);
  for (let floor = 1; floor <= 10; floor++) {
    const foes = ann.last(MapPush.nodes)?.flatMap((node) => (node?.id ? { id: node.id, v: 1e10 } : [])) ?? [];
    ann.send(MapRequest.attack, 0, 0, [{ u: 0, l: foes }]);
    expect(info()?.floors?.[RideTower]).toBe(floor);
    // Wounds the player by 1 after each won floor. Moving on heals him, and after the tenth floor
    // he does not move on.
    ann.onServer((player) => woundRole(player, 1));
    if (floor < 10) ann.send(ChallengeRequest.next, null);
  }
  // Without the healing the ten wounds would add up to 10; a difference of 1 shows that the first
  // nine are gone.
  expect(
    ann.onServer((player) => attributesOf(player).hp - lifeOf(player)),
    "only the last floor's wounds",
  ).toBe(1);
  expect(ann.last(TaskPush.tasks)).toContainEqual(
    expect.objectContaining({ tt: TaskType.NewServerTower, pro: 10, fin: false }),
  );
  expect(ann.attempt(ChallengeRequest.knockOut, null, RideTower)).toContain("too strong");
  const veteran = server.login("veteran");
  const { level = 0 } = veteran.send(ChallengeRequest.knockOut, null, RideTower).last(CampaignPush.sweepResult) ?? {};
  expect(level).toBeGreaterThan(10);
  // A knock-out fells several guards at one stroke, and the pass has to count them one by one: a
  // level of 12 means a value of 12.
  const beaten = veteran.onServer((player) => recordOf(player, PassType.Boss).value);
  expect(beaten, "every guard counts, as after a fight").toBe(level);
  expect(veteran.attempt(ChallengeRequest.knockOut, null, RideTower), "nobody weak is left").toContain("too strong");

  ann.gm(`give ${TICKET} 1`);
  // Two sweeps are free and are counted as 1 and 2, though a ticket is already at hand.
  const free = [1, 2].map(() => ann.send(ChallengeRequest.sweep, null, RideTower).last(ChallengePush.info)?.sweeps);
  expect(free).toEqual([{ [RideTower]: 1 }, { [RideTower]: 2 }]);
  // The third sweep pays with the ticket: it brings awards, yet the count stays at 2.
  expect(ann.send(ChallengeRequest.sweep, null, RideTower).last(CampaignPush.sweepResult)?.awards).not.toEqual([]);
  expect(info()?.sweeps).toEqual({ [RideTower]: 2 });
  // With the free sweeps and the ticket gone, a fourth one is refused.
  expect(ann.attempt(ChallengeRequest.sweep, null, RideTower)).toBeDefined();

  // The claimed floor is noted under its tower, so the same floor is refused as claimed, while
  // floor 15 lies above the ten she has cleared.
  ann.send(ChallengeRequest.award, null, RideTower, 10);
  expect(info()?.awards).toEqual({ [RideTower]: [10] });
  expect(ann.attempt(ChallengeRequest.award, null, RideTower, 10)).toContain("claimed");
  expect(ann.attempt(ChallengeRequest.award, null, RideTower, 15)).toContain("not earned");
});
