/*
 * Opens the boss stories that belong to cards. One pass over the cards of all card systems runs at
 * login, after a star is raised and after an event is finished, so a new card or a beaten boss is
 * followed up at once.
 */
import { defineServerFeature, type Player, when } from "@sandbox/server/runtime";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { EVENT_OPEN } from "@/pve/events/protocol";
import { newestStory } from "@/pve/events/rules";
import { eventFinished, storeEvent, triggerEvents } from "../pve/events";
import { starRaised } from "./shared/cardOperations";
import { starOf } from "./shared/cards";

/** A card that is owned may call up a boss, and the next once that is beaten. */
function openStories(player: Player): void {
  const records = triggerEvents.of(player);
  const systems = player.world.features.having("cardSystem").map(({ cardSystem }) => cardSystem);
  for (const card of systems.flatMap(({ types }) => rowsOf(types.card))) {
    const story = card.p9 ? newestStory(Number(card.p9), (id) => records[id]) : undefined;
    // A story that has a record already is left alone, or each pass would set it back to open.
    if (story && !records[story.id] && starOf(player, card) > 0) storeEvent(player, story.id, { state: EVENT_OPEN });
  }
}

export default defineServerFeature({
  onLogin: openStories,
  listeners: [when(starRaised, openStories), when(eventFinished, openStories)],
});
