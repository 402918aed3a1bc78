import { deeds, growAt } from "@tests/guide/road/deeds";
import { RoadPlayer } from "@tests/guide/road/RoadPlayer";
import type { HeadlessGame } from "@tests/headless/startHeadlessGame";
import { App } from "@/core/App";
import { random } from "@/engine";
import { TaskCondition } from "@/guide/task/protocol";
import { isComplete } from "@/guide/task/TaskRecord";
import { HangupRequest } from "@/world/drops/protocol";

const SECOND_MS = 1000;
const MINUTE_MS = 60 * SECOND_MS;
/** What a hunt brings in so long is reported at once, instead of being fought out. The server believes no longer one. */
const HUNT_MS = 9 * SECOND_MS;
const KILLS_A_HUNT = 7;
/** So many hunts, at most, pass between two looks at the game. */
const HUNTS_AT_A_STRETCH = 5;
/** For so long a wanderer does his tasks, and then for as long what he happens upon. */
const STROLL_MS = 5 * MINUTE_MS;

/** A main task, and the minutes that it kept the player. */
interface TaskTime {
  chapter: number;
  task: string;
  minutes: number;
}

/** Plays for hours: fights only the bosses, and is told what the hunts between them bring. */
export class StayingPlayer extends RoadPlayer {
  /** Milliseconds of play. */
  played = 0;
  readonly tasks: TaskTime[] = [];
  private since = 0;

  constructor(
    game: HeadlessGame,
    private readonly wanders: boolean,
  ) {
    super(game, "learning");
  }

  async playFor(ms: number): Promise<void> {
    for (const end = this.played + ms; this.played < end; ) {
      const { taskVo } = App.task;
      const [chapter, tid] = [App.playerVo.chapter, taskVo?.tid];
      if (this.wanders && Math.floor(this.played / STROLL_MS) % 2 === 1) growAt([this.anyPage()]);
      else this.act(0);
      await this.pass();
      if (tid === App.task.taskVo?.tid) continue;
      this.tasks.push({ chapter, task: taskVo?.tem?.de ?? "", minutes: (this.played - this.since) / MINUTE_MS });
      this.since = this.played;
    }
  }

  private anyPage(): number {
    return random.pick(Object.keys(deeds).map(Number)) ?? 0;
  }

  private async pass(): Promise<void> {
    const fights = App.campaign.isMainBoss || App.task.taskVo?.tem?.type === TaskCondition.MainBoss;
    if (!fights && App.scene.isCanSwitc(false)) this.hunt();
    await this.game.play(SECOND_MS, () => this.watch());
    this.played += SECOND_MS;
  }

  private hunt(): void {
    for (let hunt = 0; hunt < HUNTS_AT_A_STRETCH; hunt++) {
      this.game.skip(HUNT_MS);
      this.played += HUNT_MS;
      App.socket.sendArgs(HangupRequest.drops, KILLS_A_HUNT);
      App.socket.sendArgs(HangupRequest.collect);
      const { taskVo } = App.task;
      if (taskVo?.tem?.type !== TaskCondition.KillMonsters || isComplete(taskVo)) return;
    }
  }
}
