/*
 * Gives the activity cases their steps, type by type: how to open the page, how to earn something
 * there, and how to claim it. Small helpers return one step each, and an entry spreads together
 * those it needs. Since within supplies only open, scored only earn, and buy and lookAtRace only
 * claim, they can be combined without overwriting one another. Types whose pages have other
 * buttons or frames spell out their steps in place.
 */
import { countActivity } from "@sandbox/server/activity/activities";
import { taskClaimed } from "@sandbox/server/guide/tasks/taskBook";
import type { Game } from "@tests/driver";
import { ActivityType } from "@/activity/model/ActivityType";
import { TaskType } from "@/guide/task/protocol";
import { countThen, defineActivityCases } from "./defineActivityCases";

/**
 * These names are used as keys of SwitchHelps inside the page, so each must be a method there that
 * takes an activity type.
 */
type Opener = "openThemeWeek" | "openSoaring" | "openCombFunny";

const within = (opener: Opener, type: number) => ({
  // The const assertion keeps the pair a tuple. As a plain array its elements would widen to a
  // union of name and number, and opener could no longer serve as a key.
  open: (game: Game) =>
    game.evaluate(({ SwitchHelps }, [opener, type]) => SwitchHelps[opener](type), [opener, type] as const),
});
const buy = { claim: (game: Game) => game.tap("buyBtn[0]") };
/**
 * In the rank entries that use it, the claim step is no more than a tap on the box button.
 */
const lookAtRace = { claim: (game: Game) => game.tap("boxBtn") };
const scored = (type: number) => ({
  // Counts 1000 towards the activity on the server, in place of the play that would bring it.
  earn: (game: Game) => game.onServer((player) => countActivity(player, type, 1000)),
});

export default defineActivityCases({
  [ActivityType.ThemeTreasure]: within("openThemeWeek", ActivityType.ThemeTreasure),
  [ActivityType.ThemeCarnival]: {
    ...within("openThemeWeek", ActivityType.ThemeCarnival),
    ...scored(ActivityType.ThemeCarnival),
  },
  [ActivityType.ThemeGift]: { ...within("openThemeWeek", ActivityType.ThemeGift), ...buy },
  [ActivityType.ThemeRank]: { ...within("openThemeWeek", ActivityType.ThemeRank), ...lookAtRace },
  [ActivityType.ThemeTeamBuy]: { ...within("openThemeWeek", ActivityType.ThemeTeamBuy), claim: countThen },
  [ActivityType.ThemeCharge]: within("openThemeWeek", ActivityType.ThemeCharge),
  [ActivityType.ThemeGuildTasks]: { ...within("openThemeWeek", ActivityType.ThemeGuildTasks), claim: null },
  [ActivityType.ThemeGuildRank]: { ...within("openThemeWeek", ActivityType.ThemeGuildRank), ...lookAtRace },
  [ActivityType.ThemeOnlinePack]: {
    // This page is a frame of its own and not a tab that within could open. The void keeps the
    // opened frame from becoming the result of evaluate.
    open: (game) => game.evaluate(({ App }) => void App.ui.open("FunnyXianTuPackageFrame")),
  },
  [ActivityType.ThemeLottery]: {
    open: (game) => game.evaluate(({ App }) => void App.ui.open("FTWLotteryFrame")),
    async claim(game) {
      await game.tap("lotteryBtn");
      // The draw needs game time to play out before the step can count as finished.
      await game.advance(4000);
    },
  },
  [ActivityType.SoaringRank]: { ...within("openSoaring", ActivityType.SoaringRank), ...lookAtRace },
  [ActivityType.SoaringGift]: { ...within("openSoaring", ActivityType.SoaringGift), ...buy },
  [ActivityType.SoaringSteps]: {
    ...within("openSoaring", ActivityType.SoaringSteps),
    ...scored(ActivityType.SoaringSteps),
  },
  [ActivityType.SoaringTeamBuy]: { ...within("openSoaring", ActivityType.SoaringTeamBuy), ...buy },
  [ActivityType.SoaringOffer]: { ...within("openSoaring", ActivityType.SoaringOffer), claim: null },
  [ActivityType.SoaringCharge]: within("openSoaring", ActivityType.SoaringCharge),
  [ActivityType.SoaringFeedback]: {
    ...within("openSoaring", ActivityType.SoaringFeedback),
    ...scored(ActivityType.SoaringFeedback),
  },
  [ActivityType.CombinedTasks]: {
    ...within("openCombFunny", ActivityType.CombinedTasks),
    // Announces a claimed task of the combined kind, so whatever listens for claims reacts as if
    // the player had claimed one, with no task row to be completed first.
    earn: (game) =>
      game.onServer((player) => taskClaimed.emit(player, { tid: 1, tt: TaskType.Combined, type: 1, mv: 1, p2: 30 })),
    // Claims from the first score box, which the claim announced in the earn step is there to
    // fill.
    claim: (game) => game.tap("CombScoreBox[0] > boxBtn"),
  },
  [ActivityType.CombinedRank]: { ...within("openCombFunny", ActivityType.CombinedRank), claim: null },
  [ActivityType.CombinedGuildRank]: { ...within("openCombFunny", ActivityType.CombinedGuildRank), claim: null },
  [ActivityType.CombinedPack]: { ...within("openCombFunny", ActivityType.CombinedPack), ...buy },
  [ActivityType.CombinedSign]: {
    ...within("openCombFunny", ActivityType.CombinedSign),
    claim: (game) => game.tap("CombSignItem[0]"),
  },
  [ActivityType.CombinedTeamBuy]: { ...within("openCombFunny", ActivityType.CombinedTeamBuy), claim: countThen },
  [ActivityType.CombinedGuildTasks]: { ...within("openCombFunny", ActivityType.CombinedGuildTasks), claim: null },
  [ActivityType.Exchange2]: { ...within("openCombFunny", ActivityType.Exchange2), claim: null },
});
