/*
 * Plays through the suits with steps, quenching and casting, and through the three lines of the
 * new god suit. tapForPower guards the upgrades, while titles, part labels and server records
 * confirm what was gained. The journeys reload before their final checks so that grades must have
 * been stored. Others use GM commands to move the suit campaign, which decides which parts and
 * pages are open, or fill a bag to test the way to decomposing.
 */
import { stacksIn, updateStack } from "@sandbox/server/core/goods/stacks";
import { suitLineOf } from "@sandbox/server/role/suits/newGodSuit";
import { stepSuitOf } from "@sandbox/server/role/suits/stepSuits";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { hasDot, receive, tapForPower } from "@tests/support/steps";
import { HELD_NEW_GOD_SUIT_BAGS } from "@/core/goods/BagType";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { pieceId } from "@/core/goods/goodsKinds";
import { Line, TOP_STAR } from "@/role/suits/luohou/lines";
import { GOD_SUIT, POJUN_SUIT, QISHA_SUIT } from "@/role/suits/steps/families";
import { tapSideTip } from "../items/tipSteps";

/**
 * Goes from the main screen through the role frame to the suits, then on through the given taps in
 * order.
 */
async function openSuits(game: Game, ...taps: string[]): Promise<void> {
  for (const target of ["roleBtn", "runeBtn", ...taps]) await game.tap(target);
}

journey("a god-suit part is put on, stepped up, quenched and cast, and lasts", async ({ game }) => {
  await game.login("veteran");
  await openSuits(game, "godBtn", "part2011");
  // One part is still missing. The next tap puts it on, which completes the five, so the title
  // moves on to the next goal and starts again at 0/5.
  expect(await game.textOf("suitTitle")).toBe("集齐5件 (4/5)");
  await tapForPower(game, "upBtn");
  expect(await game.textOf("suitTitle")).toBe("全套升至2阶 (0/5)");
  await tapForPower(game, "upBtn");
  await game.tap("GodSuitUpStepView > closeBtn");
  await tapForPower(game, "oneKeyBtn");

  await game.tap("quenchingBtn");
  await game.tap("part2017");
  await tapForPower(game, "quenchBtn");
  // Compares the full list of texts, so the part may show its quenching grade and nothing else.
  expect(await game.texts("part2017")).toEqual(["1阶"]);
  await tapForPower(game, "oneKeyBtn");

  await game.tap("castBtn");
  await game.tap("part2011");
  await tapForPower(game, "upBtn");
  await game.tap("GodSuitCastPopUI > closeBtn");
  await tapForPower(game, "oneKeyBtn");

  await game.reload();
  await openSuits(game, "godBtn");
  // The equip page and the cast page use the same part names. The same target therefore gives the
  // step grade 3 here and the cast grade 2 after castBtn.
  expect(await game.texts("part2011")).toEqual(["3阶"]);
  await game.tap("castBtn");
  expect(await game.texts("part2011")).toEqual(["2阶"]);
  expect(await game.onServer((player) => stepSuitOf(player, GOD_SUIT).cast.record.grades)).toEqual({ 1: 2 });

  await game.tap("godSuitBtn");
  // Resolving leads away into the bag frame, and closing that must bring the suit page back.
  await game.tap("resolveBtn");
  await game.until("SmeltingAnalysisView");
  await game.tap("BagFrame > closeBtn");
  await game.until("GodSuitEquipView");
});

