/*
 * Lists the screens of the child system for the sweep, with the taps that lead to each popup and
 * tab. The same frame comes twice, once for an account as it starts and once after a family has
 * been raised on the server. Two further entries reach children through a player's profile and a
 * chat item.
 */
import type { Game } from "@tests/driver";
import { ChildPage } from "@/child/model/ChildPage";
import { UIConst } from "@/core/ui/UIConst";
import { dismissShows } from "../advance/cardSteps";
import { defineScreens } from "../driver/sweep/defineScreens";
import { raiseFamily } from "./familySteps";

const tab = (page: number) => `TabRow > tab_${page}`;

/**
 * Raising the family sets off shows, which are put away before the frame opens, as they would lie
 * over it.
 */
async function openGrown(game: Game): Promise<void> {
  await game.onServer(raiseFamily);
  await dismissShows(game);
  await game.openFrame(UIConst.CHILD);
}

export default defineScreens({
  screens: {
    child: {
      frame: UIConst.CHILD,
      popups: { birth: "birthBtn" },
      tabs: { cards: tab(ChildPage.Cards) },
    },
    childGrown: {
      frame: UIConst.CHILD,
      open: openGrown,
      popups: { dress: "clothBtn", attrs: "attrBtn", work: "workBtn", skill: "godSkillBtn", talent: "TalentItem[0]" },
      tabs: {
        cards: { open: tab(ChildPage.Cards), popups: { attrs: "attrBtn", skill: "ChildSkillBtn[0]" } },
        weapons: tab(ChildPage.Weapons),
        wings: tab(ChildPage.Wings),
        fetters: tab(ChildPage.Fetters),
        largestFetter: "BaseFetterItem[3]",
      },
    },
    childrenOfCouple: {
      frame: UIConst.CPFRAME,
      popups: { work: "addBtn" },
    },
    profile: {
      async open(game) {
        await game.evaluate(({ App }) => App.chat.showPlayerInfoByUid(App.playerVo.uid));
        await game.advance(500);
        // A drag that fails is passed over, and the profile is then taken as it stands,
        // unscrolled.
        await game.drag("PlayerInfoAlert > profile_children", { y: -300 }).catch(() => undefined);
      },
      close: "PlayerInfoAlert > closeBtn",
    },
    childInChat: {
      open: (game) =>
        game.evaluate(({ App }) => {
          // The sender is the current player with another name and sex, so the remaining fields
          // hold real values.
          const sender = { ...App.playerVo, name: "云中鹤", sex: 1 };
          const item = { mt: 236, st: 6, cap: 5200, p1: 18_300, p2: 5, p3: 3, p4: 4 };
          // Waits for the popup, then hands back a plain 0 in place of whatever it resolved to.
          return App.ui.showPopupByName("ChildItemShow", [{ ...sender, item }]).then(() => 0);
        }),
    },
  },
});
