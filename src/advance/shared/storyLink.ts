/*
 * Describes a link button of the card page that leads to a story event. Visibility, tap and red
 * dot each look the story up afresh, so they follow the cards with no state kept here.
 */
import { App } from "@/core/App";
import type { TriggerEventTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { advanceArt } from "./advanceArt";
import type { CardManager } from "./CardManager";
import type { PageLink } from "./pageLinks";

/**
 * Cards without a story flatten to nothing; of several stories, the first in card order wins.
 */
const storyOf = (cards: CardManager): TriggerEventTemp | undefined =>
  cards.getAllTemp().flatMap((card) => cards.dots.story(card) ?? [])[0];

/** To the boss whom one of the owned cards has called up. */
export const storyLink: PageLink = {
  page: "cards",
  label: "advance_story",
  picture: advanceArt("story"),
  shown: (cards) => storyOf(cards) !== undefined,
  open(cards) {
    const story = storyOf(cards);
    if (story) App.triggevt.triggerEvent(story.id);
  },
  redDot(cards) {
    const story = storyOf(cards);
    return story !== undefined && App.triggevt.checkEventRP(story);
  },
  events: [GEvent.TRIGGER_EVENT_UPDATE, GEvent.TOTAL_FIGHT_CHANGE],
};
