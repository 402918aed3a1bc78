/*
 * Lists the suit screens for defineScreens: two entries on the god suit frame and one on the
 * harmony frame. A tab or popup is given as a bare string, or as an object with its own open,
 * popups and nested tabs. Where one name is not enough to reach a state, open is a function that
 * drives the game, as dress and activate do.
 */
import type { Game } from "@tests/driver/Game";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { UIConst } from "@/core/ui/UIConst";

async function dress(game: Game): Promise<void> {
  await game.tap("oneKeyBtn");
  await game.advance(3000);
}

async function activate(game: Game): Promise<void> {
  // Activation starts from a dressed suit, so dress runs in full first. The second button is
  // tapped only if it is in sight; without it the wait simply follows.
  await dress(game);
  // The main screen has a button of the same name.
  if (await game.sees("HarmonyEquipFrame > skillBtn")) await game.tap("HarmonyEquipFrame > skillBtn");
  await game.advance(3000);
}

/** The frame has but one tab, which leaves the dots to its pages. */
const dotsDisagree = "a lone tab calls for nothing";

export default defineScreens({
  screens: {
    newGodSuit: {
      frame: UIConst.GOD_SUIT,
      popups: {
        compose: { open: "composeBtn", tabs: { decompose: "decomposeTab" } },
        attrs: "attrBtn",
        skill: "bonusGroup",
      },
      tabs: {
        worn: { open: dress, popups: { piece: "part1" } },
        upgrade: { open: "upgradeTab", popups: { fetter: "upStepBtn", piece: "part1", attrs: "attrBtn" } },
        jidu: "togBtn5",
      },
    },
    godSuits: {
      frame: UIConst.GOD_SUIT,
      tabs: {
        god: { open: "godBtn", popups: { wear: "part2011", step: "part2016", attrs: "attrBtn" } },
        quench: "quenchingBtn",
        cast: { open: "castBtn", popups: { part: "part2012" } },
        qisha: { open: "togBtn2", tabs: { cast: "castBtn" } },
        pojun: { open: "togBtn3", tabs: { cast: "castBtn" } },
      },
    },
    harmonySuit: {
      frame: UIConst.HARMONYEQUIP,
      dotsDisagree,
      tabs: {
        active: { open: activate, dotsDisagree },
        upgrade: { open: "upgradeTab", dotsDisagree },
      },
    },
  },
});
