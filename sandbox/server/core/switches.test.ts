/*
 * Tests how functions are enabled, opened and unveiled, from the game master's orders to the
 * reward of a preview. Two functions of the test's own stand in the tables: one opens at chapter
 * 20, the other is disabled from the start. The tests read the last push a client got, or look at
 * the player on the server, and compare both before and after each step.
 */
import { picture } from "@sandbox/content/art/picture";
import { defineFunctions } from "@sandbox/content/core/defineFunctions";
import { atChapter } from "@sandbox/content/core/privilegeRows";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { replaceTables } from "@tests/unit/replaceTables";
import { expect, it } from "vitest";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { PlayerPush, PlayerRequest } from "@/core/player/protocol";
import { SwitchPush, SwitchRequest, Unveil } from "@/core/switches/protocol";
import { countOf } from "./goods/inventory";
import { isEnabled, isOpen } from "./switches";
import { isUnveilPending } from "./unveils";

const WINGS = 148;
const SHELVED = 149;

/**
 * Call this before any login, since the pushes at login are built from the tables that are
 * replaced here.
 */
async function startWithWings() {
  const server = await startTestServer();
  const preview = { desc: "", art: picture(1, 1), reward: `${Currency.gold},500` };
  const functions = defineFunctions([
    { id: WINGS, name: "wings", opens: atChapter(20), preview },
    { id: SHELVED, name: "shelved", disabled: true },
  ]);
  replaceTables(functions.tables);
  return server;
}

it("has every function that is enabled open and unveiled for the veteran", async () => {
  const veteran = (await startTestServer()).login("veteran");
  const switchIds = Object.keys(TemplateManager.getTable("switchtemp")).map(Number);
  // Gathers the ids that break the rule, so that a failure names them. Disabled functions are
  // passed over.
  const withheld = veteran.onServer((player) =>
    switchIds.filter((id) => isEnabled(player.world, id) && (!isOpen(player, id) || isUnveilPending(player, id))),
  );
  expect(withheld).toEqual([]);
});

it("tells everybody of a game master's order, and keeps it", async () => {
  const server = await startWithWings();
  const [veteran, ann] = [server.login("veteran"), server.login("ann")];
  // Narrowed to the two ids of this test, so that other disabled functions don't matter.
  const disabled = () => ann.last(SwitchPush.switches)?.disabled.filter((id) => id === WINGS || id === SHELVED);
  expect(disabled()).toEqual([SHELVED]);
  // The shelved function is missing here because it has neither an unveil nor a condition to open.
  expect(veteran.last(SwitchPush.openInfo)).toEqual({ [WINGS]: Unveil.Done });

  veteran.gm(`disable ${WINGS}`);
  veteran.gm(`enable ${SHELVED}`);
  // Ann gave no order herself, so this list can only have come by the broadcast.
  expect(disabled()).toEqual([WINGS]);
  expect(veteran.onServer((player) => isOpen(player, WINGS))).toBe(false);

  // The orders belong to the world's record, which has to outlast the restart.
  await server.restart();
  const again = server.login("ann").last(SwitchPush.switches)?.disabled;
  expect(again).toContain(WINGS);
  expect(again).not.toContain(SHELVED);
});

it("unveils a function and pays its preview only once it is reached, and only once", async () => {
  const server = await startWithWings();
  const ann = server.login("ann");
  const gold = () => ann.onServer((player) => countOf(player, Currency.gold));
  const goldBefore = gold();
  expect(ann.last(SwitchPush.openInfo)).toEqual({ [WINGS]: Unveil.Pending });
  // The function is enabled but chapter 20 is not reached, hence this tip and not the one for
  // disabled functions.
  expect(ann.attempt(PlayerRequest.openFeature, WINGS)).toContain("switch_locked");
  expect(ann.attempt(SwitchRequest.previewReward, null, "20")).toContain("no preview reward");

  ann.gm("chapter 20");
  expect(ann.send(PlayerRequest.openFeature, WINGS).last(SwitchPush.unveiled)).toEqual([WINGS]);
  expect(ann.send(SwitchRequest.previewReward, null, "20").last(SwitchPush.previewsTaken)).toEqual({ open: ["20"] });
  // The same request that has just paid is refused now, so the gold rises by 500 and not by 1000.
  expect(ann.attempt(SwitchRequest.previewReward, null, "20")).toContain("no preview reward");
  expect(gold()).toBe(goldBefore + 500);

  // A new login shows that both the unveil and the taken preview were stored, not merely pushed.
  const again = server.login("ann");
  expect(again.last(SwitchPush.openInfo)).toEqual({ [WINGS]: Unveil.Done });
  expect(again.pushes(PlayerPush.info)[0]?.openDict).toEqual({ 20: true });
});
