/** Half a frame. Work that overruns it delays the next frame by one more step at most. */
const SLICE_MS = 6;

/** Long work that can pause wherever it yields. */
export type Steps = Iterator<unknown>;

interface Job {
  steps: Steps;
  done(): void;
  failed(error: unknown): void;
}

/** Does one piece of work after another. */
class Lane {
  readonly jobs: Job[] = [];
  /** Whether the present task has had its slice, after which the next piece of work must wait for another task. */
  private isSpent = false;

  do(steps: Steps): Promise<void> {
    return new Promise((done, failed) => {
      this.jobs.push({ steps, done, failed });
      if (this.jobs.length > 1) return;
      if (this.isSpent) afterThisTask(this.doSlice);
      else this.doSlice();
    });
  }

  private readonly doSlice = () => {
    const { jobs } = this;
    const end = performance.now() + SLICE_MS;
    for (let job = jobs[0]; job; job = jobs[0]) {
      if (performance.now() >= end) {
        afterThisTask(this.doSlice);
        return;
      }
      try {
        if (!job.steps.next().done) continue;
        job.done();
      } catch (error) {
        job.failed(error);
      }
      jobs.shift();
    }
    this.isSpent = performance.now() > end - SLICE_MS / 2;
    if (this.isSpent) {
      afterThisTask(() => {
        this.isSpent = false;
      });
    }
  };
}

const work = new Lane();
const pictures = new Lane();

/** How many pieces of work have yet to end. */
export const slicedJobs = (): number => work.jobs.length + pictures.jobs.length;

/**
 * Does work a few milliseconds at a time, so that the page can draw and answer in between. Short work is done when this
 * returns, unless other work is going on or has just ended.
 */
export const inSlices = (steps: Steps): Promise<void> => work.do(steps);

/** The same for a picture that somebody waits to see: a figure need not stay away until all features have started. */
export const showInSlices = (steps: Steps): Promise<void> => pictures.do(steps);

/** Goes on with what a callback has begun, if that is a generator. */
export function* goOn(begun: unknown): Generator<void> {
  if (Object.prototype.toString.call(begun) === "[object Generator]") yield* begun as Generator<void>;
}

/** Does work without a pause. */
export function atOnce(steps: Steps): void {
  while (!steps.next().done);
}

/** Unlike a timer, a message is neither delayed nor slowed down in a hidden tab. */
export function afterThisTask(callback: () => void): void {
  const { port1, port2 } = new MessageChannel();
  port1.onmessage = () => {
    port1.close();
    callback();
  };
  port2.postMessage(null);
}
