import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import type { TaskReminder } from "@/guide/task/taskSlots";

/** The chapter whose boss has beaten the player since the login. */
let lostChapter = 0;

export function noteDefeat(): void {
  lostChapter = App.playerVo.chapter;
}

/** For whoever did not see why the automatic tasks have stopped. */
export const defeatReminder: TaskReminder = {
  text: () => (lostChapter === App.playerVo.chapter ? Language.getString("boss_grow_first") : undefined),
  events: [GEvent.MAIN_BOSS_LOSE, GEvent.CHAPTER_CHANGE],
};
