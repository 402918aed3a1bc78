/*
 * Plays the gods' plane from its opening to Athena's favour, her daily chat and the star signs.
 * Slow conditions such as kills are counted directly on the server, while the opening, the claims
 * and the gifts go through the client's screens. A reload separates what the client shows at the
 * moment from what the server has kept, and is also needed after state was written on the server
 * behind the client's back.
 */
import { weaponItem } from "@sandbox/content/pve/godsPlane/materials";
import { PLANE_CHAPTER } from "@sandbox/content/pve/godsPlane/plane";
import { CardAccount } from "@sandbox/server/advance/shared/CardAccount";
import { cardOperations } from "@sandbox/server/advance/shared/cardOperations";
import { road } from "@sandbox/server/fairy/road";
import { countTask } from "@sandbox/server/guide/tasks/taskBook";
import { planeOf } from "@sandbox/server/pve/godsPlane/planes";
import { DAY } from "@sandbox/server/runtime";
import { expect, type Game, journey } from "@tests/driver";
import { rideSystem } from "@/advance/ride/rideSystem";
import { UIConst } from "@/core/ui/UIConst";
import { RoadTab } from "@/fairy/road/protocol";
import { TaskCondition } from "@/guide/task/protocol";
import { FavourGift } from "@/pve/athena/protocol";
import { PlaneRequest, PlaneSwitch } from "@/pve/godsPlane/protocol";
import { PassTask } from "@/shop/passes/rules";
import { receive, tapForPower } from "../support/steps";
import { closeRewards } from "./worldSteps";

/**
 * Asks the server, so a grade shown too early by the client can't pass.
 */
const grade = (game: Game) => game.onServer((player) => planeOf(player).getAthenaGrade());

journey("a newcomer wakes the plane and Athena, whose favour grows by gifts", async ({ game }) => {
  await game.login("ann", { seed: (player) => Object.assign(road.of(player), { type: 1 }) });
  await game.gm(`chapter ${PLANE_CHAPTER + 2}`);
  // A link that comes too early leads to what has to be done first.
  await game.evaluate(({ SwitchHelps }) => SwitchHelps.openAthenaFrame());
  await game.tap("GodsPlanePreView > taskBtn");
  await game.onServer((player) => {
    // Counts 300 kills and 5 bosses towards the opening tasks without a fight.
    countTask(player, TaskCondition.KillMonsters, 300);
    countTask(player, PassTask.Boss, 5);
  });
  for (let trial = 0; trial < 3; trial++) {
    // Row 0 is claimed three times, so the next task has to take the place of the one just
    // claimed.
    await game.tap("ClaimRow[0] > claimBtn");
    await closeRewards(game);
  }
  await game.tap("openBtn");
  await game.tap("PlotEnterPop > okBtn");
  await game.advance(500);

  // One tap unveils the area, and the next one leads inside. A double tap is one.
  await game.doubleTap("area1");
  await game.advance(2000);
  // Had the double tap counted as two, the player would be in Olympus already. The next single tap
  // must be the one that leads there.
  expect(await game.onServer((player) => planeOf(player).panel_info.as)).toBe(1);
  await game.tap("area1");
  await game.until("OlympusFrame");

  // What is found for her weapon can't be used yet, but leads to her.
  await receive(game, weaponItem(1));
  await game.evaluate(({ App }, tid) => App.goods.offerUse(tid), weaponItem(1));
  await game.tap("AthenaWeaponGoodsTips > goBtn");
  await game.until("AthenaActView");
  await game.closeFrame(UIConst.ATHENA);
  await game.until("OlympusFrame");
  await game.tap("temple7");
  // The first tap only unveils the temple, and the second needs it unveiled.
  await game.advance(1500);
  await game.tap("temple7");
  await game.until("AthenaActView");
  for (let trial = 0; trial < 3; trial++) {
    await game.tap(`GoddessTrialButton[${trial}]`);
    await game.tap("getBtn");
    await closeRewards(game);
  }
  await game.tap("callGroup");
  await game.until("AthenaFavorView");
  // The call pays a reward, whose popup has to be closed before the gifts. Athena stands at grade
  // 1 from here.
  await closeRewards(game);
  expect(await grade(game)).toBe(1);

  // The gifts must be in the bag before their item is chosen. The three crowns lift her from grade
  // 1 to 2.
  await receive(game, FavourGift.Crown, 3);
  await game.tap("AthenaFavorCostItem[2]");
  await tapForPower(game, "giveBtn");
  expect(await grade(game)).toBe(2);
  await game.reload();
  // Now the client's own reckoning is asked, from freshly loaded state, and it must agree with the
  // server's 2.
  expect(await game.evaluate(({ App }) => App.godsplane.getAthenaGrade())).toBe(2);
  expect(await game.evaluate(({ App }, id) => App.godsplane.checkGoddessAct(id), PlaneSwitch.Athena)).toBe(true);

  // Back from Olympus to the map, and not in again by itself.
  await game.openFrame(UIConst.FAIRY_ROAD, RoadTab.GodsPlane);
  await game.tap("area1");
  await game.until("OlympusFrame");
  await game.tap("OlympusFrame > closeBtn");
  await game.until("GodsPlaneView");
  // Gives a wrong second opening the time to happen, without which the check would pass too soon.
  await game.advance(1000);
  expect(await game.sees("OlympusFrame")).toBe(false);
});

