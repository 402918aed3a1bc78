/*
 * Declares the fall-fairy screens for the screen sweep: the page itself, the team view, the
 * results and the cards. The team is formed by a real request, while results and cards are shown
 * from sample data that endRun writes into the client, so no run has to be played.
 */
import { UIConst } from "@/core/ui/UIConst";
import { CampTab } from "@/pve/camps/protocol";
import { type CardGoods, FallFairyOp, FallFairyRequest } from "@/pve/fallFairy/protocol";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";
import { showResult } from "./sampleResults";

const CARDS = { 3: [{ tid: 100101401, count: 30_000 }], 6: [{ tid: 100201601, count: 20 }] };

/** A climb of two layers has just ended. */
const endRun = (game: Game, cards: CardGoods = CARDS) =>
  game.evaluate(({ App }, cards) => {
    const rank = [
      { n: "云中客", s: 1_234_567 },
      { n: "道友", s: 234_567 },
    ];
    Object.assign(App.fallfairy.levelInfo, { level: 2, eva: 43, score: 200, utime: 183, rank });
    // The copy keeps the shared sample as it is, whatever the client does to its own result.
    App.fallfairy.resultInfo = structuredClone(cards);
  }, cards);

export default defineScreens({
  screens: {
    fallFairy: {
      open: (game) => game.openFrame(UIConst.CAMPAIGN, CampTab.FallFairy),
      popups: { teams: "teamBtn", help: "helpBtn" },
    },
    fallFairyTeam: {
      async open(game) {
        // Sends the request to form a team directly, for camp 32381, and the wait below covers the
        // server's answer.
        await game.evaluate(({ App }, [request, op]) => App.socket.sendArgs(request, op, 32_381), [
          FallFairyRequest.operate,
          FallFairyOp.Form,
        ] as const);
        await game.until("FallFairyTeamView");
      },
      close: (game) => game.closeFrame("FallFairyTeamFrame"),
      popups: { callMates: "inviteBtn", shout: "worldBtn" },
    },
    fallFairyResult: async (game) => {
      // The results are shown with no cards at all, unlike the next screen. The sample must be in
      // place before the frame opens.
      await endRun(game, {});
      await showResult(game, "FallFairyResultsFrame", { awards: [] });
    },
    fallFairyCards: {
      async open(game) {
        await endRun(game);
        await game.evaluate(({ App }) => void App.ui.showPopup("FallFairyLotteryPop", false));
        await game.until("FallFairyLotteryCard[0]");
      },
      async close(game) {
        // Disposes of the popup directly, so closing doesn't depend on the cards being turned.
        await game.evaluate(({ find }) => find("FallFairyLotteryPop").dispose());
      },
    },
  },
});
