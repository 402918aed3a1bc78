/*
 * Follows the slots of the line-up: feeding and stepping up, choosing who fights, the formation,
 * and two buttons that the frame shows only under a condition. Small readers at the top fetch the
 * same facts from client and server, so that each can be compared before and after a reload. Where
 * a long climb would be needed, the server's records are raised directly.
 */
import { zhenFaOf } from "@sandbox/server/shikigami/formation";
import { recordsChanged, shikigami } from "@sandbox/server/shikigami/shikigami";
import { expect, type Game, journey } from "@tests/driver";
import { tapForPower } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { levelCapOf } from "@/shikigami/model/rules";
import { PackPush } from "@/shop/packs/protocol";

/**
 * The card that follows in slot 1, or undefined when none is on the map.
 */
const fielded = (game: Game) => game.evaluate(({ App }) => App.skgmfollow?.shikigamis.get(1)?.data.subType);
const damageOfSlotOne = (game: Game) =>
  game.evaluate(({ App }) => {
    const companion = App.skgmfollow?.shikigamis.get(1)?.data;
    // A skill's p1 is in tenths of a percent: 1500 gives 150, which the text below must show as
    // 150%. A companion without a queued skill counts as 0.
    return companion && (App.skgmSkillai.getQueueSkillByIndex(companion)?.p1 ?? 0) / 10;
  });
/**
 * Gives [grade, step] of slot 1 as the server holds them.
 */
const slotOne = (game: Game) =>
  game.onServer((player) => [shikigami.of(player).upgradeInfo[1]?.grade, shikigami.of(player).stepInfo[1]]);

journey("a slot is fed to its cap and stepped up, and the best companions take the field", async ({ game }) => {
  await game.login("veteran");
  await game.tap("shikigamiBtn");
  await game.tap("ShikigamiFightItem[0]");
  await tapForPower(game, "onekeyBtn");
  // A single digit from 2 to 9: feeding must raise the level, yet leave it well below the cap.
  expect(await game.textOf("levelLab")).toMatch(/^[2-9]级$/);

  await game.onServer((player) => {
    const slot = shikigami.of(player).upgradeInfo[1];
    // Lifts the slot to the cap of step 0, which is grade 20 as the check below shows. Only a slot
    // at its cap can be stepped up.
    if (slot) slot.grade = levelCapOf(0);
    recordsChanged(player, "upgradeInfo");
  });
  await game.tap("stepBtn");
  expect(await game.sees(new RegExp(`造成${await damageOfSlotOne(game)}%式神伤害`))).toBe(true);
  await game.tap("ShikigamiUpgradePop > okBtn");
  // The step rises to 1 while the grade stays at 20. That is below the new cap, so stepBtn is
  // gone.
  expect(await slotOne(game)).toEqual([20, 1]);
  expect(await game.sees("stepBtn")).toBe(false);

  expect(await fielded(game)).toBe(1);
  await game.tap("upBtn");
  // The bar of the slots and the elements below it choose the same thing.
  for (const choice of ["SkgmUpBattleItem[1]", "SkgmUpBtnItem[0]", "SkgmUpBattleItem[1]"]) await game.tap(choice);
  // Index 1 on either control stands for element 2. The last tap returns to it, so the choice ends
  // there whichever control made it.
  expect(await game.evaluate(({ App }) => App.shikigami.lineUpElement)).toBe(2);
  await game.tap("SkgmLineUpView > onekeyBtn");
  // The line-up of the best replaces card 1 by card 13 in this slot. The map is polled, as the
  // change reaches it through the server.
  await game.until(async () => (await fielded(game)) === 13);
  await game.reload();
  expect([await fielded(game), await slotOne(game)]).toEqual([13, [20, 1]]);
});

journey("eight upgrades light a formation, and the break opens a place whose card resonates", async ({ game }) => {
  const formation = () =>
    game.onServer((player) => {
      const state = zhenFaOf(player);
      // Four numbers of formation 1: grade, step, how many cards are placed, and resonance. The
      // journey ends at [8, 1, 2, 1], both before and after the reload.
      return [state.getZhenFaGrade(1), state.getZhenFaStep(1), state.getFightList(1).length, state.resonanceOf(1)];
    });
  await game.login("veteran");
  await game.tap("shikigamiBtn");
  await game.tap("zhenfaBtn");
  await game.tap("btn2");
  for (let upgrade = 0; upgrade < 8; upgrade++) await tapForPower(game, "SkgmZfUpgradeView > upBtn");
  // The break comes after the eighth upgrade, and it is what opens the further place filled below.
  await game.tap("breakBtn");
  await game.tap("BaseAdvanceSkillTip4 > okBtn");

  await game.tap("btn1");
  await game.tap("SkgmSmallItem[0]");
  await game.tap("SkgmSmallItem[0]");
  expect(await formation()).toEqual([8, 1, 2, 1]);
  await game.reload();
  expect(await formation()).toEqual([8, 1, 2, 1]);
});

journey(
  "once the races are open, that of the companions is marked on their frame, which leads to it",
  async ({ game }) => {
    await game.login("ann");
    await game.gm("chapter 10");
    await game.openFrame(UIConst.SHIKIGAMI);
    // Both signs are missing at chapter 10. The frame stays open while chapter 11 is set, so the
    // mark has to appear without opening it again.
    expect([await game.sees("RankTypeTog > smallTog"), await game.sees("RankTypeEnterBtn")]).toEqual([false, false]);
    await game.gm("chapter 11");
    await game.until("RankTypeTog > smallTog");
    await game.tap("RankTypeEnterBtn");
    await game.until("GameOpenRankFrame");
  },
);

journey("whoever has paid before finds the cards of the legends beside the slots", async ({ game }) => {
  await game.login("veteran");
  // Tells the client of one past order without any payment. It is sent before the frame opens,
  // which then offers bmBtn.
  await game.onServer((player) => player.push(PackPush.buyInfo, { orders: 1 }));
  await game.openFrame(UIConst.SHIKIGAMI);
  await game.tap("bmBtn");
  await game.until("PushPackFrame");
});
