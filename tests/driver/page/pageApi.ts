/*
 * Runs the driver's calls in the page and reports how each went. `callPageApi` has `perform` run
 * the named entry of `pageApi`, then looks for the wanted target, and last asks `confirmRest`
 * whether the page is at rest. One answer carries all three, so the driver need not ask
 * separately. A `NotReady` travels inside that answer, while other errors reject the call.
 */
import { TextField, TextInput } from "@/engine";
import type { Spot, Target } from "../Target";
import { confirmRest, jump, settle, step } from "./clock";
import { currentStage, hasStage } from "./currentStage";
import { find, findAll, NotReady, touchPoint } from "./find";
import { labelFaults } from "./labelFaults";
import { delayPushes, isOnline, planCut, setNetworkDown, traffic } from "./link";
import { loadScope, type Scope } from "./scope";
import { setShortcuts } from "./shortcuts";
import { stopwatch } from "./stopwatch";
import { timeDrawing } from "./timeDrawing";
import { labelsWithin } from "./tree";
import { showUnseen } from "./unseenPictures";

const textsWithin = (target?: Target) => labelsWithin(target ? find(target) : currentStage()).map(({ text }) => text);

/** What the driver can do in the page. Arguments and results cross as plain data. */
export const pageApi = {
  settle,
  step,
  jump,
  hasStage,
  isOnline,
  setNetworkDown,
  setShortcuts,
  planCut,
  delayPushes,
  labelFaults,
  textsWithin,
  requests: (id: number) => traffic.requests.filter((frame) => frame[0] === id),
  pushes: (id: number) => traffic.pushes.filter((frame) => frame[0] === id),
  count: (target: Target) => findAll(target).length,
  // Pictures left unseen must be there before the stage is drawn, hence the wait.
  async draw(): Promise<void> {
    await showUnseen();
    currentStage().surface?.draw();
  },
  touch: (phase: "begin" | "move" | "end", x: number, y: number) =>
    stopwatch.time(() => currentStage().touches[phase](x, y)),

  /** Finds and taps in one go, as each call costs more than either. */
  tap(target: Target | Spot): void {
    // A spot is tapped as given, whereas a named target must first pass the checks of
    // `touchPoint`, which throws `NotReady` if it is covered or clipped.
    const { x, y } = typeof target === "string" || target instanceof RegExp ? touchPoint(target) : target;
    stopwatch.time(() => currentStage().touches.tap(x, y));
  },

  startStopwatch: () => stopwatch.start(timeDrawing),
  stopStopwatch: stopwatch.stop,

  touchPoint(target: Target) {
    const { x, y } = touchPoint(target);
    return { x, y };
  },

  textOf(target: Target): string {
    const object = find(target);
    // Anything but a text field gives the labels within it, so "Lv" and "5" become "Lv 5".
    return object instanceof TextField ? object.text : textsWithin(target).join(" ");
  },

  type(target: Target, text: string): void {
    const { x, y } = touchPoint(target);
    // The target may be a label inside the input or something around it, so what takes the touch
    // gets the text.
    const input = currentStage().touchTargetAt(x, y);
    if (!(input instanceof TextInput)) throw new Error(`"${target}" is no text input`);
    input.focus();
    input.enter(text);
    input.blur();
  },

  toPagePoint(x: number, y: number) {
    const { surface } = currentStage();
    // With `left` 10 and a scale of 0.5, an `x` of 200 becomes 110. Without a surface, coordinates
    // stay as they are.
    const { left = 0, top = 0 } = surface?.canvas.getBoundingClientRect() ?? {};
    const scale = surface?.cssScale ?? 1;
    return { x: left + x * scale, y: top + y * scale };
  },

  async evaluate(source: string, argument: unknown): Promise<unknown> {
    // The source must be a function expression. It sees no variables of this module, only globals,
    // the scope and its argument.
    const run: (scope: Scope, argument: unknown) => unknown = new Function(`return ${source}`)();
    const scope = await loadScope();
    return stopwatch.time(() => run(scope, argument));
  },
};

export type PageApi = typeof pageApi;
export type Outcome<T> = { value: T } | { notReady: string };
export type Answer<T> = Outcome<T> & {
  isAtRest: boolean;
  /** Whether the wanted target shows, if there is one and the page is at rest. */
  isWantedShown?: boolean;
};

export async function callPageApi(name: keyof PageApi, args: unknown[], wanted?: Target): Promise<Answer<unknown>> {
  const outcome = await perform(name, args);
  // Before the last look for loads, as finding it may lay out what has changed.
  const isWantedShown = wanted && hasStage() ? findAll(wanted).length > 0 : undefined;
  const isAtRest = await confirmRest();
  // Undefined unless the page is at rest, as the target might still come or go.
  return { ...outcome, isAtRest, isWantedShown: isAtRest ? isWantedShown : undefined };
}

async function perform(name: keyof PageApi, args: unknown[]): Promise<Outcome<unknown>> {
  try {
    // Entries run without a `this`. The `await` brings rejections of asynchronous ones into the
    // `catch` too.
    return { value: await Reflect.apply(pageApi[name], undefined, args) };
  } catch (error) {
    if (error instanceof NotReady) return { notReady: error.message };
    throw error;
  }
}
