import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Registry } from "@/core/features/Registry";
import { GApp } from "@/core/GApp";
import { Language } from "@/core/text/Language";
import * as engine from "@/engine";
import { currentStage } from "./currentStage";
import { find, findAll } from "./find";

const basics = { ...engine, App, GApp, GEvent, DispatcherManager, Language, Registry, find, findAll };

/**
 * What `game.evaluate` hands to its function. To reach more of the client, export it from a `tests/**\/*.scope.ts`
 * and declare it here by merging.
 */
export interface Scope extends Readonly<typeof basics> {
  readonly stage: engine.Stage;
}

let modules: object[] | undefined;

/** The additions load on first use, so that they do not change what the game's own start-up loads. */
export async function loadScope(): Promise<Scope> {
  modules ??= (await import("./scopeAdditions")).additions;
  return Object.assign({ stage: currentStage() }, basics, ...modules);
}
