/*
 * Checks the bonuses that come from owning several things together: equipment sets, a sea pet's
 * food and tasks, the fetters hub and turn suits. The journeys act mostly through the client and
 * compare with the server's records, its power figure and the hero's look. Cards are raised on the
 * server where growing them is not the point, and the shows that this sets off are dismissed
 * before the next tap. Reloads then prove that the result was stored.
 */
import { CardAccount } from "@sandbox/server/advance/shared/CardAccount";
import { cardOperations } from "@sandbox/server/advance/shared/cardOperations";
import { setsOf } from "@sandbox/server/advance/shared/setFeature";
import { countOf } from "@sandbox/server/core/goods/inventory";
import { lookOf, wearPart } from "@sandbox/server/core/player/look";
import { powerOf } from "@sandbox/server/core/player/power";
import { hasDot, tapForPower } from "@tests/support/steps";
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { equipSystem } from "@/advance/enlivener/equipSystem";
import { fashionSystem } from "@/advance/fashion/fashionSystem";
import { FetterPlace } from "@/advance/fetters/fetterPlaces";
import { inheritedSystem } from "@/advance/inherited/inheritedSystem";
import { liqiSystem } from "@/advance/liqi/liqiSystem";
import { boxFood } from "@/advance/seaPet/petRules";
import { seaPetSystem } from "@/advance/seaPet/seaPetSystem";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { wingSystem } from "@/advance/wings/wingSystem";
import { expect, type Game, journey } from "../driver";
import { dismissShows } from "./cardSteps";

/**
 * The systems share one way of raising sets and differ in the tab that leads to it, so the loop
 * below makes one journey for each.
 */
const SET_SYSTEMS = [
  { system: equipSystem, tab: "灵装" },
  { system: liqiSystem, tab: "礼器" },
  { system: inheritedSystem, tab: "传承" },
];

for (const { system, tab } of SET_SYSTEMS) {
  journey(`${system.name}: the set rises with its pieces, as the dots say, and stays so`, async ({ game }) => {
    await game.login("veteran");
    // The spread copies the record, so what is returned is a snapshot and not the object that the
    // next rise changes.
    const stored = () => game.onServer((player) => ({ ...setsOf(player, system).record }));
    const before = await game.onServer(powerOf);
    await game.openFrame(system.screen);
    await game.tap(`TabRow > ${tab}`);
    await game.advance(600);
    // Tapped while no piece has risen: the set must refuse, and the record stays empty.
    await game.tap("upBtn");
    expect(await stored()).toEqual({});

    // Only the first set is followed, and only the piece numbers leave the server, as the keys
    // below are built from them.
    const pieces = await game.onServer((player) => {
      const state = setsOf(player, system);
      return state.piecesOf(state.sets()[0]).map(({ sonType }) => sonType);
    });
    // The items on the page are addressed by position, which need not equal the piece's own
    // number, so the loop goes over the indexes.
    for (const index of pieces.keys()) {
      await game.tap(`PieceItem[${index}]`);
      await game.tap("PiecePop > upStepBtn");
      await game.tap("PiecePop > closeBtn");
    }
    expect(await hasDot(game, "upBtn")).toBe(true);
    await game.tap("upBtn");
    // One entry for each piece and one for the set, all at 1. Pieces 1 and 2, for example, would
    // give three entries.
    const risen = Object.fromEntries([...pieces.map((piece) => [system.key.piece(piece), 1]), [system.key.set(1), 1]]);
    expect(await stored()).toEqual(risen);
    expect(await hasDot(game, "upBtn")).toBe(false);
    expect(await game.onServer(powerOf)).toBeGreaterThan(before);

    await game.reload();
    await game.openFrame(system.screen);
    await game.tap(`TabRow > ${tab}`);
    expect(await game.textOf("PieceItem[0] > gradeLab")).toBe("1星");
  });
}

