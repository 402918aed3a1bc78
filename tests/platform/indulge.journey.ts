/*
 * Plays through the limits on time and payment that hold until a player registers as an adult. The
 * `playtime` command sets the minutes played, which bring on warnings, then the loss of income,
 * and at last the end of the game. The journeys show the ways out, registering or a full rest, and
 * what happens to someone who takes neither.
 */
import { updateProfile } from "@sandbox/server/core/player/profile";
import { countTask } from "@sandbox/server/guide/tasks/taskBook";
import { FULL_REST, playRecord } from "@sandbox/server/platform/indulge";
import { expect, type Game, journey } from "@tests/driver";
import { tapGrouped } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { TaskCondition } from "@/guide/task/protocol";
import { IndulgeRequest } from "@/platform/indulge/protocol";
import { ADULT_CARD } from "./steps";

const TIPS = "IndulgeTipsFrame";

const loginPastOpening = (game: Game) => game.login("ann", { seed: (player) => updateProfile(player, { newbie: 1 }) });

/**
 * The callback must run before `checkIncome` returns to count. One that is dropped or put off
 * leaves the answer false.
 */
const mayEarn = (game: Game) =>
  game.evaluate(({ App }) => {
    let allowed = false;
    App.indulge.checkIncome(() => {
      allowed = true;
    });
    return allowed;
  });

/**
 * The long pause after the tap shows that the notice not only closes but also does not come
 * straight back.
 */
async function expectWarning(game: Game, text: RegExp): Promise<void> {
  await game.until(TIPS, 3000);
  expect(await game.textOf(`${TIPS} > descTxt`)).toMatch(text);
  await game.tap(`${TIPS} > okBtn`);
  await game.advance(3000);
  expect(await game.sees(TIPS)).toBe(false);
}

journey("registering lifts the limits, and leaves no name or number behind", async ({ game }) => {
  const logged: string[] = [];
  // Attached before the login, so that the final check covers all that the page logs from the
  // start.
  game.page.on("console", (message) => logged.push(message.text()));
  const mayPay = () => game.evaluate(({ App }) => App.indulge.checkPayorder(648_00));
  const register = async (card: string) => {
    await game.type("nameInput", "张三");
    await game.type("cardInput", card);
    await game.tap("IndulgeRegisterView > okBtn");
  };
  await game.login("ann");
  expect(await mayPay()).toBe(false);

  const mainTask = () => game.evaluate(({ App }) => App.task.taskVo?.tid);
  await game.gm("chapter 3");
  await game.gm("playtime 480");
  const unpaid = await mainTask();
  // These kills finish the task, yet it stays in place while nothing may be earned. Once the
  // adult's card is registered, the task moves on without another kill.
  await game.onServer((player) => countTask(player, TaskCondition.KillMonsters, 500));
  await game.advance(1000);
  expect(await mainTask()).toBe(unpaid);

  await tapGrouped(game, "group_gifts", "indulge");
  await register("110105194912310021");
  // The first card is turned down by the client itself, so no request has carried it to the
  // server.
  expect(await game.requests(IndulgeRequest.register)).toEqual([]);
  await register(ADULT_CARD);
  expect(await game.sees("IndulgeRegisterView")).toBe(false);
  expect(await mainTask()).not.toBe(unpaid);

  await game.reload();
  // The registration outlasts the page: paying is still allowed, and the button that led to the
  // form is gone.
  expect([await mayPay(), await game.sees("indulge")]).toEqual([true, false]);
  const stored = await game.onServer((player) => playRecord.of(player));
  // The stored record and the console output are searched as one string, for the name and for a
  // run of digits from a card number.
  expect(JSON.stringify([stored, logged])).not.toMatch(/张三|19491231/);
});

journey(
  "an adult whose time is used up registers from the very notice that ends the game, and plays on",
  async ({ game }) => {
    await loginPastOpening(game);
    await game.gm("playtime 600");
    await game.until("IndulgeLeaveView");
    await game.tap("IndulgeLeaveView > registerBtn");
    // Longer than the 60 seconds that the notice counts down, so the form must stay usable after
    // that time has run out.
    await game.advance(90_000);
    await game.type("nameInput", "张三");
    await game.type("cardInput", ADULT_CARD);
    await game.tap("IndulgeRegisterView > okBtn");
    await game.advance(1000);
    expect([await game.sees("IndulgeRegisterView"), await game.sees("IndulgeLeaveView")]).toEqual([false, false]);
    expect(await mayEarn(game)).toBe(true);
  },
);

journey("a rest with the page left open starts the play time afresh", async ({ game }) => {
  await loginPastOpening(game);
  await game.gm("playtime 480");
  await expectWarning(game, /无法领取/);
  expect([await game.sees("IndulgeTimeBtn"), await mayEarn(game)]).toEqual([true, false]);

  await game.dropLink();
  await game.onServer((player) => {
    // Moves the last count back by a whole rest while the link is down, so that the time away
    // looks long enough on return. The page is not reloaded, and must drop the limit by itself.
    playRecord.of(player).countedAt -= FULL_REST;
  });
  await game.restoreLink();
  expect([await game.sees("IndulgeTimeBtn"), await mayEarn(game)]).toEqual([false, true]);
});

journey("a long session is warned at each mark, and then ended", async ({ game }) => {
  await loginPastOpening(game);
  // 200 minutes lie past the mark of 3 hours, which is 180, and 250 past that of 4 hours, which is
  // 240. Income stops only at 480, which is 8 hours.
  await game.gm("playtime 200");
  await expectWarning(game, /在线3小时/);
  await game.gm("playtime 250");
  await expectWarning(game, /在线4小时/);
  expect(await mayEarn(game)).toBe(true);
  await game.openFrame(UIConst.GAMESET);
  // Left half typed on purpose: the warning that comes next must not wipe the input.
  await game.type("nameInput", "云中客");
  await game.gm("playtime 480");
  await expectWarning(game, /在线8小时.*无法领取/);
  expect(await game.textOf("nameInput")).toBe("云中客");
  expect(await mayEarn(game)).toBe(false);

  // Counts the logouts instead of carrying them out. The handle keeps the counter in the page, and
  // each `jsonValue` reads its present state.
  const logouts = await game.page.evaluateHandle(() => {
    const calls = { count: 0 };
    vyrPlatSdk.gameLogout = () => void calls.count++;
    return calls;
  });
  await game.gm("playtime 600");
  await game.until("确定(60)");
  // After 59 of the 60 seconds the button shows 1 and nobody is logged out. Three more seconds
  // pass the end, and the count of 1 shows that the logout is not repeated.
  await game.advance(59_000);
  expect(await game.textOf("IndulgeLeaveView > okBtn")).toBe("确定(1)");
  expect(await logouts.jsonValue()).toEqual({ count: 0 });
  await game.advance(3000);
  expect(await logouts.jsonValue()).toEqual({ count: 1 });
});