journey("Athena writes, takes one answer, and ends the day with a gift, paid once", async ({ game, sandbox }) => {
  await game.login("veteran");
  await game.openFrame(UIConst.ATHENA);
  // Cuts the link at the dialogue request with no push getting through. After the link is
  // restored, the chat must go on without the server having refused anything.
  await game.planCut({ at: "request", only: [PlaneRequest.dialogue], pushesAfter: 0 });
  await game.tap("hdBtn");
  await game.restoreLink();
  expect(sandbox.refusals).toEqual([]);
  await game.until("AthenaChatSelItem");
  await game.tap("AthenaChatSelItem[0]");
  await game.until("今日的话说完了，明日再来吧");
  await game.tap("AthenaChatPop > rewardGroup");
  await game.advance(1000);
  expect(await game.sees("AthenaChatPop > gotImg")).toBe(true);
  await closeRewards(game);
  await game.reload();
  await game.openFrame(UIConst.ATHENA);
  await game.tap("hdBtn");
  // Leaves time for an answer to be offered again, as the day's talk must stay finished after a
  // reload.
  await game.advance(2000);
  expect(await game.sees("AthenaChatSelItem")).toBe(false);

  // The next day brings new answers while the chat is still open.
  await game.skip(DAY);
  await game.until("AthenaChatSelItem");
});

journey("the star signs rise with the player's models, and their skill with them", async ({ game }) => {
  await game.login("veteran", {
    // Raises a ride by one star during the login, so that a star sign has a model to rise with.
    seed: (player) => cardOperations.star(new CardAccount(player, rideSystem), { son: 1, kind: 0, oneKey: 0 }),
  });
  await game.openFrame(UIConst.ATHENA);
  await game.tap("AthenaTogView > 星宿");
  await game.tap("StarSignView > skillBtn");
  // The skill asks for 5 steps in total and there are none yet. The one step gained next is still
  // too few.
  await game.until("星宿总阶数达到5后可提升");
  await tapForPower(game, "StarSignItem[0] > upBtn");
  expect(await game.onServer((player) => planeOf(player).getStarSignAllStep())).toBe(1);
  // Sign 1 alone now brings the total to 5, which opens the skill. The client learns of it by the
  // reload.
  await game.onServer((player) => Object.assign(planeOf(player).starSignInfo.steps, { 1: 5 }));
  await game.reload();
  await game.openFrame(UIConst.ATHENA);
  await game.tap("AthenaTogView > 星宿");
  // A model at its last star goes on by awakening.
  await game.until(/觉醒1重/);
  await tapForPower(game, "StarSignView > skillBtn");
  expect(await game.evaluate(({ App }) => App.godsplane.getStarSignSkillStep())).toBe(1);
});
