/*
 * Plays the notice board, the follow and share rewards and the prompts of a mini-game host from
 * the player's side. Where a reward is paid in points, the balance is read first and the check is
 * on the difference, so the starting balance does not matter. Requests are counted to show when
 * the client asks the server at all. Reloads and fresh visits separate what was saved from what
 * the page merely remembered.
 */
import { expect, journey } from "@tests/driver";
import { arriveInGame } from "@tests/login/service";
import { hasDot } from "@tests/support/steps";
import { CommonRequest } from "@/core/common/protocol";
import { PlatformRequest } from "@/platform/bridge/protocol";
import { openBoard, openSettings, pointsOf, tapGift, waitOutRewardBox } from "./steps";

/** Screens are laid out for no less. */
const LEAST_HEIGHT = 960;

journey("the board asks for the bulletin only when it is old, and a forced one opens by itself", async ({ game }) => {
  // Counts the bulletin requests so far, so the expected figures are running totals.
  const timesAsked = async () => (await game.requests(CommonRequest.bulletin)).length;
  // Goes straight to checkBulletinBtn, so it relies on the settings still being open beneath the
  // board.
  const reopen = async () => {
    await game.tap("AnnouncementFrame > closeBtn");
    await game.tap("checkBulletinBtn");
  };
  await game.login("ann");
  await openBoard(game);
  expect(await game.textOf("BulletinView > titleTxt")).toBe("仙门初开");
  await reopen();
  expect(await timesAsked()).toBe(1);
  // 301 seconds, one past five minutes. Reopening before this sends nothing new, and reopening
  // after it raises the count from 1 to 2.
  await game.skip(301_000);
  await reopen();
  expect(await timesAsked()).toBe(2);

  await game.gm("bulletin 维护 今夜维护");
  // Nothing was tapped since the command, so the frame must have opened by itself. The two words
  // of the command become the title and the text.
  expect(await game.texts("BulletinFrame > BulletinView")).toEqual(["维护", "今夜维护"]);
  await game.gm("bulletin 维护 明夜维护");
  // The second bulletin replaces the text in the open frame: there are still two texts, not four.
  expect(await game.texts("BulletinFrame > BulletinView")).toEqual(["维护", "明夜维护"]);
  await game.tap("BulletinFrame > closeBtn");
  await game.advance(500);
  expect(await game.sees("BulletinFrame")).toBe(false);
  await game.gm("bulletin 2027 维护结束");
  // Having been closed by hand does not keep the frame from opening for the next forced bulletin.
  expect(await game.sees("BulletinFrame")).toBe(true);
});

journey("the board lies under a pop-up that it opens, and makes way for a screen", async ({ game }) => {
  await game.login("veteran");
  await openBoard(game);
  await game.tap("signBtn");
  await game.tap("SignPop > closeBtn");
  // The board is not opened again after the sign pop-up, so this tap fails unless the board was
  // still lying there.
  await game.tap("codeBtn");
  await game.tap("FairyWelfareFrame > closeBtn");
});

journey("following is rewarded once, where the host has anything to follow", async ({ game }) => {
  const action = "FocusWelfareFrame > actionBtn";
  await game.login("ann");
  const points = await pointsOf(game);
  await openBoard(game);
  await game.tap("focusBtn");
  await game.tap(action);
  // The first tap only follows: the button now offers the reward and the balance is unchanged. The
  // second tap on the same button collects it.
  expect([await game.textOf(action), await pointsOf(game)]).toEqual(["领取奖励", points]);
  await game.tap(action);

  // The reload empties the page's memory, so the mark and the 100 points below must come from what
  // was saved.
  await game.reload();
  await openBoard(game);
  await game.tap("serviceBtn");
  await game.until("claimedMark");
  expect([await game.count("claimedMark"), await pointsOf(game)]).toEqual([1, points + 100]);

  await game.closeFrame("QQCustomFrame");
  await game.evaluate(() => {
    // The replacement lives in the page, so a reload would undo it. The board is therefore just
    // opened again, and must drop the follow button while keeping feedback.
    vyrPlatSdk.searchExtraAction = () => undefined;
  });
  await openBoard(game);
  expect([await game.sees("feedbackBtn"), await game.sees("focusBtn")]).toEqual([true, false]);
});

journey("shares are paid in order, up to the one whose reward is claimed", async ({ game }) => {
  await game.page.context().grantPermissions(["clipboard-write"]);
  await game.login("ann");
  await game.gm("chapter 4");
  await tapGift(game, "qq_share");
  for (let share = 1; share <= 3; share++) {
    await game.tap("shareBtn");
    await game.advance(1000);
  }
  // Indexes start at 0, so this claims the second of three rewards. The first is paid along with
  // it, which leaves two marks and one button.
  await game.tap("claimBtn[1]");
  await waitOutRewardBox(game);
  expect(await game.count("QQShareView > claimedMark")).toBe(2);
  expect(await game.count("QQShareView > claimBtn")).toBe(1);
  // Both rewards came in one box: no second one follows the box that was waited out.
  expect(await game.sees("RewardBoxFrame")).toBe(false);
});

