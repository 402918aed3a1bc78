/*
 * Declares the encounter screens for the screen sweep: three popups shown by name, and eight
 * events triggered by their id.
 */
import type { Game } from "@tests/driver";
import { defineScreens } from "@tests/driver/sweep/defineScreens";

/**
 * The order matters: the position plus one is the event's id and the number in the screen's name,
 * so TaskStoryEventPop, at index 7, becomes encounter8 with id 8.
 */
const ROAD = [
  "AnswerEventPop",
  "OnceLotteryEventPop",
  "CountDownBoxEventPop",
  "GoldGiftEvent",
  "CondGetEventPop",
  "FlopLotteryEventPop",
  "SingleTowerBossEvent",
  "TaskStoryEventPop",
];
const CARDS_DEALT_MS = 1200;

const eventScreen = (pop: string, id: number) => ({
  async open(game: Game) {
    await game.evaluate(({ App }, eventId) => App.triggevt.triggerEvent(eventId), id);
    await game.advance(CARDS_DEALT_MS);
  },
  close: `${pop} > closeBtn`,
});

const popScreen = (pop: "RoadEventsPop" | "CattleEventPop" | "ChapterEventPop") => ({
  // The void drops the popup, so it isn't handed back as the answer.
  open: (game: Game) => game.evaluate(({ App }, id) => void App.ui.showPopupByName(id, []), pop),
  close: `${pop} > closeBtn`,
});

export default defineScreens({
  screens: {
    encounters: popScreen("RoadEventsPop"),
    encounterBoss: popScreen("CattleEventPop"),
    encounterChapter: popScreen("ChapterEventPop"),
    ...Object.fromEntries(ROAD.map((pop, index) => [`encounter${index + 1}`, eventScreen(pop, index + 1)])),
  },
});
