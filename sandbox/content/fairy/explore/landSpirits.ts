/*
 * Defines a suit of three collectable cards about the spirits around the temple, together with the
 * page they are shown on. The suit is written into a row book, whose goods then supply the card
 * ids that the offerings hand out as gifts. The order of the cards therefore also decides which
 * offering brings which spirit.
 */
import { AnecdoteMaster } from "@/collection/anecdote/protocol";
import { LAND_GOD_JUMP, LAND_SPIRITS, LAND_SPIRITS_JUMP } from "@/fairy/explore/landGod/protocol";
import { RowBook } from "../../advance/shared/RowBook";
import { pageScenery } from "../../art/recipes/pageScenery";
import { defineContent } from "../../build/defineContent";
import { addSuit } from "../../collection/anecdote/addSuit";
import { tale } from "../../collection/anecdote/tales";
import { beast } from "../../world/creatures/beast";
import { treant } from "../../world/creatures/hillFolk";
import { creatureStill } from "../../world/creatures/recipes";
import { toad } from "../../world/creatures/waterFolk";

/** Far above the suits of the anecdotes, whose numbers count up from 1. */
const SUIT = 91;
/**
 * Serves as the home page of the suit, the label of the page and the name shown for its jump.
 */
const PAGE = "地灵";

const peachTree = treant(0x8a5f42, "blossom", 0xff9ec4);

/**
 * The suit has to be added before LAND_SPIRIT_CARDS is computed, because the ids are read from
 * this book's goods.
 */
const book = new RowBook();
addSuit(
  book,
  {
    master: AnecdoteMaster.Suit,
    page: LAND_SPIRITS,
    name: "一方水土",
    tale: "土地公从不独坐庙中：门有狮守，井有蟾眠，村口的老桃替他望着归人。",
    quality: 5,
    tone: "jade",
    art: creatureStill(peachTree),
    home: { page: PAGE, jump: LAND_SPIRITS_JUMP, source: "供奉土地神", sourceJump: LAND_GOD_JUMP },
    cards: [
      tale(
        "守门石狮",
        creatureStill(beast(0xc4c0b4, { ears: "round", ruff: 0x8f9c98, pale: 0xe8e4d8, eyes: 0xf0a43c })),
        "白日里一动不动，夜半却把偷瓜的小妖追出三里地。",
      ),
      tale("古井金蟾", creatureStill(toad(0xf0bc3c, 0xd8642c)), "它睡着的井，三百年不曾干过。"),
      tale("村口老桃", creatureStill(peachTree), "谁家的孩子离乡，它便多开一枝花，等人回来看。"),
    ],
  },
  SUIT,
);

/** The cards, from the one that comes most easily. */
export const LAND_SPIRIT_CARDS = book.goods.map(({ tid }) => tid);

export default defineContent(book.content, {
  images: pageScenery({ land_spirits: ["dusk", 0.5] }),
  texts: { landgod_spirits: PAGE },
  json: { output: { [LAND_SPIRITS_JUMP]: PAGE } },
});
