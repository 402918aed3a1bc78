import { forgeFrame, traffic } from "@tests/driver/page/link";
import { labelsWithin } from "@tests/driver/page/tree";
import { App } from "@/core/App";
import { PopUI } from "@/core/ui/views/PopUI";
import { DisplayObject, TextField, ticker } from "@/engine";
import { MARKUP, POLLUTANT } from "./places";

declare module "@tests/driver/page/scope" {
  interface Scope {
    barrage: typeof barrage;
  }
}

const MODEL_DEPTH = 6;
const STUCK_TICKS = 10;
const QUOTED_LENGTH = 300;

const undo: (() => void)[] = [];
const findings = {
  logged: 0,
  /** Errors outside the handlers, each after the push that came last. */
  uncaught: [] as string[],
  /** Those of them that came again on every tick. */
  stuck: [] as string[],
  obeyedMarkup: [] as string[],
  /** The pushes that wrote into what all objects, lists or functions share. */
  polluting: [] as string[],
};
let cause = "";
let isStuck = false;

const isObject = (value: unknown) => typeof value === "object" && value !== null;

/** Replaces a member until the barrage ends. */
function override(owner: object, key: string, descriptor: PropertyDescriptor): void {
  const before = Object.getOwnPropertyDescriptor(owner, key);
  Object.defineProperty(owner, key, { ...descriptor, configurable: true });
  undo.push(() => (before ? Object.defineProperty(owner, key, before) : Reflect.deleteProperty(owner, key)));
}

function watchMarkup(): void {
  const { get, set } = Object.getOwnPropertyDescriptor(TextField.prototype, "textFlow") ?? {};
  override(TextField.prototype, "textFlow", {
    get,
    set(this: TextField, runs: TextField["textFlow"]) {
      if (runs.some(({ style }) => style.link === MARKUP.link || style.textColor === MARKUP.color)) {
        findings.obeyedMarkup.push(`${cause}\n${new Error().stack}`);
      }
      set?.call(this, runs);
    },
  });
}

function walk(
  value: unknown,
  path: string,
  visit: (value: unknown, path: string) => void,
  seen = new Set<unknown>(),
): void {
  if (typeof value === "function" || value instanceof DisplayObject || seen.has(value)) return;
  visit(value, path);
  if (!isObject(value) || path.split(".").length > MODEL_DEPTH) return;
  seen.add(value);
  for (const [key, member] of value instanceof Map ? value : Object.entries(value))
    walk(member, `${path}.${key}`, visit, seen);
}

/** Answers whether there was anything to clean. */
function cleanBuiltIns(): boolean {
  const builtIns = [Object, Array, Function].flatMap((builtIn) => [builtIn, builtIn.prototype]);
  const added = builtIns.flatMap((owner) => Object.keys(owner).filter((key) => Reflect.deleteProperty(owner, key)));
  return added.length > 0;
}

/** Whether this tick and the next ones all throw. */
function ticksKeepThrowing(): boolean {
  for (let done = 0; done < STUCK_TICKS; done++) {
    const before = findings.uncaught.length;
    ticker.step();
    if (findings.uncaught.length === before) return false;
  }
  return true;
}

/** Closes the announcements that have piled up, as a patient player would. */
function dismiss(): void {
  Reflect.get(App.aqueue, "actionsDict").clear();
  for (const layer of [App.layer.topLayer, App.layer.popLayer]) {
    for (const view of [...layer.children]) if (view instanceof PopUI) view.dispose();
  }
  App.ui.closeAll();
}

/** Forged pushes, and what they do to the client. */
export const barrage = {
  findings,
  heard: () => traffic.pushes,

  /** The texts of the open frame. */
  frameTexts(): string[] {
    const frame = App.ui.getExistUIFrame();
    return frame ? labelsWithin(frame).map(({ text }) => text) : [];
  },

  /** From here on errors are counted, not shown, and the server hears nothing of what the client makes of it all. */
  begin(): void {
    const onError = (event: ErrorEvent | PromiseRejectionEvent) => {
      event.preventDefault();
      findings.uncaught.push(`${cause}\n${("error" in event ? event.error : event.reason)?.stack}`);
    };
    for (const type of ["error", "unhandledrejection"] as const) {
      window.addEventListener(type, onError);
      undo.push(() => window.removeEventListener(type, onError));
    }
    for (const level of ["error", "warn"]) override(console, level, { value: () => findings.logged++ });
    App.socket.sendArgs = () => {};
    watchMarkup();
  },

  /** Each is followed by a tick. They come as JSON, since the way into the page would drop `__proto__`. */
  fire(frames: string[]): void {
    dismiss();
    for (const frame of frames) {
      cause = frame.slice(0, QUOTED_LENGTH);
      forgeFrame(frame);
      if (cleanBuiltIns()) findings.polluting.push(cause);
      const wasStuck = isStuck;
      isStuck = ticksKeepThrowing();
      if (isStuck && !wasStuck) findings.stuck.push(`${findings.uncaught.at(-1)}`);
    }
    cause = "after the pushes";
  },

  /** Lets requests through again. */
  ceaseFire(): void {
    Reflect.deleteProperty(App.socket, "sendArgs");
  },

  end(): void {
    dismiss();
    for (const step of undo.splice(0)) step();
  },

  /** The models, or their parts, whose prototype a payload has replaced. */
  polluted(): string[] {
    const paths: string[] = [];
    walk(App, "App", (value, path) => {
      if (isObject(value) && POLLUTANT in value) paths.push(path);
    });
    return paths;
  },
};