journey("a pet of the mountains and seas brings boxes for its food, and another is won by tasks", async ({ game }) => {
  await game.login("veteran");
  await game.tap("roleBtn");
  await game.tap("seaPetBtn");
  await game.tap("upStarBtn");
  await dismissShows(game);
  const food = () =>
    game.onServer((player) => {
      // A missing row gives -1, so it cannot be mistaken for a pet whose food has run out.
      const pet = rowOf(seaPetSystem.types.card, 1);
      return pet ? countOf(player, boxFood(pet).tid) : -1;
    });
  expect(await food()).toBe(10);
  await game.tap("BaseCardItem[0]");
  await game.until("SeaPetBox > boxBtn");
  await game.tap("SeaPetBox > boxBtn");
  // The box takes all ten pieces of food that came with the pet's star.
  expect(await food()).toBe(0);
  await game.advance(1000);

  // Its tasks pay, and call, even if the pet has been won otherwise.
  await game.onServer((player) => new CardAccount(player, seaPetSystem).raise("star", 3));
  await game.reload();
  await game.evaluate(({ App }) => void App.ui.open("MSPetTaskFrame"));
  await game.until("MSPetTaskView");
  expect(await game.sees("MSPetTaskTogItem[0] > redPointImg")).toBe(true);
  const traces = () => game.onServer((player) => countOf(player, 310_319_003));
  const held = await traces();
  await game.tap("claimBtn[0]");
  await game.advance(1000);
  expect(await traces()).toBe(held + 1);
  expect(await game.sees("MSPetTaskTogItem[0] > redPointImg")).toBe(false);
});

journey("the fetters hub opens at a place, and its gathered tabs lead to the systems' own bonds", async ({ game }) => {
  await game.login("veteran");
  await game.tap("roleBtn");
  await game.tap("turnSuitBtn");
  await game.until("TurnSuitPopUI");
  await game.tap("mainBtn");
  await game.until("尚未满足条件");
  // The hub is closed first, so the next opening has to honour the place it is given and cannot
  // just show the page left behind.
  await game.tap("FettersFrame > closeBtn");
  await game.openFrame("FettersFrame", FetterPlace.Enlivener);
  await game.until("琴棋书画");
});

journey("a turn suit is activated and raised as its cards grow, and dresses the hero", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame("PinionFrame");
  await game.tap("turnSuitBtn");
  await game.until("集齐仙翼、神兵与时装：0/3");
  await raiseOutfit(game, 1);
  expect(await hasDot(game, "mainBtn")).toBe(true);
  await tapForPower(game, "mainBtn");
  // The count is back at 0/3 because the next level asks for three stars on each part, and they
  // have one.
  await game.until("三件均达到3星：0/3");
  expect(await hasDot(game, "mainBtn")).toBe(false);
  await raiseOutfit(game, 3);
  await tapForPower(game, "mainBtn");

  await game.until("turnBtn > 已换装");
  // Another wing breaks the outfit, so the button offers to dress the hero again and has something
  // to restore.
  await game.onServer((player) => wearPart(player, "wing", "302"));
  await game.tap("turnBtn > 一键换装");
  const outfit = { wing: "301", w: "7501", b: "7401" };
  expect(await game.onServer(lookOf)).toMatchObject(outfit);
  await game.reload();
  // After the reload the client's own model must show the outfit too, not only the look on the
  // server.
  expect(await game.evaluate(({ App }) => App.player.model)).toMatchObject(outfit);
  await game.openFrame("FettersFrame", FetterPlace.TurnSuit);
  await game.until("TurnSuitTopItem[0] > 2级");
});

/** Brings the first wings, artifact and fashion to a star. */
async function raiseOutfit(game: Game, star: number): Promise<void> {
  await game.onServer((player) => {
    for (const system of [wingSystem, artifactSystem, fashionSystem]) {
      const account = new CardAccount(player, system);
      // Asks for the grade anew on each pass and stops as soon as it is reached, so a card already
      // there is left alone. The loop counts on the operation succeeding, as a refused one would
      // leave the grade where it was.
      while (account.getStarGrade(1) < star) cardOperations.star(account, { son: 1, kind: 0, oneKey: 0 });
    }
  });
  // Rising stars bring up shows in the client, which have to be gone before the caller taps again.
  await dismissShows(game);
}
