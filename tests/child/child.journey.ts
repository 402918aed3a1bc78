/*
 * Follows children from birth through work and dress into a fight. The screen is driven by taps,
 * while the marriage, the weapon and the grown family are set up straight on the server. Results
 * are compared with the server's records and, after a reload, with what the client has loaded
 * anew.
 */
import { BIRTH_COUNT, BirthGoods } from "@sandbox/content/child/supplies";
import { CardAccount } from "@sandbox/server/advance/shared/CardAccount";
import { cardOperations } from "@sandbox/server/advance/shared/cardOperations";
import { families } from "@sandbox/server/child/family";
import { marry } from "@sandbox/server/couple/couples";
import { personById } from "@sandbox/server/social/people/people";
import { FIRST_RESIDENT } from "@sandbox/server/social/people/Resident";
import { expect, journey } from "@tests/driver";
import { hasDot, held } from "@tests/support/steps";
import { childSystem, childWeaponSystem } from "@/child/model/childSystems";
import { CHILD_SKILL } from "@/child/model/protocol";
import { dismissShows } from "../advance/cardSteps";
import { raiseFamily } from "./familySteps";

/** A cooldown, and the walk to the next pack. */
const SKILL_WAIT_MS = 40_000;

journey("a child is born, dressed and put to work, and stays so", async ({ game }) => {
  await game.login("veteran");
  await game.onServer((player) => marry(player, personById(player.world, FIRST_RESIDENT), 1));
  await game.until("CpView");
  await game.tap("childrenBtn");
  // Counted before the birth, since what is checked is the price: the goods must fall by exactly
  // BIRTH_COUNT.
  const before = await held(game, BirthGoods.senior);
  await game.tap("addBtn[0]");
  await game.doubleTap("ChildBirthPop > seniorBtn");
  await dismissShows(game);
  expect(await held(game, BirthGoods.senior)).toBe(before - BIRTH_COUNT);
  const child = await game.onServer((player) => new CardAccount(player, childSystem).activeCards()[0]);
  expect(child?.p1).toBe(2);
  await game.tap("ChildBirthPop > closeBtn");

  // The dot invites the player to put a child to work, and must go out once one has been sent.
  expect(await hasDot(game, "ChildFamilyView > workBtn")).toBe(true);
  await game.tap("addBtn[1]");
  // Another button takes the place of the first, and must not have the second half of a double tap.
  const workBtn = await game.locate("ChildWorkPop > workBtn");
  await game.tap(workBtn);
  await game.tap(workBtn);
  await game.tap("ChildWorkPop > closeBtn");
  expect(await hasDot(game, "ChildFamilyView > workBtn")).toBe(false);

  await game.onServer((player) => {
    // The weapon comes from the server, so that there is gear to put on without playing through
    // its own screens.
    cardOperations.star(new CardAccount(player, childWeaponSystem), { son: 1, kind: 0, oneKey: 0 });
  });
  await dismissShows(game);
  await game.tap("clothBtn");
  await game.tap("equipList > GearTile[0]");
  // Off by its slot, and on again.
  await game.tap("ChildClothPop > GearSlot[0]");
  await game.tap("equipList > GearTile[0]");
  await game.tap("ChildClothPop > closeBtn");
  await game.advance(500);
  const family = await game.onServer((player) => families.of(player));
  const son = child?.sonType ?? 0;
  // The second addBtn has index 1 but fills work place 2, as places count from 1. Taking the gear
  // off and on again must leave one weapon, not none.
  expect(family).toEqual({ work: { 2: son }, gear: { [son]: { w: 1 } } });

  await game.reload();
  // The record before the reload is the measure, so anything the server failed to send again would
  // show.
  expect(await game.evaluate(({ App }) => App.child.family.record)).toEqual(family);
});

journey("the children at work come to the fight and strike", async ({ game }) => {
  await game.login("veteran", { hangup: true });
  await game.onServer(raiseFamily);
  await dismissShows(game);
  // Watching starts before the wait, or blows struck while the children arrive would go uncounted.
  await game.evaluate(({ skillHits }) => skillHits.watch());
  await game.until("BattleAvatarView", SKILL_WAIT_MS);
  await game.advance(1000);
  // raiseFamily fills five work places, and each child at work brings one view.
  expect(await game.count("BattleAvatarView")).toBe(5);
  expect(await game.evaluate(({ skillHits }, id) => skillHits.damageOf(id), CHILD_SKILL)).toBeGreaterThan(0);
});
