import type { BossTemp } from "@/battle/room/rules";
import type { TriggerEventTemp } from "@/core/config/rows";
import type { StoryNode } from "@/guide/story/StoryNode";
import { EventType, eventPicture, STORY_SCENE } from "@/pve/events/protocol";
import { portrait } from "../art/recipes/portrait";
import { defineContent, rowsBy } from "../build/defineContent";
import { arena } from "../world/maps/arenas";
import { mapContent } from "../world/maps/mapContent";
import { ArenaMap } from "../world/maps/mapIds";
import type { BossLook } from "./bossLooks";
import { powerOfChapter } from "./floorPowers";

interface StoryFight {
  /** Of the event, and of its map. */
  id: number;
  name: string;
  art: Parameters<typeof portrait>;
  place: string;
  boss: BossLook;
  /** Whose boss it matches. */
  chapter: number;
  /** The chapter from which it waits by the road, if no feature opens it. */
  waitsFrom?: number;
  reward: string;
  /** What is said as its pop-up opens, before the fight and after it. */
  told: readonly [StoryNode, StoryNode, StoryNode];
}

/** Trigger events that tell a story and end in a fight, each on a map of its own. Their features open them. */
export function storyFights(fights: readonly StoryFight[]) {
  const events = fights.map(
    ({ id, name, chapter, waitsFrom, reward }): TriggerEventTemp => ({
      id,
      name,
      reward,
      desc: "",
      type: EventType.Story,
      icon: `story_${id}`,
      storyid: `story_${id}`,
      chapter: waitsFrom,
      p3: String(powerOfChapter(chapter)),
      p6: id,
    }),
  );
  const bosses = fights.map(({ id, boss, chapter }): BossTemp => ({ id, ...boss, chapter, reward: "" }));
  return defineContent(mapContent(...fights.map(({ id, place }) => arena(id, STORY_SCENE, place, ArenaMap.Boss))), {
    tables: { triggereventtemp: rowsBy("id", events), bosstemp: rowsBy("id", bosses) },
    json: {
      story_data: Object.fromEntries(
        fights.flatMap(({ id, told }) => told.map((node, phase) => [`story_${id}_${phase + 1}`, [node]])),
      ),
    },
    files: Object.fromEntries(fights.map(({ id, art }) => [eventPicture(`story_${id}`), portrait(...art)])),
  });
}