journey("a better god-suit piece is offered once its part is open", async ({ game }) => {
  // Reads the step from the server, since the tip closes without showing what was put on.
  const stepOf = (part: number) => game.onServer((player) => stepSuitOf(player, GOD_SUIT).getStepLvByType(part));
  await game.login("veteran");
  // With the campaign at 0, part 2016 is not open. The piece received for it must not be offered,
  // so no tip is left after the first one is confirmed.
  await game.gm("suitcamp 0");
  await receive(game, pieceId(2016, 3));
  await tapSideTip(game, "BetterEquippedTip > confirmBtn");
  await game.advance(1000);
  expect([await stepOf(2011), await game.sees("BetterEquippedTip")]).toEqual([1, false]);

  await game.gm("suitcamp 2");
  // A piece of grade 2 arrives, yet grade 3 is worn in the end: the offer takes the better piece
  // that has been waiting in the bag.
  await receive(game, pieceId(2016, 2));
  await tapSideTip(game, "BetterEquippedTip > confirmBtn");
  expect(await stepOf(2016)).toBe(3);

  await openSuits(game, "godBtn");
  await game.until("quenchingBtn > lock");
  await game.tap("quenchingBtn");
  await game.until("通关套装试炼第1章第3层后开启");
});

journey("the Qisha and Pojun suits grow by themselves, behind their campaigns", async ({ game }) => {
  await game.login("veteran");
  await openSuits(game);
  // Both families go through the same steps, and each must end with its own cast record, with
  // grade 2 under key 1.
  for (const [family, tab] of [
    [QISHA_SUIT, "togBtn2"],
    [POJUN_SUIT, "togBtn3"],
  ] as const) {
    await game.tap(tab);
    await tapForPower(game, "oneKeyBtn");
    await game.tap("castBtn");
    await game.tap(`part${family.parts[0]}`);
    await tapForPower(game, "upBtn");
    await game.tap("GodSuitCastPopUI > closeBtn");
    await tapForPower(game, "oneKeyBtn");
    expect(await game.onServer((player) => stepSuitOf(player, family).cast.record.grades)).toEqual({ 1: 2 });
  }

  await game.reload();
  await openSuits(game);
  // Here the step grade and the cast grade are both 2, so the two pages show the same text for the
  // part.
  for (const [tab, part] of [
    ["togBtn2", "part2071"],
    ["togBtn3", "part2061"],
  ] as const) {
    await game.tap(tab);
    expect(await game.texts(part)).toEqual(["2阶"]);
    await game.tap("castBtn");
    expect(await game.texts(part)).toEqual(["2阶"]);
  }

  // With the campaign set back to 1, closed parts name the level that opens them. A tap on one
  // must only repeat this, and quenching has to stay shut as well.
  await game.gm("suitcamp 1");
  await game.tap("godSuitBtn");
  expect(await game.texts("part2066")).toEqual(["1章2层"]);
  await game.tap("part2066");
  await game.until("通关套装试炼第1章第2层后开启");
  await game.tap("quenchingBtn");
  await game.until("通关套装试炼第1章第3层后开启");
  expect(await game.sees("GodQuenChingView")).toBe(false);
});

// Registers one journey for each line, with the button that leads to it. The steps are shared up
// to the closing checks for Harmony.
for (const [line, way] of [
  [Line.Luohou, "togBtn4"],
  [Line.Jidu, "togBtn5"],
  [Line.Harmony, "harmonyBtn"],
] as const) {
  journey(`line ${line} of the new god suit is worn, composed and upgraded, and lasts`, async ({ game }) => {
    await game.login("veteran");
    await openSuits(game, way);
    await tapForPower(game, "oneKeyBtn");
    await tapForPower(game, "skillBtn");
    // No part has reached grade 2 yet. The piece composed below is the first, so the text reads
    // 1/10 after the reload.
    expect(await game.textOf("LuohouUpstepView > proTxt")).toBe("全身穿戴2阶部件可进阶 (0/10)");

    await game.tap("LuohouUpstepView > composeBtn");
    await tapForPower(game, "LuohouComposePop > composeBtn");
    await game.tap("decomposeTab");
    await game.tap("LuohouComposePop > closeBtn");

    await game.tap("upgradeTab");
    await game.tap("part1");
    await tapForPower(game, "upBtn");
    // Drops the label of the row and turns the rest into numbers, the present value and the gain
    // of the next step. A row showing 100 and 10 must read 100 + 10 = 110 after one more upgrade.
    const firstRow = async () => (await game.texts("LuohouUpGradePop > AttrChangeRow[0]")).slice(1).map(Number);
    const [now = 0, gain = 0] = await firstRow();
    await tapForPower(game, "upBtn");
    expect((await firstRow())[0]).toBe(now + gain);
    await game.tap("LuohouUpGradePop > closeBtn");

    await game.reload();
    await openSuits(game, way);
    expect(await game.texts("part1")).toEqual(["2阶"]);
    expect(await game.textOf("proTxt")).toBe("全身穿戴2阶部件可进阶 (1/10)");
    await game.tap("upgradeTab");
    // On the upgrade page the same part shows how often it was upgraded, here the two taps on
    // upBtn.
    expect(await game.texts("part1")).toEqual(["+2"]);
    expect(await game.onServer((player) => suitLineOf(player, line).skillGrade)).toBe(1);
    // The checks below concern Harmony alone, which has a frame of its own that closes back to the
    // suit frame.
    if (line !== Line.Harmony) return;
    expect(await game.sees("oneKeyBtn")).toBe(false);
    await game.tap("HarmonyEquipFrame > closeBtn");
    await game.until("GodSuitFrame");
  });
}

