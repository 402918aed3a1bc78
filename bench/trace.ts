import type { Page } from "@playwright/test";

/** A stretch of script that the page runs without a pause. */
export interface Task {
  ms: number;
  /** Whether the game ticked and drew in it. */
  isFrame: boolean;
}

interface TraceEvent {
  name: string;
  ph: string;
  pid: number;
  tid: number;
  ts: number;
  dur: number;
}

const CATEGORIES = ["toplevel", "devtools.timeline", "v8"];
const TASK = /RunTask$/;
const FRAME = "FireAnimationFrame";
/** Leaves out what the browser does by itself, above all for the tools that watch it. */
const SCRIPT = /^(FunctionCall|v8\.(compile|evaluate)Module)$/;

/** The tasks of the page's main thread while `work` goes on. */
export async function traceTasks(page: Page, work: () => Promise<unknown>): Promise<Task[]> {
  const browser = page.context().browser();
  if (!browser) throw new Error("Only a browser that was launched can be traced");
  await browser.startTracing(page, { categories: CATEGORIES });
  await work();
  const { traceEvents }: { traceEvents: TraceEvent[] } = JSON.parse(String(await browser.stopTracing()));
  const frame = traceEvents.find(({ name }) => name === FRAME);
  const events = traceEvents.filter(({ ph, pid, tid }) => ph === "X" && pid === frame?.pid && tid === frame.tid);
  return tasksOf(events.sort((a, b) => a.ts - b.ts || b.dur - a.dur));
}

function tasksOf(events: readonly TraceEvent[]): Task[] {
  const tasks: (Task & { end: number; hasScript: boolean })[] = [];
  for (const { name, ts, dur } of events) {
    const current = tasks.at(-1);
    if (current && ts < current.end) {
      current.isFrame ||= name === FRAME;
      current.hasScript ||= SCRIPT.test(name);
    } else if (TASK.test(name)) {
      tasks.push({ ms: dur / 1000, end: ts + dur, isFrame: false, hasScript: false });
    }
  }
  return tasks.filter(({ hasScript }) => hasScript);
}
