/*
 * Runs a test server with the whole feature set and checks the player basics from the client's
 * side: login order, levels, renaming, console commands and stored settings. Each test starts its
 * own server, logs players in by account name, sends requests and then reads the last push of a
 * kind from the inbox. State that has no push of its own is read inside the server through
 * `onServer`.
 */
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { DAY, HOUR } from "@sandbox/server/runtime";
import { TEST_START_TIME } from "@sandbox/server/runtime/testing/controls";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { GM_GIVE_GOODS_ID, GmPush, GmRequest } from "@/core/common/gmProtocol";
import { CommonPush, CommonRequest, RenameResult } from "@/core/common/protocol";
import { Currency } from "@/core/goods/currencies";
import { PlayerPush, PlayerRequest } from "@/core/player/protocol";
import { SettingsPush, SettingsRequest } from "@/core/settings/protocol";
import { countOf } from "./goods/inventory";
import { powerOf } from "./player/power";

it("sends the time first and the end mark last", async () => {
  const ann = (await startTestServer()).login("ann");
  const ids = ann.inbox.map(([id]) => id).filter((id) => id > 0);
  // The end mark comes from a feature with `Order.Last`, so a login push that slipped in behind it
  // would fail here.
  expect([ids[0], ids.at(-1)]).toEqual([CommonPush.time, PlayerPush.sendOver]);
  expect(ann.last(CommonPush.time)).toMatchObject({ time: TEST_START_TIME, utcOffset: 480 });
  expect(ann.last(PlayerPush.info)).toMatchObject({ uid: ann.id, name: "ann", grade: 1, days: 1, urt: 0 });
  expect(ann.last(PlayerPush.attributes)?.totalCap).toBeGreaterThan(0);
});

it("raises level and power with experience", async () => {
  const ann = (await startTestServer()).login("ann");
  const power = ann.onServer(powerOf);
  ann.gm(`give ${Currency.gp} 359`);
  // The push holds just the fields that changed, so an exact match also proves that nothing else
  // was sent. Level 3 starts at 360 experience: 359 still gives level 2, and one point more gives
  // level 3.
  expect(ann.last(PlayerPush.info)).toEqual({ gp: 359, grade: 2 });
  ann.gm(`give ${Currency.gp} 1`);
  expect(ann.last(PlayerPush.info)).toEqual({ gp: 360, grade: 3 });
  expect(ann.last(PlayerPush.attributes)?.totalCap).toBeGreaterThan(power);
});

it("renames for a card, then for premium currency, and charges nothing for a refusal", async () => {
  const server = await startTestServer();
  server.login("taken");
  const ann = server.login("anna");
  ann.gm(`give ${SampleGoods.renameCard} 1`);
  ann.gm(`give ${Currency.point} 250`);

  // Each row holds the name asked for, the expected result, and the cards and points left
  // afterwards. The card goes first, so the points stay at 250; the next rename costs 200 and
  // leaves 50, which is too little for the last one.
  const attempts = [
    ["a b c", RenameResult.BadName, [1, 250]],
    ["管理员", RenameResult.BadName, [1, 250]],
    ["taken", RenameResult.Taken, [1, 250]],
    // One of the residents.
    ["慕容若雪", RenameResult.Taken, [1, 250]],
    ["anna", RenameResult.Unchanged, [1, 250]],
    ["青衫客", RenameResult.Done, [0, 250]],
    ["白衣客", RenameResult.Done, [0, 50]],
    ["红衣客", RenameResult.CannotPay, [0, 50]],
  ] as const;
  // The rows share one player and depend on their order, as each starts from what the previous one
  // left.
  for (const [name, res, left] of attempts) {
    ann.attempt(PlayerRequest.rename, 1, name);
    const held = ann.onServer((player) => [countOf(player, SampleGoods.renameCard), countOf(player, Currency.point)]);
    expect([name, ann.last(CommonPush.renameResult), held]).toEqual([name, { res }, left]);
  }
  // The account is still found by its login name, while the profile shows the last rename that
  // succeeded.
  expect(server.login("anna").last(PlayerPush.info)?.name).toBe("白衣客");
});

it("takes commands from game masters only", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  expect(ann.attempt(GmRequest.run, "level 50")).toContain("not a game master");
  expect(ann.attempt(GmRequest.commands)).toContain("not a game master");

  const veteran = server.login("veteran");
  const giveCommand = veteran
    .send(GmRequest.commands)
    .last(GmPush.commands)
    ?.find(({ id }) => id === GM_GIVE_GOODS_ID);
  expect(giveCommand).toMatchObject({ name: "发放物品", script: `give '\${物品Id}' '\${数量}'` });
  expect(veteran.send(GmRequest.run, "level '50'").last(PlayerPush.info)?.grade).toBe(50);
  // The command itself sets just `chapter`. The two section fields come from updates made in the
  // same request, which `updateProfile` merges into one push.
  expect(veteran.send(GmRequest.run, "chapter '7'").last(PlayerPush.info)).toEqual({
    chapter: 7,
    sections: 1,
    use_sections: 7,
  });
  expect(veteran.send(GmRequest.run, "vip '2'").last(PlayerPush.info)).toEqual({ vip: 2, svip: 2 });
  expect(veteran.send(GmRequest.run, "clock '3'").last(CommonPush.time)?.time).toBe(TEST_START_TIME + 3 * HOUR);
  expect(veteran.attempt(GmRequest.run, "give '404' '1'")).toContain("no goods");
});

it("keeps each value of a console command in its place", async () => {
  const veteran = (await startTestServer()).login("veteran");
  // The title has spaces and the content an apostrophe, so splitting at spaces or ending a value
  // at the first quote would break this.
  const { t, c } = { t: "Server down", c: "It's back at ten" };
  expect(veteran.send(GmRequest.run, `bulletin '${t}' '${c}'`).last(CommonPush.bulletin)).toMatchObject({ t, c });
  expect(veteran.attempt(GmRequest.run, `give '' '${Currency.gold} 5'`)).toContain("expected");
});

it("keeps settings for good, and clicked red dots until midnight", async () => {
  const server = await startTestServer();
  server.login("ann").send(SettingsRequest.save, null, null, null, { qua: 1 }).send(CommonRequest.dayRedPointClick, 4);
  await server.restart();

  const ann = server.login("ann");
  expect([ann.last(SettingsPush.stored), ann.last(CommonPush.dayRedPoints)]).toEqual([{ qua: 1 }, { dl_4: true }]);
  server.advance(DAY);
  // Midnight passes while Ann is online, so both pushes must reach her without a new login.
  expect([ann.last(CommonPush.dayRedPoints), ann.last(PlayerPush.info)]).toEqual([{}, { days: 2 }]);
});