journey("where a full bag of pieces lets no more fall, the way leads to decomposing them", async ({ game }) => {
  await game.login("veteran");
  // Clears the old spares out of the bag, so that the counts below concern only the pieces
  // received in this journey.
  await game.onServer((player) => {
    for (const spare of stacksIn(player, HELD_NEW_GOD_SUIT_BAGS[0])) updateStack(player, spare, { count: 0 });
  });
  const piece = pieceId(GoodsSonTypeArray.LUOHOU_EQUIP_TYPE_ARRAY[0] ?? 0, TOP_STAR);
  await receive(game, piece, 200);
  await openSuits(game, "togBtn4");
  expect(await hasDot(game, "LuohouUpstepView > composeBtn")).toBe(true);
  await game.tap("LuohouUpstepView > composeBtn");
  expect(await hasDot(game, "decomposeTab")).toBe(true);
  await game.tap("decomposeTab");
  await game.until("背包已满，分解后才会继续掉落");
  // Decomposing the surplus must leave a single piece, the one that is better than what is worn.
  for (const target of ["surplusBtn", "确定"]) await game.tap(target);
  await game.advance(1000);
  expect(await hasDot(game, "decomposeTab")).toBe(false);
  const left = () => game.onServer((player) => stacksIn(player, HELD_NEW_GOD_SUIT_BAGS[0]));
  expect(await left(), "what is better than the worn piece").toHaveLength(1);

  await receive(game, piece, 2);
  // The reward box would cover the buttons, so the taps wait until it is gone.
  await game.until(async () => !(await game.sees("RewardBoxFrame")));
  for (const target of ["chooseBtn", "SmeltingAnalysisItem[0]", "SmeltingAnalysisPop > analyBtn"])
    await game.tap(target);
  // Two more pieces made three. Choosing by kind must spare one as well, so again a single piece
  // is left.
  expect(await left(), "the same, where its kind is chosen").toHaveLength(1);
});

journey("spare pieces decompose into the material that raises the fetter", async ({ game }) => {
  await game.login("veteran");
  await openSuits(game, "LuohouUpstepView > composeBtn", "decomposeTab", "surplusBtn", "确定");
  await game.advance(2000);
  const kept = await game.onServer((player) => suitLineOf(player, Line.Luohou).getNGsuitChangeListBySub());
  // Nothing has been put on so far, so the ten pieces that the one-key button wears after the
  // reload must survive the decomposing.
  expect(kept).toHaveLength(10);

  await game.reload();
  await openSuits(game, "oneKeyBtn", "upgradeTab", "part1");
  // Reads as material held against the cost of one upgrade.
  expect(await game.textOf("LuohouUpGradePop > costTxt")).toBe("500/2");
  await game.tap("LuohouUpGradePop > closeBtn");
  // The pieces go on first and the fetter is raised afterwards, with the material won from the
  // spares.
  await tapForPower(game, "oneKeyBtn");
  await game.tap("upStepBtn");
  await tapForPower(game, "upBtn");
});
