/*
 * Defines the four pets of the card system: their looks, cards, shared bonuses and animations.
 * LOOKS is the common source, since the card pictures and the moving sheets are both made from it.
 * cardSystemContent builds the base from petSystem and the recipe, and the default export adds the
 * output names and the sheets.
 */
import { petSystem } from "@/advance/pet/petSystem";
import { PetJump } from "@/advance/pet/protocol";
import { AlbumType } from "@/collection/album/albumRows";
import { defineContent } from "../build/defineContent";
import { atChapter } from "../core/privilegeRows";
import { beast } from "../world/creatures/beast";
import { creatureMapSheets, creatureStill, joyfulScreenSheets } from "../world/creatures/recipes";
import { sprite } from "../world/creatures/sprite";
import { joinSheets } from "../world/figureSheets";
import { cardSystemContent } from "./shared/cardSystemContent";

/**
 * Applies to the map sheets alone; the screen sheets are made without it.
 */
const PET_SCALE = 0.7;

/**
 * The keys are model numbers and must match the model strings of the cards below, because the
 * animations are named after these keys.
 */
const LOOKS = {
  7301: sprite(0xffd6e4, "leaves", 0x5cc878),
  7302: beast(0xe6f2ff, { brushes: 2, mark: 0x4aa8ff, pale: 0xffffff, eyes: 0x3f8ae6 }),
  7303: beast(0x7a5cc0, { ears: "round", striped: true, pale: 0xe6dcff, eyes: 0xffd23c }),
  7304: beast(0xffc83c, { ears: "round", brushes: 1, ruff: 0xe8483a, mark: 0xe8483a, pale: 0xfff2c4, eyes: 0xe0482c }),
};

/**
 * Each special gives its text and its numbers separately, so both have to be changed together. The
 * units differ: a gpimprate of 30 is the 3% of the text, while hp 1500 is written as it is.
 */
const content = cardSystemContent(petSystem, {
  name: "灵宠",
  art: ["fox-head", "orange"],
  mood: "dusk",
  opens: atChapter(10),
  preview: "灵兽认主，一路相随",
  gradeLink: PetJump.grade,
  cardsLink: PetJump.cards,
  food: { name: "灵兽粮", art: ["meat", "orange"] },
  album: AlbumType.Beasts,
  cards: [
    {
      name: "桃夭团子",
      quality: 4,
      model: "7301",
      art: [creatureStill(LOOKS[7301]), "pink"],
      source: "首领掉落",
      special: ["桃香养身，生命+1500，挂机经验+3%", { hp: 1500, gpimprate: 30 }],
    },
    {
      name: "踏雪灵狐",
      quality: 5,
      model: "7302",
      art: [creatureStill(LOOKS[7302], 8), "cyan"],
      source: "首领掉落",
      special: ["踏雪无痕，闪避+120", { dodge: 120 }],
    },
    {
      name: "紫电幼虎",
      quality: 6,
      model: "7303",
      art: [creatureStill(LOOKS[7303], 8), "violet"],
      source: "首领掉落",
      special: ["虎啸生雷，暴击+200", { crit: 200 }],
    },
    {
      name: "赤金狻猊",
      quality: 7,
      model: "7304",
      art: [creatureStill(LOOKS[7304], 8), "gold"],
      source: "首领掉落",
      special: ["瑞兽领群，每拥有一只灵宠，攻击+100", { atk: 100 }, 4],
    },
  ],
  fetters: [
    { name: "山林玩伴", quality: 5, art: ["paw-print", "jade"], members: [1, 2, 3] },
    { name: "百兽来朝", quality: 7, art: ["lion", "gold"], members: [2, 3, 4] },
  ],
});

export default defineContent(content, {
  json: { output: { [PetJump.grade]: "灵宠进阶", [PetJump.cards]: "灵宠幻化" } },
  animations: joinSheets(
    ...Object.entries(LOOKS).flatMap(([model, look]) => [
      creatureMapSheets(model, look, PET_SCALE),
      joyfulScreenSheets(model, look),
    ]),
  ),
});
