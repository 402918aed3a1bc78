/*
 * Draws the portraits for the story's dialogues and pairs each with a name. People are drawn as
 * dolls and beasts as creatures, both into a square of the same size, and `CAST` gathers the
 * results under the keys by which the scenes name their speakers. The portraits are made as the
 * module loads, so the constants they use must stand above `CAST`.
 */
import { type Picture, picture } from "../../art/picture";
import { FIRST_COMPANION } from "../../shikigami/roster";
import { beast } from "../../world/creatures/beast";
import { AT_REST, type Creature } from "../../world/creatures/motion";
import { BOSSES, type CreatureEntry, SILENCER } from "../../world/creatures/roster";
import { body, dollOf } from "../../world/doll/body";
import type { Outfit } from "../../world/doll/Outfit";
import { AT_EASE, THREE_QUARTERS } from "../../world/doll/poses";
import { at } from "../../world/inking";
import { CLOUD_SPIRIT } from "./cloudSpirit";

export interface Speaker {
  name: string;
  picture: Picture;
}

const BUST_SIZE = 240;
const MIDDLE = BUST_SIZE / 2;

export const FIRE_SPIRIT = beast(0xff7a45, { brushes: 3, mane: 0xffd768, pale: 0xfff0cf, eyes: 0xffc933 });
export const FROST_SPIRIT = beast(0xdff4ff, { brushes: 1, mane: 0x5a9cff, pale: 0xffffff, eyes: 0x3fd0e6 });

export const MASTERS_ROBE: Outfit = { robe: 0x2f8f7f, trim: 0xf3e6c0, sash: 0xf0b93f, hair: 0xeef0f8, eyes: 0x3dba94 };

/** From the waist up. The player looks right, and everybody else left. */
export function dollBust(sex: number, outfit: Outfit, facing = 1): Picture {
  const scale = 2.2;
  const figure = body(dollOf(outfit, sex), THREE_QUARTERS, AT_EASE);
  // The anchor lies 44 below the lower edge, which cuts off the legs. A `facing` of -1 mirrors the
  // figure through `scaleX` alone.
  return picture(BUST_SIZE, BUST_SIZE, () => at({ x: MIDDLE, y: 284, scale, scaleX: facing * scale }, figure));
}

function creatureBust({ height, draw }: Creature, shownHeight = 170): Picture {
  // Creatures differ in height, so each is scaled to the height wanted: the cloud spirit's 72
  // shown at 160 gives about 2.2.
  const scale = shownHeight / height;
  // The negative `scaleX` turns the creature to the left, towards the player.
  return picture(BUST_SIZE, BUST_SIZE, () => at({ x: MIDDLE, y: BUST_SIZE - 8, scale, scaleX: -scale }, draw(AT_REST)));
}

const boss = ({ name, creature }: CreatureEntry, height: number): Speaker => ({
  name,
  picture: creatureBust(creature, height),
});

const { tiger, trueTiger, bull, fox, trueFox, giant } = BOSSES;

/** Everybody who speaks, besides the player. */
export const CAST = {
  xiu: { name: "小岫", picture: creatureBust(CLOUD_SPIRIT, 160) },
  companion: { name: FIRST_COMPANION.name, picture: creatureBust(FIRST_COMPANION.creature, 120) },
  master: { name: "闻弦真人", picture: dollBust(2, MASTERS_ROBE, -1) },
  silencer: boss(SILENCER, 160),
  tiger: boss(tiger, 140),
  trueTiger: boss(trueTiger, 180),
  bull: boss(bull, 190),
  fox: boss(fox, 130),
  trueFox: boss(trueFox, 130),
  giant: boss(giant, 180),
} satisfies Record<string, Speaker>;
