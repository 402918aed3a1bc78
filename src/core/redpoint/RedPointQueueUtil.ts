import { DisplayObject } from "@/engine";
import { reportFailure } from "@/engine/events/guarded";
import { App } from "../App";
import { DispatcherManager } from "../events/DispatcherManager";
import { GEvent } from "../events/GEvent";
import { Slot } from "../features/Slot";
import { singleton } from "../utils/singleton";
import { dotRounds } from "./dotRounds";
import { IdBatch } from "./IdBatch";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The records of these activities have changed; without a list, any may have. */
    FUNNY_USER_UPDATE: [activityIds?: number[]];
  }
}

/** Announces one red bag in chat. */
export const redBagChatSlot = new Slot<(redBagId: number) => void>("red bags in chat");

/** Long enough to gather the events that one answer of the server raises. */
const DELAY = 300;
const RUNS_PER_FRAME = 6;

/** A name, or any object whose identity stands for the work. */
export type JobKey = string | object;

interface Job {
  readonly fun: () => void;
  readonly thisobj: unknown;
  readonly lastInputTime: number;
  readonly cancel: () => void;
}

/** Runs costly checks once for a burst of requests and only a few in a frame, and batches two frequent notices. */
export class RedPointQueueUtil {
  private readonly queue1 = new Map<JobKey, Job>();

  private readonly funnyIdList = new IdBatch({ period: 200 }, (ids) =>
    DispatcherManager.dispatch(GEvent.FUNNY_USER_UPDATE, ids),
  );
  private readonly redBagList = new IdBatch({ period: 250, limit: 100 }, (ids) => {
    for (const id of ids) redBagChatSlot.get()?.(id);
  });

  constructor() {
    App.enterFrame.registeEnterFrame2(this.onFrame, this);
  }

  static get instance(): RedPointQueueUtil {
    return singleton(RedPointQueueUtil);
  }

  get isEmpty(): boolean {
    return this.queue1.size === 0;
  }

  /** The first request for a key fixes the time and the receiver. Disposing a receiver that is a view cancels it. */
  addQueue(key: JobKey, fun: () => void, thisobj?: unknown): void {
    if (this.queue1.has(key)) return;
    const cancel = () => this.delQueue(key);
    if (thisobj instanceof DisplayObject) {
      if (thisobj.disposed) return;
      thisobj.on("DISPOSE", cancel);
    }
    this.queue1.set(key, { fun, thisobj, lastInputTime: App.clock.serverTime, cancel });
  }

  delQueue(key: JobKey): void {
    const job = this.queue1.get(key);
    if (job?.thisobj instanceof DisplayObject) job.thisobj.off("DISPOSE", job.cancel);
    this.queue1.delete(key);
  }

  /** These activities will be named in the next `FUNNY_USER_UPDATE`. */
  addFunnyId(ids: readonly number[] = []): void {
    this.funnyIdList.add(ids);
  }

  addRedBagId(id: number): void {
    this.redBagList.add([id]);
  }

  private onFrame(): void {
    this.runDueJobs();
    this.funnyIdList.flushWhenDue();
    this.redBagList.flushWhenDue();
    dotRounds.onFrame();
  }

  private runDueJobs(): void {
    const now = App.clock.serverTime;
    let runs = 0;
    for (const [key, job] of this.queue1) {
      // A clock that was set back must not hold a job until it has caught up.
      if (Math.abs(now - job.lastInputTime) < DELAY) continue;
      this.run(key, job);
      if (++runs === RUNS_PER_FRAME) return;
    }
  }

  /** The job keeps its key while it runs, so it cannot ask for itself; a request after that is news and counts. */
  private run(key: JobKey, job: Job): void {
    try {
      job.fun.call(job.thisobj);
    } catch (error) {
      reportFailure(error);
    }
    if (this.queue1.get(key) === job) this.delQueue(key);
  }
}
