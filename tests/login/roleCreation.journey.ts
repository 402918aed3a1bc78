/*
 * Takes new players through role creation and checks both the messages on screen and the queries
 * sent to the login service. Each watchRequests call comes before the visit, as its list holds
 * only what is sent afterwards. An empty list therefore shows that no request was sent at all.
 */
import { expect, journey } from "@tests/driver";
import { shareSignature } from "@/login/share/shareSignature";
import { answerOnce, arriveInGame, watchRequests } from "./service";

journey("a new player picks a sex and a name, and finds the role again", async ({ game, sandbox }) => {
  // Takes the name on server 1, while the new player joins server 251: a name is unique across
  // servers.
  await sandbox.inWorld((world) => void world.createPlayer({ openId: "bob", serverId: 1, name: "捷足先登", sex: 1 }));
  const creations = watchRequests(game, "name");
  const tryName = async (name: string) => {
    await game.type("nickNameTxt", name);
    await game.tap("enterGameBtn");
  };
  await game.visit("/?openId=ann");
  await game.tap("womanBtn");

  for (const [name, complaint] of [
    ["a b", "只能包含"],
    ["   ", "请输入名字"],
    ["abc", "太短"],
    ["abcdefghijklm", "太长"],
    ["我是管理员", "不宜使用"],
  ] as const) {
    await tryName(name);
    expect(await game.textOf("msgTxt")).toContain(complaint);
  }
  // All five names were turned down in the page, without asking the service.
  expect(creations).toEqual([]);

  for (const taken of ["捷足先登", "慕容若雪"]) {
    await tryName(taken);
    expect(await game.textOf("msgTxt")).toContain("已有道友使用");
  }
  // The spaces around the name are dropped, as the role is called "云小安" below.
  await game.type("nickNameTxt", " 云小安 ");
  // The sex tapped last counts: woman after man gives the 2 in the account.
  for (const button of ["manBtn", "womanBtn", "enterGameBtn"]) await game.tap(button);
  await game.until("skillCards");
  expect(await arriveInGame(game)).toEqual({ name: "云小安", server: 251 });
  expect(await sandbox.inWorld((world) => world.accounts.ofOpenId("ann"))).toMatchObject([{ name: "云小安", sex: 2 }]);

  await game.reload();
  await game.tap("startGameBtn");
  expect(await arriveInGame(game)).toEqual({ name: "云小安", server: 251 });
});

journey("awkward values reach the service whole, with the shell's device and the sharer", async ({ game }) => {
  // Each sign would do harm if left raw in a query: "&" and "=" split it, "#" ends it, and "%20"
  // turns into a space when decoded once too often.
  const openId = "a&b=c#d%20";
  const server = { id: 5, aid: 5, an: "甲&乙=丙#", isnew: 1 };
  const share = { shareUID: 10001, shareOpenID: "friend", shareTime: 7 };
  // The signature is worked out from the same three values that the link carries, so the two must
  // change together.
  const link = `shareUID=10001&shareOpenID=friend&shareTime=7&sign=${shareSignature(share)}`;
  const [lookups, creations] = [watchRequests(game, "uid"), watchRequests(game, "name")];
  await answerOnce(game, "recent", { c: 1, s: [server], openid: openId, name: "旧时名号" });

  await game.visit(`/?host=ios&openId=${encodeURIComponent(openId)}&${link}`);
  await game.tap("enterGameBtn");

  const common = { openId, snopenid: openId, an: server.an, is_native: "1", nat_device: "ios" };
  // One expected entry also means that exactly one lookup was sent, and the next line says the
  // same of creations.
  expect(lookups).toMatchObject([common]);
  expect(creations).toMatchObject([{ ...common, name: "旧时名号", gunfu: "0", shareUID: "10001" }]);
});

journey("a name that the game has put forward is not the player's to mend", async ({ game }) => {
  await answerOnce(game, "recent", { c: 1, s: [{ id: 5, aid: 5, an: "五", isnew: 1 }], openid: "ann", name: "Ann ☺" });
  const creations = watchRequests(game, "name");
  await game.visit("/?openId=ann");
  expect(await game.textOf("nickNameTxt")).toBe("Ann ☺");
  await game.tap("enterGameBtn");
  expect(await game.textOf("msgTxt")).toContain("已为你另取一个");

  // The tap above sent nothing, as the page itself replaced the name. The next two taps send
  // creations[0], which is refused here, and creations[1], which the service accepts under another
  // name.
  await answerOnce(game, "name", { c: 2 });
  await game.tap("enterGameBtn");
  expect(await game.textOf("msgTxt")).toContain("已为你另取一个");
  await game.tap("enterGameBtn");
  expect((await arriveInGame(game)).name).toBe(creations[1]?.name);
  expect(creations[0]?.name).not.toBe(creations[1]?.name);
});

journey("a player who has agreed to the terms and touches nothing more enters after a countdown", async ({ game }) => {
  const creations = watchRequests(game, "name");
  await game.visit("/?openId=idle&zoneKey=plm_mv_7");
  await game.until("SelectRoleFrame");
  // Without consent no countdown runs: after 60.5 seconds there is no text and no request. The
  // minute is counted from the tick in the box.
  await game.advance(60_500);
  expect([await game.textOf("timeTxt"), creations]).toEqual(["", []]);

  await game.tap("agreeBox");
  expect(await game.textOf("timeTxt")).toContain("自动进入");
  await game.advance(60_000);
  expect((await arriveInGame(game)).name).toBe(creations[0]?.name);
});
