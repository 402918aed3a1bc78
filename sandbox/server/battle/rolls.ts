import { defineServerFeature, type Player } from "@sandbox/server/runtime";
import { RandomPush } from "@/battle/formulas/protocol";

/** A prime: a hit takes twelve values, and so each of them comes to stand for every kind of roll. */
const LIST_LENGTH = 101;
const SHIKIGAMI_SLOTS = [1, 2, 3, 4, 5, 6];
const CHILD_SLOTS = [1, 2];

/** Sends new lists of rolls for the hits that the player's side reports. */
function sendRolls(player: Player): void {
  const list = () => evenRolls(player);
  const bySlot = (slots: number[]) => Object.fromEntries(slots.map((slot) => [slot, list()]));
  player.push(RandomPush.rolls, { p: list(), s: bySlot(SHIKIGAMI_SLOTS), c: bySlot(CHILD_SLOTS), bl: LIST_LENGTH });
}

/** Values spread evenly from 0 to 1,000 in a random order, so that no list is a lucky or an unlucky one. */
function evenRolls({ world }: Player): number[] {
  const rolls: number[] = [];
  for (let index = 0; index < LIST_LENGTH; index++) {
    const value = Math.floor(((index + world.random()) / LIST_LENGTH) * 1000);
    rolls.splice(world.randomBelow(index + 1), 0, value);
  }
  return rolls;
}

export default defineServerFeature({ onLogin: sendRolls });
