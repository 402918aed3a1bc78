/*
 * Picks servers on the login screen and checks which server and role the game ends up with. The
 * server screen, the lookup of the account and role creation follow one another, and the journeys
 * cover closed servers, double taps, going back and a changed open id.
 */
import { expect, journey } from "@tests/driver";
import { arriveInGame, serviceUrl, watchRequests } from "./service";

journey("a returning player picks among 251 servers", async ({ game }) => {
  const lookups = watchRequests(game, "uid");
  const choose = async (tab: string, server: RegExp) => {
    await game.tap("changeServerImg");
    await game.tap(tab);
    await game.tap(server);
  };
  await game.visit("/?openId=veteran");
  await game.tap("changeServerImg");
  expect(await game.texts("groupList")).toEqual(["最近登录", "201-300服", "101-200服", "1-100服"]);
  expect(await game.texts("serverList")).toEqual(["1服 云海问道"]);
  await game.tap("closeBtn");

  await choose("201-300服", /^247服/);
  await game.tap("startGameBtn");
  expect(await game.textOf("contextLab")).toContain("正在维护");
  // A closed server is reported before any lookup is sent.
  expect(lookups).toEqual([]);
  await game.tap("yesBtn");

  await choose("101-200服", /^198服/);
  // Holding the answer keeps the first lookup open while the second tap comes. The single request
  // counted below shows that this tap has no effect.
  const release = await game.holdDownloads(serviceUrl("uid"));
  await game.tap("startGameBtn");
  await game.tap("startGameBtn");
  await release();
  expect((await arriveInGame(game)).server).toBe(198);
  expect(lookups).toHaveLength(1);

  // The server entered last is offered again after a reload.
  await game.reload();
  expect(await game.textOf("serverIdTxt")).toMatch(/^198服/);
});

journey("a server without a role leads to role creation, and back", async ({ game, sandbox }) => {
  await sandbox.inWorld((world) => void world.createPlayer({ openId: "ann", serverId: 3, name: "云小安", sex: 2 }));
  await game.visit("/?openId=ann");
  await game.tap("changeServerImg");
  await game.tap("201-300服");
  await game.tap(/^251服/);
  await game.tap("startGameBtn");
  await game.tap("backBtn");
  // Going back keeps server 251 chosen, so it need not be picked again, and the role is made
  // there.
  await game.tap("startGameBtn");
  await game.type("nickNameTxt", "云小宁");
  await game.tap("enterGameBtn");
  expect(await arriveInGame(game)).toEqual({ name: "云小宁", server: 251 });
});

journey("a tester in a mini-game host logs in under another open id", async ({ game }) => {
  await game.visit("/?openId=ann&host=qq&reOpenId=1&zoneKey=plm_ds");
  await game.type("openIdTxt", "veteran");
  await game.tap("yesBtn");
  await game.tap("startGameBtn");
  expect(await game.textOf("contextLab")).toContain("请先阅读并同意");
  await game.tap("yesBtn");
  // Closing the message does not give consent; the box has to be ticked before the start works.
  await game.tap("agreeBox");
  await game.tap("startGameBtn");
  expect((await arriveInGame(game)).name).toBe("云游剑仙");
});
