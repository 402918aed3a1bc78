/*
 * Breaks one part of the login at a time and checks the message shown and, in several journeys,
 * that a retry still reaches the game. Faults are put in as browser routes, which answer before
 * the sandbox's service does. Those limited to one request let the next attempt through to the
 * service, so a retry needs no repair in between.
 */
import { expect, type Game, journey } from "@tests/driver";
import { answerOnce, arriveInGame, type PathWord, serviceUrl, watchReports } from "./service";

const RUBBISH = "<html>Bad gateway</html>";

/**
 * Call this before the step that sends the request, as a route catches only what is sent after it
 * is set.
 */
async function goDownOnce(game: Game, word: PathWord): Promise<void> {
  game.expectError(/ERR_FAILED|Failed to load/);
  await game.page.route(serviceUrl(word), (route) => route.abort(), { times: 1 });
}

journey("the first requests say what went wrong, and can be tried again", async ({ game }) => {
  // The list of all files is fetched behind the login screens, and again when the game starts.
  await game.page.route(/\/manifest\.json/, (route) => route.abort(), { times: 1 });
  await goDownOnce(game, "recent");
  await game.visit("/?openId=ann");
  expect(await game.textOf("contextLab")).toBe("请求历史区服失败!");

  for (const [word, answer, message] of [
    ["recent", RUBBISH, "请求数据错误!"],
    ["recent", { c: 1, s: "none" }, "请求数据错误!"],
    ["recent", { c: 1, s: [] }, "暂时没有可进入的区服"],
    ["recent", { c: 1, s: [{ id: 1, aid: 1, an: "一", isnew: 1 }] }, "openId为空!"],
    ["uid", RUBBISH, "获取用户信息失败!"],
    ["uid", "null", "获取用户信息失败!"],
    ["uid", { c: 1 }, "获取用户信息失败!"],
    ["uid", { c: 5 }, "已被封禁"],
  ] as const) {
    // The false answer has to be in place before the tap, which closes the last message and sends
    // the request again. After the fourth row no false answer is left for "recent", so the service
    // answers it and the "uid" rows get their turn.
    await answerOnce(game, word, answer);
    await game.tap("yesBtn");
    expect(await game.textOf("contextLab")).toContain(message);
  }

  await game.tap("yesBtn");
  await answerOnce(game, "name", RUBBISH);
  await game.tap("enterGameBtn");
  expect(await game.textOf("msgTxt")).toContain("创建角色失败");
  // The rubbish was used up by the first attempt, so the same button now creates the role.
  await game.tap("enterGameBtn");
  await arriveInGame(game);
});

journey("the server screen outlasts a service that is slow, down or talks rubbish", async ({ game }) => {
  await game.visit("/?openId=veteran");
  await goDownOnce(game, "list");
  await game.tap("changeServerImg");
  expect(await game.texts("groupList")).toEqual(["最近登录"]);
  await game.tap("retryBtn");
  // The recent tab and the three ranges of a hundred that 251 servers fill.
  expect(await game.texts("groupList")).toHaveLength(4);
  await game.tap("closeBtn");

  await answerOnce(game, "uid", RUBBISH);
  await game.tap("startGameBtn");
  expect(await game.textOf("contextLab")).toBe("获取用户信息失败!");
  await game.tap("yesBtn");

  const release = await game.holdDownloads(serviceUrl("uid"));
  await game.tap("startGameBtn");
  // Brackets the time limit: nothing is said after 14 seconds, and after 15.5 the lookup counts as
  // failed.
  await game.skip(14_000);
  expect(await game.sees("LoadingAlert")).toBe(false);
  await game.skip(1500);
  expect(await game.textOf("contextLab")).toBe("获取用户信息失败!");
  await release();

  await game.tap("yesBtn");
  await game.tap("startGameBtn");
  await arriveInGame(game);
});

journey("the game connection refuses a wrong login key", async ({ game, sandbox }) => {
  // Lets the service answer and changes only the key, so that the login itself succeeds and the
  // refusal comes from the game connection.
  await game.page.route(serviceUrl("uid"), async (route) => {
    const answer: object = await (await route.fetch()).json();
    await route.fulfill({ json: { ...answer, k: "forged" } });
  });
  game.expectError(/No connection to the game server: refused/);
  await game.visit("/?openId=veteran");
  await game.tap("startGameBtn");
  expect(await game.textOf("LoadingAlert > contextLab")).toContain("未能进入游戏");
  expect(await sandbox.inWorld((world) => world.onlinePlayers().length)).toBe(0);
});

journey("a slow first answer is reported and still used; so is each step after it", async ({ game }) => {
  const release = await game.holdDownloads(serviceUrl("recent"));
  await game.visit("/?openId=ann");
  // On a busy machine the page may not even have its stage yet.
  await expect(async () => expect(await game.sees("LoadingFrame")).toBe(true)).toPass();
  const reports = await watchReports(game);
  // Long enough for the timeout to be reported, the first entry below, but no alert may interrupt
  // the player.
  await game.skip(5100);
  expect(await game.sees("LoadingAlert")).toBe(false);
  await release();
  await game.tap("enterGameBtn");

  // The array must match in length and order too, so a missing, doubled or extra report fails.
  expect(await reports()).toMatchObject([
    ["error", { code: 2, text: "超时" }],
    ["point", { pointtype: "TASK", pointid: 8, pointnum: 100 }],
    ["step", { step: 100 }],
    ["point", { pointnum: 106 }],
    ["register", { serverId: 251 }],
    ["create", { serverId: 251 }],
  ]);
});

journey("a page that cannot get its resources offers a fresh start", async ({ page, sandbox }) => {
  await page.route(/manifest\.json/, (route) => route.abort());
  await page.goto(sandbox.current.url);
  const retry = page.getByRole("button", { name: "游戏启动失败" });
  await retry.waitFor();
  // The block has no limit of its own, so it must go before the retry. The wait starts together
  // with the click, or a quick request could be missed.
  await page.unrouteAll();
  await Promise.all([page.waitForRequest(serviceUrl("recent")), retry.click()]);
});

journey("whoever bars the browser's storage plays all the same", async ({ game }) => {
  await game.page.addInitScript(() => {
    const refuse = () => {
      throw new DOMException("Access is denied", "SecurityError");
    };
    // The getter makes the mere reading of the property throw, before any method of the storage is
    // called.
    Object.defineProperty(window, "localStorage", { get: refuse });
  });
  await game.visit("/");
  await game.tap("enterGameBtn");
  await arriveInGame(game);
});
