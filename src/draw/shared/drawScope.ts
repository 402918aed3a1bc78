import { App } from "@/core/App";
import { MainToolBar } from "@/mainui/bars/MainToolBar";
import { ResourcesBar } from "@/mainui/resources/ResourcesBar";
import { SpecialTipsBar } from "@/mainui/sideTips/SpecialTipsBar";

/**
 * Holds back what would tell of the prizes before the draw does, or cover it: new cards, coins, side tips, the rise in
 * power, and the reward box with what the draw brings besides.
 */
export const drawScope = {
  /** @param showsNewCards Whether the draw presents them itself. They wait for the main screen otherwise. */
  pause(showsNewCards = true): void {
    App.goods.showClipTip = !showsNewCards;
    App.goods.showGetPoint = false;
    SpecialTipsBar.instance.isStop = true;
    ResourcesBar.instance.pauseAddfight = true;
    App.common.isSaveAwardList = true;
  },

  /** The player has seen what was won, but not yet left the cards. */
  showGains(): void {
    MainToolBar.instance.pieces.needShowTips = [];
    ResourcesBar.instance.pauseAddfight = false;
    App.common.showHeldAwards();
  },

  resume(): void {
    drawScope.showGains();
    App.goods.showClipTip = true;
    App.goods.showGetPoint = true;
    SpecialTipsBar.instance.isStop = false;
  },
};