journey("a shared link earns the day's reward, and another when a friend joins by it", async ({ game, newGame }) => {
  await game.page.context().grantPermissions(["clipboard-read", "clipboard-write"]);
  await game.login("ann");
  await game.gm("chapter 4");
  const points = await pointsOf(game);
  await tapGift(game, "qq_share");
  await game.tap("shareBtn");
  await game.until("claimBtn");
  await game.tap("claimBtn");
  await waitOutRewardBox(game);
  expect(await pointsOf(game)).toBe(points + 20);

  const link = new URL(await game.page.evaluate(() => navigator.clipboard.readText()));
  // The link must not give away the id of the player who shared it.
  expect(link.search).not.toContain("ann");
  const bob = await newGame();
  // The search part already begins with "?", so bob's own id can be appended with "&".
  await bob.visit(`/${link.search}&openId=bob`);
  await bob.tap("enterGameBtn");
  // The friend has to be in the game before ann looks at her tasks, because his arrival is what
  // completes hers. Her page is not reloaded in between.
  await arriveInGame(bob);

  await game.tap("tasksBtn");
  await game.tap("claimBtn");
  await game.until("RewardBoxFrame");
  // 20 for the day's share and 30 for the friend make 50.
  expect(await pointsOf(game)).toBe(points + 50);
});

journey("a mini-game host prompts at its chapters, and a button goes with its reward", async ({ game }) => {
  await game.login("ann");
  await game.visit("/?openId=ann&host=qq");
  await game.tap("startGameBtn");
  await arriveInGame(game);
  const points = await pointsOf(game);
  expect(await game.evaluate(({ App }) => App.layer.uiLayer.height)).toBeGreaterThanOrEqual(LEAST_HEIGHT);

  await tapGift(game, "color_sign");
  await game.tap("QQColorSignFrame > actionBtn");
  await waitOutRewardBox(game);
  await game.tap("QQColorSignFrame > closeBtn");
  expect(await pointsOf(game)).toBe(points + 50);
  await game.advance(500);
  // The button may be in sight already; the group is opened only when it is not.
  if (!(await game.sees("subscribe"))) await game.tap("group_gifts");
  await game.until("subscribe");
  // Checked while the subscribe button is in sight, so a closed group cannot be the reason that
  // the other one is missing.
  expect(await game.sees("color_sign")).toBe(false);

  await openSettings(game);
  await game.gm("chapter 3");
  await game.advance(2000);
  // The chapter is reached while the settings are open, and the prompt is held back until they are
  // closed.
  expect(await game.sees("QQSubscribeFrame")).toBe(false);
  await game.tap("GameSetFrame > closeBtn");
  await game.until("QQSubscribeFrame");
});

journey(
  "a channel's follow button has a dot until it is tried, and its effect ends with the board",
  async ({ game }) => {
    await game.login("ann");
    await game.visit("/?openId=ann&zoneKey=plm_mv_7");
    await game.tap("agreeBox");
    await game.tap("startGameBtn");
    await arriveInGame(game);
    await openBoard(game);
    await game.advance(1000);
    expect(await hasDot(game, "focusBtn")).toBe(true);

    await game.tap("focusBtn");
    await game.tap("OfficeAccountFocusPop > closeBtn");
    expect(await hasDot(game, "focusBtn")).toBe(false);

    await game.evaluate(({ findAll }) => {
      const effects = findAll("AnnouncementView > MovieEffect");
      // Hooks a callback to each effect's end that adds one "x" to the session storage. Five
      // effects, each freed once, give "xxxxx"; an effect left running would make it shorter.
      for (const effect of effects) effect.own(() => sessionStorage.setItem("freed", `${sessionStorage.freed ?? ""}x`));
    });
    await game.tap("AnnouncementFrame > closeBtn");
    await game.advance(1000);
    expect(await game.evaluate(() => sessionStorage.getItem("freed"))).toBe("xxxxx");
  },
);

journey("coming in from the followed account is rewarded once", async ({ game }) => {
  const claimsOnEntering = async (attention: string) => {
    await game.visit(`/?openId=ann&host=tamsin&attention=${attention}`);
    await game.tap("startGameBtn");
    await arriveInGame(game);
    // The third visit is expected to count 0 after a second that counted 1, so the requests are
    // those of the current visit.
    return (await game.requests(PlatformRequest.tamsinReward)).length;
  };
  await game.login("ann");
  // The awaits in the array run one after another from left to right, so the visit that earns the
  // reward comes before the repeated one.
  expect([await claimsOnEntering("no"), await claimsOnEntering("1"), await claimsOnEntering("1")]).toEqual([0, 1, 0]);
});
