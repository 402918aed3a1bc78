/**
 * The game's long-lived services and models. Each owner declares its member and provides it under `models` of its
 * feature:
 *
 * ```ts
 * declare module "@/core/App" { interface AppMembers { pinion: PinionManager } }
 * ```
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface AppMembers {}

/** Empty until the start-up's `models` step, so read it in functions and never while a module loads. */
export const App = {} as AppMembers;
